export const isNumeric = (value: unknown) =>
  typeof value === 'string' &&
  !Number.isNaN(Number(value)) &&
  !Number.isNaN(Number.parseFloat(value));

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Seconds as minutes and seconds, "01:05". */
export const transformToDisplay = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60) % 60)}:${twoDigits(seconds % 60)}`;

/** How long a marker glides to its next place: the faster (km/h) it moves, the shorter. */
export const interpolateAnimationTime = (speed: number) =>
  speed > 10 ? Math.max(500, 1000 - (speed - 10) * 50) : 1000;

export const isHexColor = (value?: string | null): value is string =>
  /^#([\da-f]{3}|[\da-f]{6})$/i.test(value ?? '');

/** Red, green and blue, 0 to 255. */
const channels = (hex: string) => {
  if (!isHexColor(hex)) throw new Error('Bad Hex');
  const digits = hex.length === 4 ? hex.replace(/[\da-f]/gi, '$&$&') : hex;
  return [1, 3, 5].map(at => Number.parseInt(digits.slice(at, at + 2), 16));
};

export const hexToRgba = (hex: string, alpha: number | string = 0.5) =>
  `rgba(${[...channels(hex), alpha].join(',')})`;

/** Whether black letters are easier to read on this colour than white ones. */
export const isLightColor = (hex: string) => {
  const [red, green, blue] = channels(hex);
  return 0.3 * red + 0.59 * green + 0.11 * blue > 150;
};

const curve = [
  [4.2, 100],
  [4.1, 89],
  [4.0, 78],
  [3.9, 67],
  [3.8, 56],
  [3.7, 44],
  [3.6, 33],
  [3.5, 22],
  [3.4, 11],
  [3.3, 0],
];

/** The charge of a tracker that reports its battery in volts. */
export const getBatteryPercentage = (volts: number): number | undefined => {
  if (typeof volts !== 'number' || Number.isNaN(volts)) return undefined;
  if (volts > curve[0][0]) return 100;
  const below = curve.findIndex(([voltage]) => voltage < volts);
  if (below < 1) return 0;
  const [[high, highPercent], [low, lowPercent]] = [curve[below - 1], curve[below]];
  const percent = highPercent + ((lowPercent - highPercent) * (volts - high)) / (low - high);
  // Binary fractions would lift a reading such as 4.0 V to the next whole percent.
  return Math.ceil(Number(percent.toFixed(6)));
};

const units =
  'zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen'.split(
    ' ',
  );
const tens = 'twenty thirty forty fifty sixty seventy eighty ninety'.split(' ');
const scales: Array<[number, string]> = [
  [1e15, ' quadrillion,'],
  [1e12, ' trillion,'],
  [1e9, ' billion,'],
  [1e6, ' million,'],
  [1e3, ' thousand,'],
  [100, ' hundred'],
];

const small = (value: number) => {
  if (value < 20) return units[value];
  const rest = value % 10;
  return tens[Math.floor(value / 10) - 2] + (rest ? `-${units[rest]}` : '');
};

const wordsOf = (value: number): string => {
  if (value < 100) return small(value);
  const [size, name] = scales.find(([scale]) => value >= scale) as [number, string];
  const head = wordsOf(Math.floor(value / size)) + name;
  return value % size ? `${head} ${wordsOf(value % size)}` : head;
};

/** A whole number in English words. */
export const toWords = (value: number | string) => {
  const whole = Number.parseInt(String(value), 10);
  const words = wordsOf(Math.abs(whole)).replace(/,$/, '');
  return whole < 0 ? `minus ${words}` : words;
};
