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
    updateData: ({ add, remove }: { add: { id: number }[]; remove: number[] }) =>
      calls.push([name, 'some', [...ids(add), ...remove.map(id => -id)]]),
  });
  const layer = createShapeLayer();
  layer.connect({ getSource } as never);
  return {
    layer,
    /** What reaches the map in the next frame. */
    nextFrame: () => {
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
  expect(nextFrame()).toEqual([['lines', 'some', [2]]]);

  remove[3]();
  expect(nextFrame()).toEqual([['lines', 'some', [-4]]]);

  // One that outweighs the others: its tiles would take longer to find than all take to send.
  const removeLong = layer.draw(5, { ...line, points: Array(100).fill(points[0]) });
  expect(nextFrame()).toEqual([['lines', 'all', [1, 2, 3, 5]]]);
  removeLong();
  expect(nextFrame()).toEqual([['lines', 'all', [1, 2, 3]]]);
});

it('draws an area with its outline, and no line through a single point', () => {
  const { layer, nextFrame } = start();
  layer.draw(1, { ...line, isArea: true, fillColor: 'rgba(0,0,0,.5)' });
  layer.draw(2, { ...line, points: points.slice(0, 1) });
  layer.draw(3, { ...line, isArea: true, dashes: [10, 5] });
  expect(nextFrame()).toEqual([
    ['lines', 'all', [1]],
    ['dashes', 'all', [3]],
    ['areas', 'all', [1]],
  ]);
});
