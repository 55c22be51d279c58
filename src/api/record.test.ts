import {
  byId,
  flag,
  list,
  number,
  openRecord,
  optional,
  orElse,
  partial,
  record,
  text,
} from './record';

const dog = record({
  id: number,
  name: orElse(text, ''),
  photo: optional(text),
  isMine: optional(flag),
  position: optional(partial({ latitude: number, longitude: number })),
  trail: optional(list(record({ id: number }))),
});

const rex = {
  id: 7,
  name: 'Rex',
  photo: 'rex.jpg',
  isMine: true,
  trail: [{ id: 1 }],
};

it('gives back the very same reply when all of it fits', () => {
  const reply = [rex, { id: 8, name: '' }];
  expect(list(dog)(reply)).toBe(reply);
});

it('hands on only what is described, unless others may name more', () => {
  const sent = { ...rex, uri: 'file://secret', trail: [{ id: 1, uri: '' }] };
  expect(dog(sent)).toStrictEqual(rex);
  const reading = openRecord({ level: number, charge: optional(flag) });
  expect(reading({ level: '3', charge: 'x', t1: 4.2 })).toEqual({ level: 3, t1: 4.2 });
});

it.each([
  ['a photo that is no text', { photo: { file: 'x' } }, { photo: undefined }],
  ['an empty member', { photo: null, trail: null }, { photo: undefined, trail: undefined }],
  ['no name', { name: null }, { name: '' }],
  ['a number for a name', { name: 12 }, { name: '12' }],
  ['a text for an id', { id: '7' }, { id: 7 }],
  ['1 for yes', { isMine: 1 }, { isMine: true }],
  [
    'a place without a number',
    { position: { latitude: 'north', longitude: 15 } },
    { position: { longitude: 15 } },
  ],
  ['a point at fault in its trail', { trail: [{ id: 1 }, null, {}] }, { trail: [{ id: 1 }] }],
])('keeps a dog with %s', (_what, given, kept) => {
  const sent = { ...rex, ...given };
  const before = JSON.stringify(sent);
  expect(dog(sent)).toEqual({ ...rex, ...kept });
  expect(JSON.stringify(sent)).toBe(before);
});

it('leaves out what does not fit under its id', () => {
  const reset = byId(record({ duration: number }));
  expect(reset({ 1: { duration: 60 }, 2: null, 3: {} })).toEqual({ 1: { duration: 60 } });
  expect(reset([null])).toBeUndefined();
});

it('leaves out of a list what is no record of its type, and tells what', () => {
  const faults = [null, 'Rex', [], {}, { id: null }, { id: '' }, { id: 'seven' }, { id: {} }];
  const leftOut: unknown[] = [];
  expect(list(dog)([...faults.slice(0, 4), rex, ...faults.slice(4)], leftOut)).toEqual([rex]);
  expect(leftOut).toEqual(faults);
  expect(list(dog)({ 0: rex })).toBeUndefined();
});
