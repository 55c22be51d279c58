import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { DrawerBar } from './DrawerBar';
import type { DrawerRowInfo } from './rows';

type Props = Pick<DrawerRowInfo, 'label' | 'icon'> & { onPress: () => void };

export const DrawerRow = ({ label, icon: Icon, onPress }: Props) => {
  const { t } = useTranslation();
  return (
    <DrawerBar onPress={onPress}>
      <View style={styles.circle}>
        <Icon width={18} height={18} color={colors.white} />
      </View>
      <Text style={styles.label}>{t(label)}</Text>
    </DrawerBar>
  );
};

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  label: { flex: 1, fontSize: 16, color: colors.brown },
});
