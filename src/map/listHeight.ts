type Rows = {
  count: number;
  height: number;
  /** The free space between the rows, and above the first. */
  gap: number;
};

/**
 * The height of a list that may take up to `highest` points; all sizes are in points. A list
 * without room for all its rows ends in the middle of a row: after a whole row nobody would look
 * for more.
 */
export const listHeight = (highest: number, { count, height, gap }: Rows) => {
  'worklet';
  const step = height + gap;
  const fitting = (highest - gap) / step;
  const cut = fitting % 1;
  const isClear = count <= fitting || (cut > 0.2 && cut < 0.65);
  return isClear ? highest : gap + (Math.round(fitting) - 0.5) * step;
};
