/*
 * Draws a date or a time as a row of wheels, one for each unit. `wheelsOf` picks the units and
 * their ranges from the props, `itemsOf` makes a range into labelled items, and a turned wheel
 * goes through `turnTo` to `onChange`. The component holds no state of its own: each turn starts
 * from `value`, so the owner has to pass the reported date back.
 */
import WheelPicker from '@quidone/react-native-wheel-picker';
import dayjs, { type Dayjs } from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import type { DateWheelProps, DateWheelView } from './DateWheel.types';
import { withinLimits } from './withinLimits';

type Unit = 'date' | 'month' | 'year' | 'hour' | 'minute';
type Wheel = { unit: Unit; from: number; to: number; look: Intl.DateTimeFormatOptions };

/**
 * How far the year wheel reaches on a side without a limit. With a value in 2026 it runs from 1976
 * to 2076, and it moves along with the value.
 */
const YEARS = 50;
const ITEM_HEIGHT = 48;

const wheelsOf = ({ mode, value, minimumDate, maximumDate }: DateWheelProps): Wheel[] => {
  const year = dayjs(value).year();
  if (mode === 'time')
    return [
      { unit: 'hour', from: 0, to: 23, look: { hour: 'numeric' } },
      { unit: 'minute', from: 0, to: 59, look: { minute: '2-digit' } },
    ];
  // The day wheel is as long as the chosen month, so February 2027 has 28 items. Months count from
  // 0, as dayjs does.
  return [
    { unit: 'date', from: 1, to: dayjs(value).daysInMonth(), look: { day: 'numeric' } },
    { unit: 'month', from: 0, to: 11, look: { month: 'long' } },
    {
      unit: 'year',
      from: minimumDate?.getFullYear() ?? year - YEARS,
      to: maximumDate?.getFullYear() ?? year + YEARS,
      look: { year: 'numeric' },
    },
  ];
};

/**
 * The names are made from the first of January, because that date has every month, day and hour.
 */
const itemsOf = ({ unit, from, to, look }: Wheel, locale: string) => {
  const format = new Intl.DateTimeFormat(locale, look);
  const first = dayjs('2024-01-01T00:00');
  // Both ends belong to the range: hours from 0 to 23 make 24 items.
  return Array.from({ length: to - from + 1 }, (_, index) => {
    const value = from + index;
    // `Intl` may write a lone minute without its zero in spite of `2-digit`, so 5 is padded to
    // "05" here.
    const label =
      unit === 'minute' ? String(value).padStart(2, '0') : format.format(+first.set(unit, value));
    return { value, label };
  });
};

/**
 * A month passes if some part of it lies within the limits. With a minimum of 17 May, May passes
 * because it ends later, and April does not.
 */
const isWithin = (month: Dayjs, { minimumDate, maximumDate }: DateWheelProps) =>
  !(minimumDate && month.endOf('month').toDate() < minimumDate) &&
  !(maximumDate && month.startOf('month').toDate() > maximumDate);

/** A month that can't be chosen this year is that of the next year or the last one. */
const turnTo = (unit: Unit, to: number, props: DateWheelProps) => {
  // dayjs shortens the day where the new month has fewer: 31 January 2027 turned to February is
  // the 28th.
  const turned = dayjs(props.value).set(unit, to);
  // The order decides: the same year is tried first, then the next, then the last. From 28
  // December 2026, with that day as the minimum, January 2026 fails and January 2027 is taken.
  // Other units have no candidates and keep `turned`, which `withinLimits` then corrects.
  const years = unit === 'month' ? [0, 1, -1].map(by => turned.add(by, 'year')) : [];
  const nearest = years.find(month => isWithin(month, props)) ?? turned;
  return withinLimits(nearest.toDate(), props);
};

/** The package's own text would grow with the phone's font setting, out of its place. */
const renderItem = ({ item: { label } }: { item: { label: string } }) => (
  <Text allowFontScaling={false} numberOfLines={1} style={styles.item}>
    {label}
  </Text>
);

export const DateWheel: DateWheelView = props => {
  const { value, onChange, locale } = props;
  const date = dayjs(value);
  return (
    <View style={styles.wheels}>
      {wheelsOf(props).map(wheel => (
        <WheelPicker
          key={wheel.unit}
          style={wheel.unit === 'month' ? styles.month : styles.wheel}
          data={itemsOf(wheel, locale)}
          value={date.get(wheel.unit)}
          onValueChanged={({ item }) => onChange(turnTo(wheel.unit, item.value, props))}
          enableScrollByTapOnItem
          itemHeight={ITEM_HEIGHT}
          renderItem={renderItem}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  wheel: { flex: 1 },
  month: { flex: 2 },
  item: {
    fontFamily: 'Roboto-Regular',
    fontSize: 20,
    lineHeight: ITEM_HEIGHT,
    textAlign: 'center',
    color: '#000',
  },
});
