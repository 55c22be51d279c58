/*
 * Puts a calendar above a pager that has one page for each planned hunt. The hunts come from the
 * store, while the chosen day and the page belong to the parent, which hears of changes through
 * `onDay` and `onPage`. Finished hunts appear only as marks in the calendar.
 */
import type { ReactElement, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { column } from '../../components/column';
import { Calendar } from '../../components/dates/Calendar';
import { EmptyList } from '../../components/EmptyList';
import { Pager, type PagerHandle } from '../../components/Pager';
import { useAppSelector } from '../../store/hooks';
import type { HuntRecord } from '../records';
import { finishedHunts$, plannedHunts$ } from '../selectors';
import { getMarkedDates } from './getMarkedDates';

type Props = {
  /**
   * "YYYY-MM-DD", the form of the calendar's keys; without it no day is highlighted.
   */
  selectedDay?: string;
  onDay: (day: string) => void;
  /**
   * Counts from 0 in the order of the planned hunts. It may lie past the end when the list has
   * shrunk: page 4 with three hunts left starts the pager at 2.
   */
  page: number;
  onPage: (page: number) => void;
  /**
   * Has a pager behind it only while there are planned hunts, since the empty text takes its place
   * otherwise.
   */
  pager: Ref<PagerHandle>;
  renderHunt: (hunt: HuntRecord) => ReactElement;
  emptyText: string;
};

/** The days with hunts, and below them the planned ones to leaf through. */
export const HuntCalendar = ({
  selectedDay,
  onDay,
  page,
  onPage,
  pager,
  renderHunt,
  emptyText,
}: Props) => {
  const planned = useAppSelector(plannedHunts$);
  const finished = useAppSelector(finishedHunts$);
  return (
    <ScrollView contentContainerStyle={column}>
      <Calendar
        markedDates={getMarkedDates(planned, finished, selectedDay)}
        onDayPress={({ dateString }) => onDay(dateString)}
      />
      {planned.length > 0 ? (
        <Pager
          innerRef={pager}
          pages={planned}
          renderPage={hunt => <View style={styles.page}>{renderHunt(hunt)}</View>}
          first={Math.min(page, planned.length - 1)}
          onPage={onPage}
          currentDotStyle={styles.currentDot}
        />
      ) : (
        <EmptyList read="getHunts">{emptyText}</EmptyList>
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingVertical: 12 },
  currentDot: { transform: [{ scale: 1.5 }] },
});
