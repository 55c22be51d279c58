/*
 * Tests how a person's picture is chosen, whether the icon lists and their pictures are complete,
 * and the arithmetic of the ring. The lists are checked as a whole, so a new icon may need new
 * numbers here.
 */
import { AWS_S3 } from '../../api/config';
import { pictures } from '../../resources/images/pictures';
import { distanceOnRing } from './distanceOnRing';
import { accountIcons, dogIcons, dogOriginalIcons, getImageSource, vehicleIcons } from './icons';
import { markerIcons } from './markerIcons';

const iconOf = (wanted: string) => accountIcons.find(({ name }) => name === wanted)?.image;

test.each([
  ['a photo', { photo: 'me.jpg' }, { uri: `${AWS_S3}uploads/user/photo/thumbs/me.jpg` }],
  [
    'a photo and an icon',
    { photo: 'me.jpg', icon: 'male' },
    { uri: `${AWS_S3}uploads/user/photo/thumbs/me.jpg` },
  ],
  ['an icon', { photo: '', icon: 'woman_dark' }, iconOf('woman_dark')],
  ['an unknown icon', { icon: 'beagle' }, pictures.UserDefault],
  ['the text "undefined"', { icon: 'undefined' }, pictures.UserDefault],
  ['the text "null"', { photo: null, icon: 'null' }, pictures.UserDefault],
  ['nothing', {}, pictures.UserDefault],
  ['no record', undefined, pictures.UserDefault],
])('a person with %s', (_, person, source) => {
  // A misspelled name in `iconOf` gives undefined; this makes such a row fail with a clear cause.
  expect(source).toBeDefined();
  expect(getImageSource(person)).toEqual(source);
});

test('every dog comes in white and five colours, each with its own picture', () => {
  const colours = ['', '-red', '-blue', '-green', '-yellow', '-turquoise'];
  const expected = dogOriginalIcons.flatMap(({ name }) => colours.map(colour => name + colour));
  expect(dogOriginalIcons).toHaveLength(10);
  expect(dogIcons.map(({ name }) => name).sort()).toEqual(expected.sort());
  // The slash and the ending make the whole file name count: `male` isn't satisfied by
  // `male_dark.svg`.
  for (const { name, image } of [...dogIcons, ...vehicleIcons, ...accountIcons])
    expect(JSON.stringify(image)).toContain(`/${name}.svg`);
});

test('a marker finds both pictures for every icon', () => {
  // 10 dogs in 6 colours, 3 vehicles and `japanese-chin` make 64.
  expect(markerIcons).toHaveLength(64);
  expect(markerIcons.filter(({ black, white }) => !black || !white)).toEqual([]);
});

// The position may lie far outside the ring or between two items: for item 2 at -21 of 10, 2 + 21
// + 5 = 28 turns into 8, and 8 - 5 is 3.
test.each([
  [0, 0, 10, 0],
  [9, 0, 10, -1],
  [0, 9, 10, 1],
  [2, -21, 10, 3],
  [6, 13.5, 7, -0.5],
])('item %d seen from position %d of %d', (item, position, count, distance) => {
  expect(distanceOnRing(item, position, count)).toBeCloseTo(distance);
});
