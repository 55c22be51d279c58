import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { Text } from './Text';

/** What all setting rows share. */
export const band = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 49.5,
    paddingHorizontal: 15,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  label: { flexShrink: 1, fontSize: 16, color: colors.brown },
  value: { fontSize: 16, color: colors.grey },
});

export type HintProps = {
  /** With it a round button behind the label explains the setting. */
  onPressHint?: () => void;
  hintStyles?: StyleProp<ViewStyle>;
};

export const LabelWithHint = ({
  label,
  onPressHint,
  hintStyles,
}: HintProps & { label?: string }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.start}>
      <Text style={band.label}>{label}</Text>
      {onPressHint && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${t('button.learnMore')}: ${label}`}
          style={styles.area}
          onPress={onPressHint}
        >
          <View style={[styles.hint, hintStyles]}>
            <MaterialCommunityIcons name="information-variant" size={16} color={colors.white} />
          </View>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  start: {
    maxWidth: '80%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 4,
    pointerEvents: 'box-none',
  },
  // A small mark with room for a finger around it.
  area: {
    width: 44,
    height: 44,
    marginLeft: -2,
    marginVertical: -4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hint: {
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.yelow,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
