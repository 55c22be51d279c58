/** A rectangle with a round hole in its middle, to be filled by the even-odd rule. */
export const outsideDisc = (width: number, height: number, diameter: number) => {
  const radius = diameter / 2;
  const half = `a${radius} ${radius} 0 1 0`;
  const disc = `M${(width - diameter) / 2} ${height / 2}${half} ${diameter} 0${half} ${-diameter} 0z`;
  return `M0 0h${width}v${height}h${-width}z${disc}`;
};
