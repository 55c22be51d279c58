/**
 * Shapes lines given as points: even softens the corners, and curveThrough then can turn the
 * points into a dense smooth line. Neither changes the list it is given. The result of
 * curveThrough is flat, with x and y in turn.
 */
export type Point = readonly [x: number, y: number];

/** Evens out sharp corners; both ends and the number of points stay. */
export function even(points: Point[], rounds: number): Point[] {
  let course = points;
  for (let round = 0; round < rounds; round++) {
    course = course.map((point, at) => {
      // Reads the course of the round before, so the order of points has no influence. With x
      // values 0, 8, 0 the middle one becomes 4.
      const [before, after] = [course[at - 1], course[at + 1]];
      if (!before || !after) return point;
      return [(before[0] + 2 * point[0] + after[0]) / 4, (before[1] + 2 * point[1] + after[1]) / 4];
    });
  }
  return course;
}

/** A smooth curve through all points, as x, y, x, y … */
export function curveThrough(points: Point[], parts: number): Float64Array {
  const flat: number[] = [];
  for (let at = 0; at + 1 < points.length; at++) {
    const [b, c] = [points[at], points[at + 1]];
    // At the ends the missing neighbour is replaced by the end point itself.
    const [a, d] = [points[at - 1] ?? b, points[at + 2] ?? c];
    for (let part = 0; part < parts; part++) {
      const t = part / parts;
      for (const axis of [0, 1] as const) {
        const bend = 2 * a[axis] - 5 * b[axis] + 4 * c[axis] - d[axis];
        const twist = 3 * b[axis] - a[axis] - 3 * c[axis] + d[axis];
        // A Catmull-Rom spline: t = 0 gives exactly b, and t = 1 would give c.
        flat.push(b[axis] + 0.5 * t * (c[axis] - a[axis] + t * (bend + t * twist)));
      }
    }
  }
  // No part reaches t = 1, so the last point is added here. Three points in 4 parts give 9 points,
  // 18 numbers. An empty list throws.
  flat.push(...points[points.length - 1]);
  return Float64Array.from(flat);
}
