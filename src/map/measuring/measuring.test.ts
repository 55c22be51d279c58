/*
 * Checks the measuring helpers with plain numbers: the rings at a zoom, the text and direction of
 * a line, and the place and turn of its label. The last test takes the shared `middle` through its
 * life on a fake clock, so its steps depend on their order.
 */
import { calculateBearing, distanceText, getTargetCoordinates, textTurn } from './distances';
import { middle, moveMiddle, restMiddle } from './middle';
import { ringsAt } from './Rings';

// Both ends of a band count: zoom 11 still has the 5000 ring, 11.01 no longer.
it.each([
  [8.99, []],
  [9, [5000, 1500]],
  [11, [5000, 1500, 1000]],
  [11.01, [1500, 1000]],
  [16, [250, 100, 50]],
  [20.01, []],
])('has the rings that fit at zoom %d', (zoom, rings) => {
  expect(ringsAt(zoom)).toEqual(rings);
});

const me = { latitude: 60, longitude: 15 };
const DEGREE = 111_195;
const north = (metres: number) => ({ ...me, latitude: 60 + metres / DEGREE });

it('tells distance and direction', () => {
  expect([850, 1000, 1250].map(metres => distanceText(metres, 'km'))).toEqual([
    '850 m',
    '1000 m',
    '1.25 km',
  ]);
  const ways = [north(100), { ...me, longitude: 15.01 }, north(-100), { ...me, longitude: 14.99 }];
  expect(ways.map(to => Math.round(calculateBearing(me, to)))).toEqual([0, 90, 180, 270]);
});

// Zoom 14.6 uses the row for 14. There 300 m is a short line with 1 m to a pixel: (300 - 150) /
// 300 = 0.5. At 500 m a pixel is 1.5 m: (500 - 225) / 500 = 0.55.
it.each([
  ['in the middle of a short line', 14.6, 300, 0.5],
  ['near the end of a longer one', 14.6, 500, 0.55],
  ['not on one without room', 14.6, 250, undefined],
  ['not without a line', 21.3, 0, undefined],
  ['not beyond the closest zoom', 22.4, 500, undefined],
])('puts a label %s', (_, zoom, metres, share) => {
  const place = getTargetCoordinates(me, north(metres), zoom);
  if (share === undefined) expect(place).toBeUndefined();
  else expect(((place?.latitude ?? 0) - 60) * DEGREE).toBeCloseTo(share * metres, 0);
});

it.each([
  [90, 0, 0],
  [200, 0, 290],
  [90, 90, -90],
  [200, 90, 20],
  [10, 100, 0],
  [10, 350, -70],
])('writes along a line to %d degrees on a map turned by %d', (bearing, heading, turn) => {
  // The remainder drops full turns: bearing 10 on a map turned by 100 gives 360, which is 0.
  expect(textTurn(bearing, heading) % 360).toBe(turn);
});

it('shows the marks while the map moves, fades them when it rests, and begins anew', () => {
  jest.useFakeTimers();
  const after = (time: number) => {
    jest.advanceTimersByTime(time);
    const { isMoving, opacity } = middle.get() ?? {};
    return [isMoving, opacity];
  };
  restMiddle();
  expect(middle.get()).toBeNull();
  moveMiddle(me);
  expect(after(49)).toEqual([true, 1]);
  expect(after(1)).toEqual([false, 1]);
  restMiddle();
  expect(after(1999)).toEqual([false, 1]);
  expect(after(251)).toEqual([false, 0.5]);
  // Moves again in mid-fade: the opacity must be full and the wait start over.
  moveMiddle(me);
  restMiddle();
  expect(after(1999)).toEqual([false, 1]);
  expect(after(501)).toEqual([false, 0]);
  expect(after(250)).toEqual([undefined, undefined]);
  jest.useRealTimers();
});
