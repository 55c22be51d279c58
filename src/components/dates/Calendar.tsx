import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps } from 'react';
import MonthCalendar from 'react-native-calendars/src/calendar';
import { getDefaultLocale } from 'react-native-calendars/src/services';
import { colors } from '../../resources/colors';
import { i18n, useTranslation } from '../../resources/i18n';

/** Size of a day, for a finger in a glove. */
const DAY = 42;

const theme = {
  calendarBackground: colors.transparent,
  textDayFontFamily: 'Roboto-Regular',
  textMonthFontFamily: 'Roboto-Bold',
  textDayHeaderFontFamily: 'Roboto-Medium',
  textDayFontSize: 17,
  textMonthFontSize: 18,
  textDayHeaderFontSize: 12,
  monthTextColor: colors.brown,
  dayTextColor: colors.brown,
  todayTextColor: colors.yelow,
  textSectionTitleColor: colors.textLight,
  weekVerticalMargin: 1,
  'stylesheet.day.basic': {
    base: { width: DAY, height: DAY, alignItems: 'center', justifyContent: 'center' },
    text: { fontFamily: 'Roboto-Regular', fontSize: 17, color: colors.brown },
  },
};

type Props = ComponentProps<typeof MonthCalendar>;

/** A month in the app's language; each marked day has its own look. */
export const Calendar = (props: Props) => {
  const { texts, language } = useTranslation();
  const names = texts('calendar');
  const dayNamesShort = names.dayNamesShort.map(i18n.toCapitals);
  // react-native-calendars reads its texts from this object only. The assignment can go when it
  // takes them as a property.
  Object.assign(getDefaultLocale(), { ...names, dayNamesShort });
  return (
    <MonthCalendar
      key={language}
      markingType="custom"
      firstDay={1}
      enableSwipeMonths
      theme={theme}
      renderArrow={direction => (
        <MaterialCommunityIcons name={`chevron-${direction}`} size={30} color={colors.yelow} />
      )}
      {...props}
    />
  );
};
