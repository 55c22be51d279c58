const redraws = new Set<() => void>();

/** Called by each marker that can be redrawn; returns what forgets it. */
export const onRedraw = (redraw: () => void) => {
  redraws.add(redraw);
  return () => {
    redraws.delete(redraw);
  };
};

/** Takes the pictures of all markers again: Android now and then loses them. */
export const redrawMarkers = () => {
  for (const redraw of redraws) redraw();
};
