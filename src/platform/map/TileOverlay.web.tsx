import { useEffect, useId } from 'react';
import { useBrowserMap } from './browser/BrowserMapContext';
import type { TileOverlayProps } from './map.types';

export const TileOverlay = (props: TileOverlayProps) => {
  const { urlTemplate, tileSize, minimumZ, maximumNativeZ, opacity, token, userId } = props;
  const map = useBrowserMap();
  const id = useId();
  useEffect(
    () =>
      map.showTiles(id, {
        urlTemplate,
        tileSize,
        minimumZ,
        maximumNativeZ,
        opacity,
        token,
        userId,
      }),
    [map, id, urlTemplate, tileSize, minimumZ, maximumNativeZ, opacity, token, userId],
  );
  return null;
};
