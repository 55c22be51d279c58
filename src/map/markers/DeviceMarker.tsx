import { memo } from 'react';
import type { ViewStyle } from 'react-native';
import { isVehicle } from '../../devices/models';
import type { LocatedDevice } from '../../devices/records';
import { Marker, useMarkerPicture } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import { interpolateAnimationTime } from '../../resources/utils/numbers';
import { useAppSelector } from '../../store/hooks';
import { SPEED_COEFFICIENT } from '../constants';
import { ageOf } from './age';
import { type Grouped, placeOn } from './clusters';
import { useBearing } from './course';
import { BORDER, CIRCLE, DeviceHead } from './DeviceHead';
import { Direction } from './headMotion';
import { headPlacement } from './headParts';
import type { HeadMarkerProps } from './records';
import { MARKER_ORDER } from './records';
import { useBarking } from './useBarking';

type MarkerProps = HeadMarkerProps & {
  /** The direction that is up on the map: degrees clockwise from north. */
  heading: number;
  isBarking: boolean;
};

/** Points between circle and label. A larger triangle would run into the label. */
const ROOM_UNDER_LABEL = 14;

/** The place of a head's circle in its marker, for the triangle to turn around. */
const circlePlace = (size: number): ViewStyle => {
  const diameter = size * CIRCLE;
  return {
    top: 'auto',
    right: 'auto',
    bottom: size * BORDER,
    left: '50%',
    marginLeft: -diameter / 2,
    width: diameter,
    height: diameter,
  };
};

/** Memoised by hand: when one dog moves, the list creates new elements for all of them. */
const DeviceMarker = memo((props: MarkerProps) => {
  const { device, heading, size, showLabel, mapType, now, isBarking, onPress } = props;
  const { latitude, longitude } = props;
  const { position } = device;
  const kind = isVehicle(device) ? 'vehicle' : 'dog';
  const bearing = useBearing(position, position.id);
  const course = bearing === undefined ? undefined : (bearing - heading + 360) % 360;
  const look = [size, showLabel, mapType, course, device.photo, device.data?.icon].join();
  const { onLoad, ...picture } = useMarkerPicture(look, isBarking);
  // A changed order makes Apple's map put all markers on anew: they would blink.
  const isRaised = isBarking && platformName() !== 'ios';
  return (
    <Marker
      coordinate={{ latitude, longitude }}
      glide={interpolateAnimationTime((position.speed ?? 0) * SPEED_COEFFICIENT)}
      zIndex={MARKER_ORDER[isRaised ? 'barking' : kind]}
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
        {...{ size, mapType, isBarking, showLabel, onLoad }}
      />
      {course !== undefined && (
        <Direction
          course={course}
          size={Math.min(size / 4, ROOM_UNDER_LABEL)}
          place={circlePlace(size)}
        />
      )}
    </Marker>
  );
});

type Props = {
  devices: LocatedDevice[];
  heading: number;
  offsets: Grouped['offsets'];
  now?: number;
  onPress: (device: LocatedDevice) => void;
};

/** The markers of all dogs and vehicles. */
export const DeviceHeads = ({ devices, offsets, heading, now, onPress }: Props) => {
  const { markersSize, markerLabel } = useAppSelector(state => state.settingsReducer);
  const mapType = useAppSelector(state => state.mapReducer.mapType);
  const barking = useBarking();
  // Markers without a label don't get the time, so that its passing doesn't redraw them.
  const labelled = (showLabel: boolean) => ({ showLabel, now: showLabel ? now : undefined });
  const kinds = {
    dog: { size: markersSize.device, ...labelled(markerLabel.dog) },
    vehicle: { size: markersSize.vehicle, ...labelled(markerLabel.vehicle) },
  };
  return devices.map(device => (
    <DeviceMarker
      key={device.id}
      isBarking={barking.has(device.id)}
      {...kinds[isVehicle(device) ? 'vehicle' : 'dog']}
      {...placeOn(offsets, device)}
      {...{ device, heading, mapType, onPress }}
    />
  ));
};
