/*
 * Checks what the shape layer sends to the map's sources, and how much of it. A fake map offers
 * `getSource` alone and records whether a source got all its features or only a difference.
 * Drawing just notes a change; it reaches the source with the next frame, so each test draws,
 * moves the clock on by a frame and then looks.
 */
import { createShapeLayer } from './shapeLayer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const points = [
  { latitude: 61, longitude: 15 },
  { latitude: 61.1, longitude: 15.1 },
  { latitude: 61.2, longitude: 15 },
];
const line = { points, strokeColor: '#cb1515', strokeWidth: 3 };

const start = () => {
  const calls: [source: string, change: string, ids: number[]][] = [];
  const ids = (features: { id: number }[]) => features.map(({ id }) => id);
  const getSource = (name: string) => ({
    setData: ({ features }: { features: { id: number }[] }) =>
      calls.push([name, 'all', ids(features)]),
    // Removed ids are written as negative numbers behind the added ones, so [-4] means that 4
    // went.
    updateData: ({ add, remove }: { add: { id: number }[]; remove: number[] }) =>
      calls.push([name, 'some', [...ids(add), ...remove.map(id => -id)]]),
  });
  const layer = createShapeLayer();
  layer.connect({ getSource } as never);
  return {
    layer,
    /** Draws the next frame and gives what reaches the map with it. */
    nextFrame: () => {
      // Fake frames come every 16 ms, so 17 ms hold at least one.
      jest.advanceTimersByTime(17);
      return calls.splice(0);
    },
  };
};

it('hands over what changed, once a frame', () => {
  const { layer, nextFrame } = start();
  const remove = [1, 2, 3, 4].map(id => layer.draw(id, line));
  expect(nextFrame()).toEqual([['lines', 'all', [1, 2, 3, 4]]]);
  expect(nextFrame()).toEqual([]);

  // What React does when a line changes.
  remove[1]();
  layer.draw(2, { ...line, strokeColor: '#ffffff' });
  // Removed and drawn again within one frame, the line is sent once, as an addition without a
  // removal.
  expect(nextFrame()).toEqual([['lines', 'some', [2]]]);

  remove[3]();
  expect(nextFrame()).toEqual([['lines', 'some', [-4]]]);

  // A line that outweighs the others: to find its tiles would take longer than to send everything.
  const removeLong = layer.draw(5, { ...line, points: Array(100).fill(points[0]) });
  // The long line has 100 points against 9 in the other three together.
  expect(nextFrame()).toEqual([['lines', 'all', [1, 2, 3, 5]]]);
  removeLong();
  expect(nextFrame()).toEqual([['lines', 'all', [1, 2, 3]]]);
});

it('draws an area with its outline, and no line through a single point', () => {
  const { layer, nextFrame } = start();
  layer.draw(1, { ...line, isArea: true, fillColor: 'rgba(0,0,0,.5)' });
  layer.draw(2, { ...line, points: points.slice(0, 1) });
  // Without a fill colour this area is only an outline, and its dashes put that into another
  // source.
  layer.draw(3, { ...line, isArea: true, dashes: [10, 5] });
  expect(nextFrame()).toEqual([
    ['lines', 'all', [1]],
    ['dashes', 'all', [3]],
    ['areas', 'all', [1]],
  ]);
});

it('tells only the ends of a long trail that moves on, and the whole of another line', () => {
  type Feature = { id: number; geometry: { coordinates: [number, number][] } };
  // What the map would hold after all the calls so far, by the feature's id.
  const shown = new Map<number, Feature>();
  // Points sent since the last drawing began.
  let told = 0;
  const add = (features: Feature[]) => {
    for (const feature of features) shown.set(feature.id, feature);
    told += features.reduce((sum, { geometry }) => sum + geometry.coordinates.length, 0);
  };
  const source = {
    setData: ({ features }: { features: Feature[] }) => {
      shown.clear();
      add(features);
    },
    updateData: ({ remove, ...diff }: { add: Feature[]; remove: number[] }) => {
      for (const id of remove) shown.delete(id);
      add(diff.add);
    },
  };
  // All names lead to the same source here, which works because a plain line without dashes or
  // area fills only one of them.
  const layer = createShapeLayer();
  layer.connect({ getSource: () => source } as never);

  const trail = Array.from({ length: 900 }, (_, id) => ({
    latitude: 61 + Math.round(7 * Math.sin(id / 9)) / 1000,
    // Where the dog rested, points lie on each other.
    longitude: 15 + Math.floor(id / 3) / 1000,
  }));
  /** The steps from point to point that are drawn, in any order. */
  const steps = () =>
    [...shown.values()]
      .flatMap(({ geometry: { coordinates } }) =>
        coordinates.slice(1).map((to, at) => [coordinates[at], to].join()),
      )
      .sort();
  // Draws under the same id without removing the former line first. Pieces may come in any order,
  // so the steps are compared sorted; a gap between two pieces or a step drawn twice would show.
  const draw = (points: typeof trail) => {
    told = 0;
    layer.draw(1, { ...line, points });
    jest.advanceTimersByTime(17);
    const places = points.map(({ longitude, latitude }) => [longitude, latitude]);
    expect(steps()).toEqual(
      places
        .slice(1)
        .map((to, at) => [places[at], to].join())
        .sort(),
    );
    return told;
  };
  // Neighbouring pieces share a point, so a line sent whole counts at least its 300 points.
  expect(draw(trail.slice(0, 300))).toBeGreaterThan(299);
  // The trail moves on by 2 points and then by 4 each time, so most of its pieces still fit.
  for (let from = 1; from < 100; from += 1 + (from % 4))
    expect(draw(trail.slice(from, from + 300))).toBeLessThan(100);
  // Nothing of the former stretch is left, so the whole line is sent.
  expect(draw(trail.slice(500, 800))).toBeGreaterThan(299);
  const corner = { latitude: 62, longitude: 15.2 };
  // One point in the middle is replaced: the steps on both sides of it must change, however much
  // is sent.
  expect(draw([...trail.slice(500, 700), corner, ...trail.slice(701, 800)])).toBeGreaterThan(0);
  draw(trail.slice(500, 530));
  // An empty trail must leave no step behind.
  draw([]);
});
