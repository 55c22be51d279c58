/*
 * Gives each rhythm as a small chart in two colours, black and white. `beats` turns heights into
 * strokes, while one rhythm has a path of its own. Both colours share one entry of `patterns`, so
 * a change to it shows in both.
 */
import { colors } from '../../colors';
import { symbol } from '../symbol';

/** One stroke for each beat, as high as the beat is strong. */
const beats = (...heights: number[]) => {
  // Spreads the strokes from x 2 to 22, so five stand 5 apart. It takes at least two heights; a
  // single one would divide by zero and give `NaN` as its place.
  const gap = 20 / (heights.length - 1);
  // Centred on y 12, so a height of 19 runs from 2.5 to 21.5. A beat of 0 gets a length of 0.01,
  // which the round pen shows as a dot.
  const stroke = (height: number, at: number) =>
    `M${2 + at * gap} ${12 - height / 2}v${height || 0.01}`;
  return { line: heights.map(stroke).join(''), pen: 2.4 };
};

const patterns = {
  accent: beats(5, 5, 19, 5, 5),
  heartBeat: { line: 'M1.5 12.5h4.5l2.5-7 4 13.5 3-9.5 1.5 3h5.5', pen: 2.4 },
  alert: beats(19, 19, 19),
  rapid: beats(9, 9, 9, 9, 9, 9),
  stacatto: beats(12, 0, 12, 0, 12),
  quick: beats(15, 10, 5, 0),
};

export const VibrationAccent = symbol(patterns.accent, colors.black);
export const VibrationAccentWhite = symbol(patterns.accent);
export const VibrationHeartBeat = symbol(patterns.heartBeat, colors.black);
export const VibrationHeartBeatWhite = symbol(patterns.heartBeat);
export const VibrationAlert = symbol(patterns.alert, colors.black);
export const VibrationAlertWhite = symbol(patterns.alert);
export const VibrationRapid = symbol(patterns.rapid, colors.black);
export const VibrationRapidWhite = symbol(patterns.rapid);
export const VibrationStacatto = symbol(patterns.stacatto, colors.black);
export const VibrationStacattoWhite = symbol(patterns.stacatto);
export const VibrationQuick = symbol(patterns.quick, colors.black);
export const VibrationQuickWhite = symbol(patterns.quick);
