/*
 * Checks the marks of three hunts: on one day a planned and a finished hunt meet, on the other a
 * planned one falls on the chosen day.
 */
import { getMarkedDates } from './getMarkedDates';

it('marks a day by its hunts, those that are over first, and lights up the chosen one', () => {
  const at = (start: string) => ({ start });
  const marks = getMarkedDates(
    [at('2027-01-02 23:30:00'), at('2027-01-03 06:00:00')],
    [at('2027-01-02 05:00:00')],
    '2027-01-03',
  );
  expect(marks).toMatchObject({
    '2027-01-02': { dotColor: '#ce1e1e', customStyles: {} },
    '2027-01-03': { dotColor: '#7ebe68', customStyles: { text: { color: '#eb8f4c' } } },
  });
});
