import { disc } from '../shapes';
import { symbol } from '../symbol';

/** A dog's head that is also the pin on a map. */
const mark = `M3.2 1.5c2.5.4 4.7 1.6 6.2 3.2a11 11 0 0 1 5.2 0c1.5-1.6 3.7-2.8 6.2-3.2.9 3.1.9 6.2.1 8.9.9 5.3-3.6 8.7-8.9 13.1C6.7 19.1 2.2 15.7 3.1 10.4c-.8-2.7-.8-5.8.1-8.9z${disc(8.3, 11.5, 1.5)}${disc(15.7, 11.5, 1.5)}`;
export const LogoWhite = symbol({ fill: mark });

const letters = 'M40 5h17M48.5 5v18';
export const WordmarkWhite = symbol({ line: letters, pen: 4, box: [243, 27] });
