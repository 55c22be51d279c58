/** The ground is measured at every fourth pixel; smooth curves fill in the rest. */
export const STEP = 4;
/** Measured beyond the picture's edges, so that neighbouring pictures meet. */
export const MARGIN = 2;

/** Weights of the four measures around a pixel, for each of its positions between them. */
const curves = Array.from({ length: STEP }, (_, phase) => {
  const t = (phase + 0.5) / STEP;
  return [
    ((2 - t) * t - 1) * t * 0.5,
    ((3 * t - 5) * t * t + 2) * 0.5,
    ((4 - 3 * t) * t + 1) * t * 0.5,
    (t - 1) * t * t * 0.5,
  ];
});

let strip = new Float32Array(0);

/** Fills `values` with one row of pixels out of a grid of measures. */
export function spread(grid: Float32Array, columns: number, row: number, values: Float32Array) {
  const [a, b, c, d] = curves[row % STEP];
  const first = (Math.floor(row / STEP) + MARGIN - 1) * columns;
  if (strip.length < columns) strip = new Float32Array(columns);
  for (let column = 0; column < columns; column++) {
    const at = first + column;
    strip[column] =
      a * grid[at] +
      b * grid[at + columns] +
      c * grid[at + 2 * columns] +
      d * grid[at + 3 * columns];
  }
  for (let phase = 0; phase < STEP; phase++) {
    const [e, f, g, h] = curves[phase];
    for (let x = phase, at = MARGIN - 1; x < values.length; x += STEP, at++) {
      values[x] = e * strip[at] + f * strip[at + 1] + g * strip[at + 2] + h * strip[at + 3];
    }
  }
}
