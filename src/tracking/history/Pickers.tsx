/*
 * Offers a calendar for the day and two clocks for its hours, and hands each choice to `onChange`
 * as a complete span. A new day always starts as a whole day, so hours chosen before are lost with
 * it. The clocks replace one end and copy the rest, so a chosen release stays marked while its
 * hours are altered.
 */
import { StyleSheet, View } from 'react-native';
import { DateTimePicker } from '../../components/dates/DateTimePicker';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { type Span, wholeDay } from './span';

type Props = { span: Span; earliest: Date; onChange: (span: Span) => void };

/** Another day, or some hours of it. */
export const Pickers = ({ span, earliest, onChange }: Props) => {
  const { t } = useTranslation();
  // Each end is the limit of the other clock: `from` may be `to` at the latest, and `to` may be
  // `from` at the earliest. This keeps the span from running backwards.
  const { from, to } = span;
  const [start, end] = [t('hunt.input.selectStartDateTime'), t('hunt.input.endTime')];
  return (
    <View>
      <Text style={styles.label}>{start}</Text>
      <View style={styles.row}>
        <DateTimePicker
          mode="calendar"
          label={start}
          containerStyle={{ flex: 1 }}
          date={from}
          minimumDate={earliest}
          maximumDate={new Date()}
          setDate={day => onChange(wholeDay(day))}
        />
        <DateTimePicker
          mode="time"
          label={start}
          containerStyle={{ width: 110 }}
          date={from}
          maximumDate={to}
          setDate={time => onChange({ ...span, from: time })}
        />
      </View>
      <View style={[styles.row, styles.last]}>
        <Text style={styles.label}>{end}</Text>
        <DateTimePicker
          mode="time"
          label={end}
          containerStyle={{ width: 110 }}
          date={to}
          minimumDate={from}
          setDate={time => onChange({ ...span, to: time })}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  label: { fontSize: 15, color: colors.brown, paddingVertical: 6 },
  row: { flexDirection: 'row', gap: 10 },
  last: { marginTop: 10, alignItems: 'center', justifyContent: 'space-between' },
});
