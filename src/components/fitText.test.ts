import { fitText } from './fitText';

const german = 'Ge\u00ADschwin\u00ADdig\u00ADkeit';

it.each([
  ['in one line', 'Release me', 200, 'Release me', 'full'],
  ['a little smaller in one line', 'Release me', 85, 'Release me', 'smaller'],
  ['in two lines', 'Release me', 65, 'Release\nme', 'full'],
  ['parted at a soft hyphen', german, 70, 'Geschwin-\ndigkeit', 'smaller'],
  ['whole where there is room', german, 200, 'Geschwindigkeit', 'full'],
  ['small where it can not be parted', 'Geschwindigkeit', 70, 'Geschwindigkeit', 'smaller'],
])('a text stands %s', (_how, text, width, shown, type) => {
  const fitted = fitText(text, { width, size: 16, lines: 2 });
  expect([fitted.text, fitted.size === 16 ? 'full' : 'smaller']).toEqual([shown, type]);
});
