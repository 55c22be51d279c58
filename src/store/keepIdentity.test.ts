/*
 * Checks that `keepIdentity` hands back old objects wherever the new value equals them, and new
 * ones wherever something differs. The distinction between `toBe` and `toEqual` carries the tests:
 * the first asks for the same object, the second for equal content.
 */
import { keepIdentity } from './keepIdentity';

/**
 * Makes an equal value that shares no object with the first, so `toBe` can pass only if the old
 * object was really given back. Members that are undefined get lost on the way.
 */
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

const dog = (id: number, latitude = 59) => ({
  id,
  position: { latitude, attributes: { batteryLevel: 80 } },
  data: { icon: 'beagle' },
});

const trail = (...latitudes: number[]) => ({
  device_id: 7,
  positions: latitudes.map((latitude, index) => ({ id: index, latitude })),
});

it.each([
  ['devices', [dog(1), dog(2)]],
  ['trails', [trail(1, 2, 3)]],
  ['lists of lines', [{ device_id: 7, positions: [[{ latitude: 1 }], []], position_ids: [4] }]],
  ['an empty list', []],
  ['an empty record', {}],
])('gives the old object back for equal %s', (_, old) => {
  expect(keepIdentity(old, copy(old))).toBe(old);
});

it('keeps the devices that stayed the same when others move, come and go', () => {
  const [first, second, third] = [dog(1), dog(2), dog(3)];
  // Dog 3 moves from the third place to the second, so comparing place by place would miss it. Dog
  // 2 has a new latitude, yet its untouched `data` must stay the old object.
  const next = keepIdentity([first, second, third], copy([dog(9), dog(3), dog(2, 60)]));

  expect(next).toEqual([dog(9), dog(3), dog(2, 60)]);
  expect(next[1]).toBe(third);
  expect(next[2].data).toBe(second.data);
});

it.each<[string, unknown, unknown]>([
  ['a point in the middle of a trail', trail(1, 2, 3), trail(1, 9, 3)],
  ['a trail that grew', trail(1, 2), trail(1, 2, 3)],
  ['a member more', { id: 1 }, { id: 1, name: 'Rex' }],
  ['a member less', { id: 1, name: 'Rex' }, { id: 1 }],
  ['another member without a value', { id: 1, a: undefined }, { id: 1, b: undefined }],
  ['a list in place of a record', {}, []],
  ['a text in place of a number', [7], ['7']],
  ['nothing in place of a record', { position: { id: 1 } }, { position: null }],
  ['another time', { end: new Date(1) }, { end: new Date(2) }],
])('takes the new value for %s', (_, old, next) => {
  // `toStrictEqual` is needed for the members without a value: `toEqual` would take { a: undefined
  // } and { b: undefined } for the same.
  const kept = keepIdentity(old, next);
  expect(kept).not.toBe(old);
  expect(kept).toStrictEqual(next);
});

it('leaves both values untouched', () => {
  // Writing to a frozen object throws in a module, so a change to the lists or to the dogs' own
  // members would fail the test. The freeze is shallow and doesn't cover `position` or `data`.
  const old = Object.freeze([Object.freeze(dog(1))]);
  const next = Object.freeze([Object.freeze(dog(1)), Object.freeze(dog(2))]);
  expect(keepIdentity(old, next)[0]).toBe(old[0]);
});
