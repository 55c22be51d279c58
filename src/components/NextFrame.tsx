import { type PropsWithChildren, useEffect, useState } from 'react';

/** Keeps its content back until the rest has been drawn: on the map, the dogs come first. */
export const NextFrame = ({ children }: PropsWithChildren) => {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setDue(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isDue ? children : null;
};
