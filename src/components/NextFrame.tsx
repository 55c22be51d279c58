import { type PropsWithChildren, useEffect, useState } from 'react';

/** Draws its content one frame later than the rest: on the map, the dogs come first. */
export const NextFrame = ({ children }: PropsWithChildren) => {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setDue(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isDue ? children : null;
};
