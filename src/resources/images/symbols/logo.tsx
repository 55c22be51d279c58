import { disc } from '../shapes';
import { type SymbolProps, symbol } from '../symbol';

/** A hound's head that is also the pin on a map. */
const mark = `M12 1.5c2.5 0 4.5.8 6 2.2 2.5-1 4.8.4 5.3 3.3.5 3.1-.5 6.7-2.6 8-1.1.7-2.1.2-2.6-.9l-.6-1.6c-.9 3.5-3.3 6.8-5.5 10.2-2.2-3.4-4.6-6.7-5.5-10.2l-.6 1.6c-.5 1.1-1.5 1.6-2.6.9C1.2 13.7.2 10.1.7 7c.5-2.9 2.8-4.3 5.3-3.3 1.5-1.4 3.5-2.2 6-2.2z${disc(9.2, 9.8, 1.25)}${disc(14.8, 9.8, 1.25)}M12 13c1.3 0 2.3.5 2.3 1.2 0 .9-1.3 2.2-2.3 2.2s-2.3-1.3-2.3-2.2c0-.7 1-1.2 2.3-1.2z`;

const letters = [
  'M39 4h17.8M47.9 4v16',
  'M74.1 12a9.3 8.2 0 1 0 18.6 0 9.3 8.2 0 1 0-18.6 0',
  'M110 4l9.6 16 9.6-16',
  'M146.6 4v16',
  'M178.5 6.7c-1.6-1.8-4.2-2.8-7.3-2.8-4.4 0-7.3 1.6-7.3 4.2 0 5.5 15.1 2.4 15.1 8.1 0 2.7-3.2 4.2-7.6 4.2-3.6 0-6.4-1.1-8.1-3',
  'M196.4 4v16M212.9 4l-16 9.5M202.2 10.5l11.1 9.5',
];

const Mark = symbol({ fill: mark });
const MarkAndName = symbol({ fill: mark, line: letters.join(''), pen: 3.4, box: [216, 24] });

/** The name stands beside the mark wherever there is room for it. */
export const LogoWhite = (props: SymbolProps) => {
  const { width = 24, height = 24 } = props;
  return width > 4 * height ? <MarkAndName {...props} /> : <Mark {...props} />;
};
