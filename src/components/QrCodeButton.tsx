import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { type MainParams, navigate } from '../resources/navigation';
import { RoundButton } from './RoundButton';

type Props = {
  /**
   * The screen for which the button opens the scanner. Without it the button shows the user's own
   * code.
   */
  linkScreen?: keyof MainParams;
  onPress?: () => void;
};

export const QrCodeButton = ({ linkScreen, onPress }: Props) => {
  const { t } = useTranslation();
  const open = () =>
    linkScreen ? navigate('QrCodeScanner', { linkScreen }) : navigate('QrCodeScreen');
  return (
    <RoundButton label={t('qr')} size={45} onPress={onPress ?? open}>
      <MaterialCommunityIcons
        name={linkScreen ? 'qrcode-scan' : 'qrcode'}
        size={24}
        color={colors.white}
      />
    </RoundButton>
  );
};
