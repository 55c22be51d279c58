import { WMSTile } from 'react-native-maps';
import type { TileOverlayProps } from './map.types';
import { tileAddress } from './tileAddress';

export const TileOverlay = (props: TileOverlayProps) => {
  const { token: _token, userId: _userId, ...rest } = props;
  return <WMSTile {...rest} urlTemplate={tileAddress(props)} />;
};
