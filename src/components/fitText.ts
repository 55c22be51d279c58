/**
 * Widths of letters in Roboto, as parts of the type's size. A little too wide, so that they also do
 * for bold.
 */
const widths: [RegExp, number][] = [
  [/\u00AD/, 0],
  [/[ijl.,:;'|!Iί]/, 0.3],
  [/[\sfrt()/\-°"*]/, 0.38],
  [/[mwMW%@ωψΩΦ]/, 0.92],
  [/\p{Lu}/u, 0.69],
];

export const widthOf = (text: string) =>
  [...text].reduce(
    (sum, sign) => sum + (widths.find(([signs]) => signs.test(sign))?.[1] ?? 0.59),
    0,
  );

const SOFT_HYPHEN = '\u00AD';

const withoutSoft = (text: string) => text.replaceAll(SOFT_HYPHEN, '');

/** The line as it is shown: with a hyphen only where a word is parted. */
const drawn = (line: string) =>
  withoutSoft(line.endsWith(SOFT_HYPHEN) ? `${line.slice(0, -1)}-` : line.trimEnd());

/**
 * Breaks a text into lines that are `room` times as wide as the type is large, at blanks and after
 * slashes. The star of a required field stays with its word.
 */
const wrap = (text: string, room: number) => {
  const lines = [''];
  for (const piece of text.match(/[^\s\u00AD]+?(( \*)?([\s\u00AD]|$)|\/(?=\p{L}))/gu) ?? []) {
    const last = lines[lines.length - 1];
    if (last && widthOf(drawn(last + piece)) > room) lines.push(piece);
    else lines[lines.length - 1] = last + piece;
  }
  return lines.map(drawn);
};

const VOWELS = 'aeiouyäöüåæøœáàâéèêëíìîïóòôúùûąęαεηιουωάέήίόύώϊϋ';
/** Letters that are spoken as one sound and stay together. */
const CLUSTERS = 'sch[lmnrw]?|ch|ck|ph|th|qu|[bdgkptfvβγδθκπτφχ][rρλ]';
/** The end of a syllable, and what the next one begins with. */
const syllable = new RegExp(
  `(\\p{L})((?:${CLUSTERS}|(?![${VOWELS}])\\p{L})(?=[${VOWELS}]\\p{L}))`,
  'giu',
);
const parted = (text: string) => text.replace(syllable, `$1${SOFT_HYPHEN}$2`);

type Frame = { width: number; size: number; lines: number };

const SMALLEST = 6;
/**
 * The least part of the wanted size that saves a line. Smaller letters are worse than another line.
 */
const GOOD = 0.85;
/** Below this part of the wanted size a long word is parted between syllables. */
const READABLE = 0.8;

const fitAsWritten = (text: string, { width, size, lines }: Frame) => {
  for (let count = 1; count <= lines; count++) {
    const least = count < lines ? size * GOOD : SMALLEST;
    for (let next = size; next >= least; next -= 0.5) {
      const parts = wrap(text, width / next);
      if (parts.length <= count && parts.every(part => widthOf(part) * next <= width))
        return { size: next, text: parts.join('\n') };
    }
  }
  return { size: SMALLEST, text: withoutSoft(text) };
};

/**
 * Finds the lines and the size in which a text fits whole. Long words are parted at their soft
 * hyphens, which Android ignores by itself. Elsewhere they are parted only if the letters would be
 * too small to read.
 */
export const fitText = (text: string, frame: Frame) => {
  const whole = fitAsWritten(text, frame);
  if (whole.size >= frame.size * READABLE) return whole;
  const inParts = fitAsWritten(parted(text), frame);
  return inParts.size > whole.size ? inParts : whole;
};

/** The text for screen readers, where the shown one has parted words. */
export const spokenFor = (text: string, shown: string) => {
  const whole = withoutSoft(text);
  return shown.replaceAll('\n', ' ') === whole ? undefined : whole;
};
