import { memo } from 'react';
import { Marker, useMarkerPicture } from '../../platform/map';
import { interpolateAnimationTime } from '../../resources/utils/interpolateAnimationTime';
import { SPEED_COEFFICIENT } from '../constants';
import { ageOf } from './age';
import { MARKER_ORDER } from './constants';
import { HunterHead, SQUARE } from './HunterHead';
import { headPlacement } from './headPlacement';
import type { HeadMarkerProps } from './records';

type Props = HeadMarkerProps & { isConnected: boolean };

/** Memoised by hand, as the markers of devices. */
export const HunterMarker = memo((props: Props) => {
  const { device, size, showLabel, mapType, now, isConnected, onPress } = props;
  const { position } = device;
  const look = [size, showLabel, mapType, isConnected, device.photo, device.icon].join();
  const { onLoad, ...picture } = useMarkerPicture(look);
  return (
    <Marker
      coordinate={position}
      glide={interpolateAnimationTime((position.speed ?? 0) * SPEED_COEFFICIENT)}
      zIndex={MARKER_ORDER.hunter}
      accessibilityLabel={device.name}
      onPress={event => {
        event.stopPropagation();
        onPress(device);
      }}
      {...headPlacement((size * SQUARE) / 2, showLabel)}
      {...picture}
    >
      <HunterHead
        data={device}
        age={showLabel && now ? ageOf(position.fixtime, now) : undefined}
        {...{ size, mapType, isConnected, showLabel, onLoad }}
      />
    </Marker>
  );
});
