/*
 * Checks the helpers as the index exports them, mostly through tables that pair an input with its
 * expected result.
 */
import {
  calculateCourse,
  getBatteryPercentage,
  getCenterOfPolygon,
  hexToRgba,
  interpolateAnimationTime,
  isNumeric,
  removeLanguageFromPathname,
  toWords,
  transformToDisplay,
} from './index';

const table = <Input, Result>(
  name: string,
  of: (input: Input) => Result,
  cases: Array<[Input, Result]>,
) =>
  test(name, () => {
    // Each input stays beside its result, so a failure shows which case broke.
    expect(cases.map(([input]) => [input, of(input)])).toEqual(cases);
  });

// The inputs are steps north and east from 60, 15.
table(
  'bearing from the previous position',
  ([north, east]: number[]) =>
    calculateCourse(
      { latitude: 60 + north, longitude: 15 + east },
      { latitude: 60, longitude: 15 },
    ),
  [
    [[0, 0], 0],
    [[1, 0], 0],
    [[1, 1], 45],
    [[0, 1], 90],
    [[-1, 0], 180],
    [[-1, -1], 225],
    [[0, -1], 270],
  ],
);

// Between two points of the curve the percentage is interpolated and rounded up: 4.15 V lies
// halfway between 89 and 100, and 94.5 becomes 95.
table('volts to percent', getBatteryPercentage, [
  [4.3, 100],
  [4.2, 100],
  [4.15, 95],
  [4.0, 78],
  [3.95, 73],
  [3.75, 50],
  [3.35, 6],
  [3.31, 2],
  [3.3, 0],
  [3.2, 0],
  [Number.NaN, undefined],
]);

table('numbers in words', toWords, [
  [0, 'zero'],
  [21, 'twenty-one'],
  [100, 'one hundred'],
  [123, 'one hundred twenty-three'],
  [1000, 'one thousand'],
  [1001, 'one thousand, one'],
  [2019, 'two thousand, nineteen'],
  [1234567, 'one million, two hundred thirty-four thousand, five hundred sixty-seven'],
  [-20, 'minus twenty'],
]);

// NaN is not above 10 and so gets the full second; 40 would give -500 without the lower bound.
table('gliding time', interpolateAnimationTime, [
  [Number.NaN, 1000],
  [10, 1000],
  [11, 950],
  [19, 550],
  [40, 500],
]);

table<unknown, boolean>('numeric texts', isNumeric, [
  [' 1e3 ', true],
  ['-3', true],
  ['12px', false],
  [' ', false],
  ['', false],
  [12, false],
]);

// The minutes start again at each full hour, so 3605 seconds show as five seconds.
table('minutes and seconds', transformToDisplay, [
  [5, '00:05'],
  [3599, '59:59'],
  [3605, '00:05'],
]);

table('paths without a language', removeLanguageFromPathname, [
  ['/sv/hunt', '/hunt'],
  ['/hunt/1', '/hunt/1'],
]);

test('colours and centres', () => {
  expect(hexToRgba('#fff')).toBe('rgba(255,255,255,0.5)');
  expect(hexToRgba('#312b29', 0.15)).toBe('rgba(49,43,41,0.15)');
  expect(() => hexToRgba('#12345')).toThrow('Bad Hex');
  // The least of no values is Infinity and the greatest -Infinity; their sum is NaN.
  expect(getCenterOfPolygon([]).latitude).toBeNaN();
});
