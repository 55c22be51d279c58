import type { MarkedDates } from 'react-native-calendars/src/types';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import type { HuntRecord } from '../records';

const highlight = {
  container: { backgroundColor: 'rgba(235, 143, 76, 0.1)' },
  text: { fontFamily: 'Roboto-Bold', color: colors.yelow },
};

type Hunts = Pick<HuntRecord, 'start'>[];

/** "YYYY-MM-DD" by the phone's clock, as on the hunt's card; the backend writes the time in UTC. */
export const dayOf = ({ start }: Hunts[number]) => dayjs.utc(start).local().format('YYYY-MM-DD');

/** The calendar's dots. On a day with both kinds of hunts the colour of the finished ones shows. */
export const getMarkedDates = (planned: Hunts, finished: Hunts, selected?: string) => {
  const marks: MarkedDates = {};
  const mark = (day: string, look = {}) => {
    marks[day] = { ...look, customStyles: day === selected ? highlight : {} };
  };
  if (selected) mark(selected);
  for (const hunt of planned) mark(dayOf(hunt), { marked: true, dotColor: colors.green2 });
  for (const hunt of finished) mark(dayOf(hunt), { marked: true, dotColor: '#ce1e1e' });
  return marks;
};
