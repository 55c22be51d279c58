/*
 * Builds single-colour components from path strings when the module loads. Solid shapes go in
 * `fill`, where an inner outline cuts a hole, and strokes go in `line`. The torch and the bars are
 * assembled by small helpers, so their variants differ just in the pieces or the colour they get.
 */
import { colors } from '../../colors';
import { box, disc } from '../shapes';
import { symbol } from '../symbol';

const dogHead =
  'M12 3.5c2 0 3.5.6 4.6 1.7C18.2 4.3 20.5 4.6 21.7 6.4c1.6 2.4 1.4 6.3-.6 8.5-.9 1-2.1.9-2.8.1-.5 4-2.9 6.5-6.3 6.5s-5.8-2.5-6.3-6.5c-.7.8-1.9.9-2.8-.1-2-2.2-2.2-6.1-.6-8.5C3.5 4.6 5.8 4.3 7.4 5.2 8.5 4.1 10 3.5 12 3.5z';
const face = `${disc(9.2, 10.8, 1.2)}${disc(14.8, 10.8, 1.2)}M10.3 14.6h3.4c.8 0 1.1.8.6 1.3l-1.7 1.7a.9.9 0 0 1-1.2 0l-1.7-1.7c-.5-.5-.2-1.3.6-1.3z`;
export const DogWhite = symbol({ fill: dogHead + face });

export const CarWhite = symbol({
  fill:
    'M7 3.5h10a2 2 0 0 1 1.9 1.4l1.7 5.6a2.8 2.8 0 0 1 1.9 2.6v5.4h-1.5v1.5a1.5 1.5 0 0 1-3 0v-1.5H6v1.5a1.5 1.5 0 0 1-3 0v-1.5H1.5v-5.4a2.8 2.8 0 0 1 1.9-2.6l1.7-5.6A2 2 0 0 1 7 3.5z' +
    'M7.4 5.8 6.1 10.2h11.8L16.6 5.8z' +
    disc(5.7, 14.3, 1.5) +
    disc(18.3, 14.3, 1.5) +
    box(9, 13.5, 6, 1.6, 0.8),
});

export const QuickMenuUpdateInterval = symbol(
  { line: 'M20.5 12a8.5 8.5 0 1 1-2.7-6.2M20.8 2.5v4.3h-4.3M12 7.5V12l3 2', pen: 2.2 },
  colors.brown,
);
export const QuickMenuCall = symbol(
  {
    fill: 'M6.5 2.5 9.3 2l2.2 5.3-2.4 1.9c1.2 2.5 3.2 4.5 5.7 5.7l1.9-2.4L22 14.7l-.5 2.8c-.4 2.5-2.2 4-4.5 4C9 21.5 2.5 15 2.5 7c0-2.3 1.5-4.1 4-4.5z',
  },
  colors.brown,
);
export const QuickMenuVibrate = symbol(
  { line: `${box(8, 4, 8, 16, 2)}M4.8 8v8M1.5 10v4M19.2 8v8M22.5 10v4`, pen: 2.2 },
  colors.brown,
);
export const QuickMenuSignal = symbol(
  {
    fill: 'M2 8.5h4.5L12.5 4v16l-6-4.5H2z',
    line: 'M16 9c1.3 1.7 1.3 4.3 0 6M19.2 6c3.1 3.3 3.1 8.7 0 12',
    pen: 2.2,
  },
  colors.brown,
);

const torch = 'M8 10.5h8l-2 4v7a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1v-7z';
/**
 * The first entry is the middle beam and the second holds both side beams, so `rays[1]` draws two
 * beams and the joined list three.
 */
const rays = ['M12 7V3', 'M7 7.5 4.5 4M17 7.5 19.5 4'];
const light = (beams: string) => ({ fill: torch, line: beams, pen: 2.2 });
export const QuickMenuFlashLightOn = symbol(light(rays.join('')), colors.brown);
export const QuickMenuFlashLight2On = symbol(light(rays[1]));
export const QuickMenuFlashLight2Off = symbol(light(rays[1]), colors.brown);
export const QuickMenuFlashLight3On = symbol(light(rays.join('')));
export const QuickMenuFlashLight3Off = symbol(light(rays.join('')), colors.brown);

/**
 * Every bar starts with its own `M`, so the list can be cut anywhere and each part is still a
 * valid path.
 */
const bars = ['M3 15v1', 'M7.5 12v4', 'M12 9v7', 'M16.5 6v10', 'M21 3v13'];
/**
 * Splits the bars in two: `gsm(2)` draws the first two in full and the other three pale. At 0 or 5
 * one part is empty, and `Drawn` skips it. `level` is a whole number from 0 to 5; a negative one
 * would make `slice` count from the end.
 */
const gsm = (level: number) =>
  symbol(
    {
      line: bars.slice(0, level).join(''),
      faint: bars.slice(level).join(''),
      pen: 3,
      box: [24, 18],
    },
    colors.brown,
  );
/**
 * Made here and not during a render, because each call returns a new component type, which React
 * would mount afresh.
 */
export const Gsm0 = gsm(0);
export const Gsm1 = gsm(1);
export const Gsm2 = gsm(2);
export const Gsm3 = gsm(3);
export const Gsm4 = gsm(4);
export const Gsm5 = gsm(5);

export const BatteryCharging = symbol({ fill: 'M14 1 4.5 13.5h6L9.5 23 19.5 10h-6.3z' });
