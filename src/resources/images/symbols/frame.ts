/*
 * Defines components drawn in one colour, white by default except for the last. Some wrap outlines
 * shared with other symbols, others join `box` and `disc` with their own paths. The order of the
 * joined outlines does not matter, because the even-odd rule counts just how many of them enclose
 * a spot.
 */
import { colors } from '../../colors';
import { box, disc, month, people, talk } from '../shapes';
import { symbol } from '../symbol';

export const Arrow = symbol({ line: 'M20 12H4.5M11 5l-7 7 7 7', pen: 2.6 });
export const Menu = symbol({ line: 'M3 5.5h18M3 12h18M3 18.5h11', pen: 2.8 });
export const Cross = symbol({ line: 'M5 5l14 14M19 5 5 19', pen: 2.8 });

export const Check = symbol({ line: 'M4 12.8l5.5 5.7L20 6.5', pen: 3.2 });

export const Chat = symbol(talk);
export const Group = symbol(people);

const gear =
  'M10 4.2 10.4 1.5h3.2L14 4.2l2.1.8 2.2-1.5 2.2 2.2L19 7.9l.8 2.1 2.7.4v3.2l-2.7.4-.8 2.1 1.5 2.2-2.2 2.2-2.2-1.5-2.1.8-.4 2.7h-3.2L10 19.8 7.9 19l-2.2 1.5-2.2-2.2L5 16.1 4.2 14l-2.7-.4v-3.2l2.7-.4L5 7.9 3.5 5.7l2.2-2.2L7.9 5z';
/**
 * The same outline is filled and stroked: the 0.8 pen rounds the teeth and adds 0.4 all round. The
 * disc is a hole of radius 3.5 and gets no stroke, as it is left out of `line`.
 */
export const Settings = symbol({ fill: gear + disc(12, 12, 3.5), line: gear, pen: 0.8 });

export const Calendar = symbol(month);

export const QuestionMark = symbol({
  line: 'M7.6 8a4.4 4.4 0 1 1 6.8 3.7c-1.6 1.1-2.4 1.9-2.4 3.7',
  fill: disc(12, 20.2, 1.8),
  pen: 3,
});

/**
 * The larger disc cuts a hole in the body and the smaller one fills its middle again, which leaves
 * a clear ring 2.1 wide.
 */
export const CameraSmall = symbol({
  fill:
    'M9 3.5h6l1.9 2.8H20a2.2 2.2 0 0 1 2.2 2.2V18a2.2 2.2 0 0 1-2.2 2.2H4A2.2 2.2 0 0 1 1.8 18V8.5A2.2 2.2 0 0 1 4 6.3h3.1z' +
    disc(12, 12.8, 4.7) +
    disc(12, 12.8, 2.6),
});

export const Licence = symbol({
  fill:
    box(1.2, 3.8, 21.6, 16.4, 2.6) +
    disc(7.6, 9.7, 2.3) +
    'M3.7 16.8c.3-2.7 1.8-4 3.9-4s3.6 1.3 3.9 4z' +
    [7.6, 11.3, 15].map(y => box(13.8, y, 6, 1.8, 0.9)).join(''),
});

/**
 * The first box is a hole and the two bars inside it are filled. The upright bar ends at y 14,
 * where the level one starts; if they overlapped, the shared part would become a hole again.
 */
export const DataPlan = symbol({
  fill:
    'M6.6 1.5H14L20 7.6v12.3a2.6 2.6 0 0 1-2.6 2.6H6.6A2.6 2.6 0 0 1 4 19.9V4.1a2.6 2.6 0 0 1 2.6-2.6z' +
    box(7, 10.4, 10, 8.8, 1.8) +
    box(7, 14, 10, 1.6) +
    box(11.2, 10.4, 1.6, 3.6),
});

export const Scanner = symbol({
  line: 'M2.5 7.5v-3a2 2 0 0 1 2-2h3M16.5 2.5h3a2 2 0 0 1 2 2v3M21.5 16.5v3a2 2 0 0 1-2 2h-3M7.5 21.5h-3a2 2 0 0 1-2-2v-3',
  fill:
    [box(6.5, 6.5, 4.6, 4.6, 0.8), box(12.9, 6.5, 4.6, 4.6, 0.8)].join('') +
    [box(6.5, 12.9, 4.6, 4.6, 0.8), box(12.9, 12.9, 2, 2), box(15.5, 15.5, 2, 2)].join(''),
});

export const FingerPrintsYellow = symbol(
  {
    line: 'M12 11.6v2.2c0 3.1-.7 5.7-2 8M8.7 12.6a3.3 3.3 0 0 1 6.6 0c0 3.7-.5 6.5-1.5 9.1M5.3 16.8c.2-1.3.2-2.7.2-4.2a6.5 6.5 0 0 1 13 0c0 2.7-.2 5-.8 7.2M6.7 20.5c.2-.5.4-1 .5-1.5M2.4 14c.1-4.6.7-6.6 2.3-8.5M7.4 3.3a10 10 0 0 1 14.2 9c0 1.1 0 2.1-.1 3.1',
    pen: 1.6,
    box: [24, 24],
  },
  colors.yelow,
);
