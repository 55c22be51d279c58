import { memo } from 'react';
import { isVehicle } from '../../devices/models';
import { Marker, useMarkerPicture } from '../../platform/map';
import { interpolateAnimationTime } from '../../resources/utils/interpolateAnimationTime';
import { SPEED_COEFFICIENT } from '../constants';
import { ageOf } from './age';
import { MARKER_ORDER } from './constants';
import { BORDER, CIRCLE, DeviceHead } from './DeviceHead';
import { headPlacement } from './headPlacement';
import type { HeadMarkerProps } from './records';
import { useBearing } from './useBearing';

type Props = HeadMarkerProps & {
  /** What is up on the map, in degrees. */
  heading: number;
  isBarking: boolean;
};

/** Memoised by hand: when one dog moves, the lists draw the others' elements anew. */
export const DeviceMarker = memo((props: Props) => {
  const { device, heading, size, showLabel, mapType, now, isBarking, onPress } = props;
  const { position } = device;
  const kind = isVehicle(device) ? 'vehicle' : 'dog';
  const bearing = useBearing(position, position.id);
  const course = bearing === undefined ? undefined : (bearing - heading + 360) % 360;
  const look = [size, showLabel, mapType, course, device.photo, device.data?.icon].join();
  const { onLoad, ...picture } = useMarkerPicture(look, isBarking);
  return (
    <Marker
      coordinate={position}
      glide={interpolateAnimationTime((position.speed ?? 0) * SPEED_COEFFICIENT)}
      zIndex={MARKER_ORDER[isBarking ? 'barking' : kind]}
      accessibilityLabel={device.name}
      onPress={event => {
        event.stopPropagation();
        onPress(device);
      }}
      {...headPlacement(size * (BORDER + CIRCLE / 2), showLabel)}
      {...picture}
    >
      <DeviceHead
        data={device}
        age={showLabel && now ? ageOf(position.fixTime, now) : undefined}
        {...{ size, mapType, course, isBarking, showLabel, onLoad }}
      />
    </Marker>
  );
});
