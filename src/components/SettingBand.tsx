import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { RoundButton } from './RoundButton';
import { Text } from './Text';

/** Styles that all setting rows share. */
export const band = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    minHeight: 49.5,
    paddingHorizontal: 15,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  /** For the first row of a screen, which fills the round corners of the screen's body. */
  first: { borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  label: { flexShrink: 1, fontSize: 16, color: colors.brown },
  value: { fontSize: 16, color: colors.grey },
});

export type HintProps = {
  /** Opens an explanation of the setting, by a round button behind its label. */
  onPressHint?: () => void;
  hintStyles?: StyleProp<ViewStyle>;
};

type LabelProps = HintProps & { label?: string };

/** The round button that explains a setting, for rows that set it apart from the label. */
export const Hint = ({ label, onPressHint, hintStyles }: LabelProps) => {
  const { t } = useTranslation();
  if (!onPressHint) return null;
  return (
    <RoundButton
      label={`${t('button.learnMore')}: ${label}`}
      size={20}
      style={hintStyles}
      onPress={onPressHint}
    >
      <MaterialCommunityIcons name="information-variant" size={16} color={colors.white} />
    </RoundButton>
  );
};

export const LabelWithHint = ({ label, ...hint }: LabelProps) => (
  <View style={styles.start}>
    <View style={styles.label}>
      <Text style={band.label}>{label}</Text>
    </View>
    <Hint label={label} {...hint} />
  </View>
);

type FoldProps = { label?: string; isOpen: boolean; onPress: () => void };

/**
 * Takes the presses of a row that folds something in and out. Lies under the row's content, so that
 * the row may hold another button.
 */
export const FoldPress = ({ label, isOpen, onPress }: FoldProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-expanded={isOpen}
    style={[StyleSheet.absoluteFill, { borderRadius: 10 }]}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  // Lets presses through, so that the text belongs to the whole row.
  label: { flexShrink: 1, pointerEvents: 'none' },
  start: {
    flexShrink: 1,
    maxWidth: '80%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    pointerEvents: 'box-none',
  },
});
