/*
 * Shows the day of the given span between two arrows and keeps no state of its own. An arrow hands
 * the span of the neighbouring day to `onChange`, and a press on the middle asks through
 * `onChoosing` to open or close the pickers, so the row looks different only once its parent
 * passes new props. It has to be drawn inside a bottom sheet, as `useBottomSheet` needs one around
 * it.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useBottomSheet } from '@gorhom/bottom-sheet';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { dayAfter, dayBefore, dayOf, type Span } from './span';

type ArrowProps = { icon: 'chevron-left' | 'chevron-right'; label: string; onPress: () => void };

const Arrow = ({ icon, label, onPress }: ArrowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.arrow}
    onPress={onPress}
  >
    <MaterialCommunityIcons name={icon} size={34} color={colors.yelow} />
  </Pressable>
);

type Props = {
  name: string;
  span: Span;
  earliest: Date;
  onChange: (span: Span) => void;
  isChoosing: boolean;
  onChoosing: (isChoosing: boolean) => void;
};

/** The row with the shown day and the name of the dog or person. */
export const DayRow = ({ name, span, earliest, onChange, isChoosing, onChoosing }: Props) => {
  const { t } = useTranslation();
  const { expand } = useBottomSheet();
  // Both limits compare days and not moments. So the earliest day itself stays within reach even
  // if `earliest` falls at noon, and the right arrow is gone as soon as the shown day is today.
  const before = dayBefore(span);
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        {dayOf(before.from) >= dayOf(earliest) && (
          <Arrow
            icon="chevron-left"
            label={t('history.previousDay')}
            onPress={() => onChange(before)}
          />
        )}
      </View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isChoosing}
        style={styles.middle}
        onPress={() => {
          // The pickers open below this row, where a low sheet would hide them.
          expand();
          onChoosing(!isChoosing);
        }}
      >
        <View style={styles.date}>
          <Text style={styles.dateText}>{dayjs(span.from).format('ll')}</Text>
          <MaterialCommunityIcons
            aria-hidden
            name={isChoosing ? 'chevron-up' : 'chevron-down'}
            size={22}
            color={colors.brown}
          />
        </View>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </Pressable>
      <View style={styles.side}>
        {dayOf(span.from) < dayOf(new Date()) && (
          <Arrow
            icon="chevron-right"
            label={t('history.nextDay')}
            onPress={() => onChange(dayAfter(span))}
          />
        )}
      </View>
    </View>
  );
};

/**
 * `side` is as wide as `arrow`, so the date stays in the middle when one of the arrows is left
 * out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  side: { width: 56 },
  arrow: { width: 56, height: 48, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, alignItems: 'center', minHeight: 48, justifyContent: 'center' },
  date: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dateText: { fontFamily: 'Roboto-Bold', fontSize: 18, lineHeight: 23, color: colors.brown },
  name: { fontSize: 15, lineHeight: 19, color: colors.textLight },
});
