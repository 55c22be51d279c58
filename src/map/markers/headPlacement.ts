import { LABEL_HEIGHT, LABEL_OFFSET } from './constants';

/**
 * Puts the middle of a head on its place, whether or not a label stands above it. `reach` is how far
 * (points) the marker's view goes from there to its lower edge.
 */
export const headPlacement = (reach: number, showLabel: boolean) => {
  const label = showLabel ? LABEL_HEIGHT : 0;
  return {
    anchor: { x: 0.5, y: (label + reach) / (label + 2 * reach) },
    centerOffset: { x: 0, y: showLabel ? LABEL_OFFSET : 0 },
  };
};
