/*
 * Turns raw values into rows for the debug box, each a text with an optional colour. Nothing here
 * reads the clock: the caller passes now in milliseconds, so the rows of one drawing share the
 * same moment. Fetch times turn red after a minute, while a tracker's fix has wider limits of its
 * own.
 */
import type { DeviceRecord } from '../../devices/records';
import type { OwnPosition } from '../../map/records';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';

/** A row of the debug box; white without a colour of its own. */
export type Line = { text: string; colour?: string };

const FORM = 'YY.MM.DD HH:mm:ss';

/**
 * In seconds, like DAY; colourOf multiplies by 1000 because dayjs counts in milliseconds.
 */
const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;

type Time = string | false | null | undefined;

/**
 * The check comes first because dayjs reads undefined as the current time, which would make a
 * missing time look brand new.
 */
const write = (time: Time) => (time ? dayjs(time).format(FORM) : '-');

/** Red for a time that is a minute old or missing. */
const colourOf = (time: Time, now: number) =>
  time && dayjs(time).valueOf() + MINUTE * 1000 > now ? undefined : colors.lightRed;

/** "26.11.03 08:30:00", as the last request for a position is noted. */
const readShort = (time: Time) => time && `20${time.replaceAll('.', '-')}`;

/**
 * Levels 0 and 1 are red, 2 and above green. Null leaves the number out and sets no colour.
 */
export const signalLine = (level: number | null): Line => ({
  text: `Phone GSM signal: ${level ?? ''}`,
  colour: level === null ? undefined : level > 1 ? colors.green : colors.lightRed,
});

/**
 * The order counts, as the first match wins: 7 m meets all three conditions and must find HIGH
 * first. LOW takes whatever is left.
 */
const accuracies = [
  { name: 'HIGH', isMet: (metres: number) => metres < 10, colour: colors.green },
  { name: 'MEDIUM', isMet: (metres: number) => metres <= 50, colour: colors.yelow },
  { name: 'LOW', isMet: () => true, colour: colors.lightRed },
];

/**
 * Missing, zero or negative metres give the bare label without a colour.
 */
export const accuracyLine = (metres = 0): Line => {
  const found = metres > 0 && accuracies.find(({ isMet }) => isMet(metres));
  if (!found) return { text: 'Phone GPS accuracy: ' };
  const { name, colour } = found;
  return { text: `Phone GPS accuracy: ${name} (${Math.floor(metres)})`, colour };
};

type Times = { lastFetch: Time; lastSingleLocate: Time; position: OwnPosition | null };

/**
 * The single locate is shown as it was noted and rewritten only to judge its age: "26.11.03
 * 08:30:00" becomes "2026-11-03 08:30:00", which dayjs can read.
 */
export const timeLines = (
  { lastFetch, lastSingleLocate, position }: Times,
  now: number,
): Line[] => [
  { text: `Devices fetch: ${write(lastFetch)}`, colour: colourOf(lastFetch, now) },
  {
    text: `Phone fetch: ${write(position?.lastUpdate)}`,
    colour: colourOf(position?.lastUpdate, now),
  },
  {
    text: `Single locate: ${lastSingleLocate || '-'}`,
    colour: colourOf(readShort(lastSingleLocate), now),
  },
];

/** A tracker with its last fix, in a colour that tells how old the fix is. */
export const trackerLine = ({ name, position }: DeviceRecord, now: number): Line => {
  // The null at the end matters: dayjs makes an invalid date of it, but would take undefined for
  // the current time and show a tracker without a fix as fresh.
  const fix = dayjs.utc(position?.fixtime ?? position?.fixTime ?? null);
  if (!fix.isValid()) return { text: `${name}: -` };
  const age = Math.floor((now - fix.valueOf()) / 1000);
  // The day is tested first, since an age above it is also above ten minutes and would end up red.
  // 600 seconds are still green, 601 red, 86 401 grey.
  const colour = age > DAY ? colors.grey : age > 10 * MINUTE ? colors.lightRed : colors.green2;
  return { text: `${name}: ${fix.local().format(FORM)}`, colour };
};

/**
 * The readings carry no time of their own, so both rows take their colour from the age of the last
 * device fetch.
 */
export const readingLines = (
  { distance, steps }: { distance: string; steps: string },
  lastFetch: Time,
  now: number,
): Line[] =>
  [`Distance: ${distance}`, `Steps: ${steps}`].map(text => ({
    text,
    colour: colourOf(lastFetch, now),
  }));
