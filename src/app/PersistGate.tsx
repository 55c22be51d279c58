import { type PropsWithChildren, useEffect, useState } from 'react';
import { persistor } from './store';

/** Nothing below renders until the stored state is back. */
export const PersistGate = ({ children }: PropsWithChildren) => {
  const [isRestored, setRestored] = useState(false);
  useEffect(() => {
    persistor.restored.then(() => setRestored(true));
  }, []);
  return isRestored ? children : null;
};
