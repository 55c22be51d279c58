import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { DrawerRowInfo } from './rows';

type Props = Pick<DrawerRowInfo, 'label' | 'icon'> & { onPress: () => void };

export const DrawerRow = ({ label, icon: Icon, onPress }: Props) => {
  const { t } = useTranslation();
  return (
    <ShadowWrapper containerViewStyle={styles.place} viewStyle={styles.corners}>
      <TouchableOpacity
        accessibilityRole="button"
        style={[styles.row, styles.corners]}
        onPress={onPress}
      >
        <View style={styles.circle}>
          <Icon width={18} height={18} color={colors.white} />
        </View>
        <Text style={styles.label}>{t(label)}</Text>
      </TouchableOpacity>
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  place: { marginBottom: 10, paddingRight: 20 },
  corners: { borderTopRightRadius: 10, borderBottomRightRadius: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 52,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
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
