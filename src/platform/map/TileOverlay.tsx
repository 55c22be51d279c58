import { useEffect, useState } from 'react';
import { WMSTile } from 'react-native-maps';
import type { TileOverlayProps } from './map.types';
import { tileAddress } from './tileAddress';

/**
 * Apple's maps put new tiles over the lines that are drawn already, and under them at the next
 * change of a property. Can go when react-native-maps puts them under the lines at once.
 */
const useOpacity = (opacity: number) => {
  const [isLaid, setLaid] = useState(false);
  useEffect(() => setLaid(true), []);
  return isLaid ? opacity : 0;
};

type TilesProps = Omit<TileOverlayProps, 'token' | 'userId' | 'isPaused' | 'spare'>;

const Tiles = ({ opacity = 1, ...rest }: TilesProps) => (
  <WMSTile {...rest} opacity={useOpacity(opacity)} />
);

/**
 * Where a tile is missing, phones enlarge one of a lower zoom, and that would cover the other folder's
 * sharp one. So what the first folder has of the zooms that both have lies on top once more.
 */
const layersOf = ({ spare, zIndex = 0, ...tiles }: Omit<TileOverlayProps, 'isPaused'>) =>
  spare
    ? [
        { ...tiles, zIndex: zIndex - 0.2 },
        { ...tiles, zIndex: zIndex - 0.1, tileCachePath: spare.path },
        { ...tiles, zIndex, minimumZ: spare.from },
      ]
    : [{ ...tiles, zIndex }];

export const TileOverlay = (props: TileOverlayProps) => {
  const { token: _token, userId: _userId, isPaused, ...rest } = props;
  const urlTemplate = tileAddress(props);
  // Without the service's address, which a build may lack, Google's maps would end the app.
  if (isPaused || !urlTemplate.startsWith('http')) return null;
  // Google's maps read the settings only when the overlay is made, so other settings need another
  // overlay.
  return layersOf({ ...rest, urlTemplate }).map(layer => (
    <Tiles key={JSON.stringify(layer)} {...layer} />
  ));
};
