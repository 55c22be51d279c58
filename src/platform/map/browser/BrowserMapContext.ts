import { createContext, useContext } from 'react';
import type { BrowserMap } from './browserMap';

export const BrowserMapContext = createContext<BrowserMap | null>(null);

/** The map that the calling component is drawn in. */
export const useBrowserMap = () => {
  const map = useContext(BrowserMapContext);
  if (!map) throw new Error('Markers and shapes belong inside a MapView.');
  return map;
};
