/*
 * Checks the text and the colour of debug rows on both sides of the limits where the colour
 * changes. A fixed moment is passed as now, so the results don't depend on the clock.
 */
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { accuracyLine, timeLines, trackerLine } from './lines';

const { green, green2, grey, lightRed, yelow } = colors;

const now = dayjs('2026-11-03 08:30:00').valueOf();
const ago = (seconds: number) => dayjs(now - seconds * 1000);

// 10 m is no longer HIGH, while 50 m is still MEDIUM. 50.5 m is LOW although its text, cut to
// whole metres, says 50.
it.each([
  [9.9, 'HIGH (9)', green],
  [10, 'MEDIUM (10)', yelow],
  [50, 'MEDIUM (50)', yelow],
  [50.5, 'LOW (50)', lightRed],
  [undefined, '', undefined],
])('an accuracy of %s m', (metres, text, colour) => {
  expect(accuracyLine(metres)).toEqual({ text: `Phone GPS accuracy: ${text}`, colour });
});

// A time counts as old from exactly 60 seconds on.
it.each([
  [59, undefined],
  [60, lightRed],
])('what was heard of %i s ago', (seconds, colour) => {
  const time = ago(seconds);
  const lines = timeLines(
    {
      lastFetch: time.format('YYYY-MM-DD HH:mm:ss'),
      lastSingleLocate: time.format('YY.MM.DD HH:mm:ss'),
      position: { latitude: 59, longitude: 18, lastUpdate: time.toISOString() },
    },
    now,
  );
  const written = time.format('YY.MM.DD HH:mm:ss');
  expect(lines).toEqual(
    ['Devices fetch', 'Phone fetch', 'Single locate'].map(name => ({
      text: `${name}: ${written}`,
      colour,
    })),
  );
});

it.each([
  [600, green2],
  [601, lightRed],
  [86_400, lightRed],
  [86_401, grey],
])('a tracker whose last fix is %i s old', (seconds, colour) => {
  // The fix goes in as UTC and is expected back in local time, so mixing up the two fails wherever
  // the zone isn't UTC.
  const fixTime = ago(seconds).utc().format('YYYY-MM-DD HH:mm:ss');
  const bella = { id: 7, name: 'Bella', position: { fixTime } };
  const text = `Bella: ${ago(seconds).format('YY.MM.DD HH:mm:ss')}`;
  expect(trackerLine(bella, now)).toEqual({ text, colour });
});
