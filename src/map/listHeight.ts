type Rows = {
  count: number;
  height: number;
  /** Between the rows, and above the first. */
  gap: number;
};

/**
 * The height of a list that may be so high, all in points. One without room for all of its rows ends in
 * the middle of one: after a whole row nobody would look for more.
 */
export const listHeight = (highest: number, { count, height, gap }: Rows) => {
  'worklet';
  const step = height + gap;
  const fitting = (highest - gap) / step;
  const cut = fitting % 1;
  const isClear = count <= fitting || (cut > 0.2 && cut < 0.65);
  return isClear ? highest : gap + (Math.round(fitting) - 0.5) * step;
};
