import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { navigate } from '../resources/navigation';

type Props = {
  /** The screen that the scanner was opened for. Without it the button shows the user's own code. */
  linkScreen?: string;
  onPress?: () => void;
};

export const QrCodeButton = ({ linkScreen, onPress }: Props) => {
  const { t } = useTranslation();
  const open = () =>
    linkScreen ? navigate('QrCodeScanner', { linkScreen }) : navigate('QrCodeScreen');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('qr')}
      style={styles.button}
      onPress={onPress ?? open}
    >
      <MaterialCommunityIcons
        name={linkScreen ? 'qrcode-scan' : 'qrcode'}
        size={24}
        color={colors.white}
      />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    width: 45,
    height: 45,
    borderRadius: 22.5,
    backgroundColor: colors.yelow,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
