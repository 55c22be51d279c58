/*
 * Tests which of its means `fitText` takes at a given width: smaller letters, a second line or a
 * parted word.
 */
import { fitText } from './fitText';

const german = 'Ge\u00ADschwin\u00ADdig\u00ADkeit';

// "Release me" is about 5.83 times as wide as its type is large: 93 at size 16. A width of 85
// takes it at 14.5, but 65 would need less than 85% of the size, so it gets two lines.
it.each([
  ['in one line', 'Release me', 200, 'Release me', 'full'],
  ['a little smaller in one line', 'Release me', 85, 'Release me', 'smaller'],
  ['in two lines', 'Release me', 65, 'Release\nme', 'full'],
  ['in two lines after a slash', 'Bellen/min', 60, 'Bellen/\nmin', 'full'],
  ['with its star', 'Paikkakunta *', 100, 'Paikkakunta *', 'smaller'],
  ['parted at a soft hyphen', german, 70, 'Geschwin-\ndigkeit', 'smaller'],
  ['whole where there is room', german, 200, 'Geschwindigkeit', 'full'],
  ['a little smaller rather than parted', 'Geschwindigkeit', 110, 'Geschwindigkeit', 'smaller'],
  ['parted where it would be too small', 'Geschwindigkeit', 75, 'Geschwin-\ndigkeit', 'smaller'],
  ['parted in Greek', 'Θερμοκρασία', 70, 'Θερμο-\nκρασία', 'full'],
  ['small where it can not be parted', 'WWWWWWWW', 70, 'WWWWWWWW', 'smaller'],
])('a text stands %s', (_how, text, width, shown, type) => {
  const fitted = fitText(text, { width, size: 16, lines: 2 });
  expect([fitted.text, fitted.size === 16 ? 'full' : 'smaller']).toEqual([shown, type]);
});
