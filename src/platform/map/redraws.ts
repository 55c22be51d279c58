const redraws = new Set<() => void>();

/** Registers a marker that can be redrawn; returns what ends the registration. */
export const onRedraw = (redraw: () => void) => {
  redraws.add(redraw);
  return () => {
    redraws.delete(redraw);
  };
};

/**
 * Renews the pictures of markers that move, which Android sometimes loses. Can go when Android
 * keeps them.
 */
export const redrawMarkers = () => {
  for (const redraw of redraws) redraw();
};
