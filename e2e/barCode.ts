import { PNG } from 'pngjs';

/** Code 39: bars and gaps take turns, "w" for wide and "n" for narrow. A star stands at both ends. */
const signs: Record<string, string> = {
  0: 'nnnwwnwnn',
  1: 'wnnwnnnnw',
  2: 'nnwwnnnnw',
  3: 'wnwwnnnnn',
  4: 'nnnwwnnnw',
  5: 'wnnwwnnnn',
  6: 'nnwwwnnnn',
  7: 'nnnwnnwnw',
  8: 'wnnwnnwnn',
  9: 'nnwwnnwnn',
  '*': 'nwnnwnwnn',
};

const [NARROW, WIDE, QUIET, HEIGHT] = [3, 8, 40, 120];

/** A photo of the label on a tracker's box. */
export const barCode = (digits: string) => {
  const stripes = [...`*${digits}*`].map(sign => signs[sign]).join('n');
  const widths = [...stripes].map(stripe => (stripe === 'w' ? WIDE : NARROW));
  const picture = new PNG({
    width: widths.reduce((sum, width) => sum + width, 2 * QUIET),
    height: HEIGHT,
  });
  picture.data.fill(255);
  let left = QUIET;
  widths.forEach((width, index) => {
    for (let x = left; index % 2 === 0 && x < left + width; x++)
      for (let y = 0; y < HEIGHT; y++)
        picture.data.fill(0, (y * picture.width + x) * 4, (y * picture.width + x) * 4 + 3);
    left += width;
  });
  return { name: 'label.png', mimeType: 'image/png', buffer: PNG.sync.write(picture) };
};
