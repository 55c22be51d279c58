/*
 * Renders nothing itself: effects lay the tiles on the surrounding map and take them off at
 * unmount.
 */
import { useEffect, useId } from 'react';
import { useBrowserMap } from './browser/BrowserMapContext';
import type { TileOverlayProps } from './map.types';

export const TileOverlay = ({ isPaused: _isPaused, ...props }: TileOverlayProps) => {
  const map = useBrowserMap();
  const id = useId();
  // As text, equal props in a new object don't run the effect again.
  const look = JSON.stringify(props);
  useEffect(() => map.showTiles(id, JSON.parse(look)), [map, id, look]);
  useEffect(() => () => map.hideTiles(id), [map, id]);
  return null;
};
