const redraws = new Set<() => void>();

/** Called by each marker that can be redrawn; returns what forgets it. */
export const onRedraw = (redraw: () => void) => {
  redraws.add(redraw);
  return () => {
    redraws.delete(redraw);
  };
};

/** Renews the pictures of those who move, which Android sometimes loses. Can go when it keeps them. */
export const redrawMarkers = () => {
  for (const redraw of redraws) redraw();
};
