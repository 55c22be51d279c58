/*
 * Checks the arithmetic that places a picture behind a square frame: which part the frame shows,
 * how a framing is pulled back to its limits, and how zooming keeps a point in place.
 */
import { covering, type Framing, filling, framedSquare, zoomAt } from './framing';

const FRAME = 300;
const start: Framing = { x: 0, y: 0, zoom: 1 };
/**
 * The shorter side becomes 300: this one measures 600 by 300, the portrait 300 by 450.
 */
const landscape = covering({ width: 4000, height: 2000 }, FRAME);
const portrait = covering({ width: 1000, height: 1500 }, FRAME);

// All results are fractions of the picture's width, `top` too. Pushed up by 75, the portrait gives
// ((450 - 300) / 2 + 75) / 300 = 0.5.
test.each([
  ['the middle at first, landscape', landscape, start, { left: 0.25, top: 0, side: 0.5 }],
  ['the middle at first, portrait', portrait, start, { left: 0, top: 0.25, side: 1 }],
  ['pushed right: the left end', landscape, { x: 150, y: 0, zoom: 1 }, { left: 0, side: 0.5 }],
  ['pushed up: the lower end', portrait, { x: 0, y: -75, zoom: 1 }, { top: 0.5, side: 1 }],
  ['zoomed twice', portrait, { x: 0, y: 0, zoom: 2 }, { left: 0.25, top: 0.5, side: 0.5 }],
])('the frame shows %s', (_, picture, framing, expected) => {
  const square = framedSquare(framing, picture, FRAME);
  for (const [name, value] of Object.entries(expected))
    expect(square[name as keyof typeof square]).toBeCloseTo(value);
});

test('however far the picture is pushed, it fills the frame in the end', () => {
  for (const picture of [landscape, portrait])
    for (const x of [-2000, 0, 2000])
      for (const y of [-2000, 40, 2000])
        for (const zoom of [0.2, 1, 3, 50]) {
          const { left, top, side } = framedSquare(
            filling({ x, y, zoom }, picture, FRAME),
            picture,
            FRAME,
          );
          // The height in widths, 1.5 for the portrait, is therefore the limit for `top + side`.
          // The tiny tolerances allow for rounding.
          const shape = picture.height / picture.width;
          expect(Math.min(left, top)).toBeGreaterThan(-1e-9);
          expect(left + side).toBeLessThan(1 + 1e-9);
          expect(top + side).toBeLessThan(shape + 1e-9);
        }
});

// Zooming from 1.5 to 3 doubles the finger's distance from the centre: x goes from 30 to 80 - 50 *
// 2 = -20.
test('zooming keeps the point under the fingers', () => {
  const before: Framing = { x: 30, y: -20, zoom: 1.5 };
  const finger = { x: 80, y: 60 };
  const after = zoomAt(before, finger, 3);
  const under = ({ x, y, zoom }: Framing) => [(finger.x - x) / zoom, (finger.y - y) / zoom];
  expect(under(after)).toEqual(under(before));
});
