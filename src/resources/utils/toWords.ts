/**
 * Spells whole numbers by splitting off the largest scale that fits and naming the head and the
 * remainder by recursion.
 */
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
  // The list starts at twenty, hence the 2: 42 takes entry 2, "forty", and adds "-two".
  return tens[Math.floor(value / 10) - 2] + (rest ? `-${units[rest]}` : '');
};

const wordsOf = (value: number): string => {
  if (value < 100) return small(value);
  // The scales must stay in falling order, as the first that fits is taken.
  const [size, name] = scales.find(([scale]) => value >= scale) as [number, string];
  const head = wordsOf(Math.floor(value / size)) + name;
  return value % size ? `${head} ${wordsOf(value % size)}` : head;
};

/** A whole number in English words. */
export const toWords = (value: number | string) => {
  const whole = Number.parseInt(String(value), 10);
  // A number such as 1000 would otherwise end in its scale's comma.
  const words = wordsOf(Math.abs(whole)).replace(/,$/, '');
  return whole < 0 ? `minus ${words}` : words;
};
