/*
 * Draws the fellow hunters as markers that can be pressed. The list reads the shared settings once
 * and gives each marker its own place, found from the group offsets; the marker then glides there
 * at a pace taken from the hunter's speed. Redrawing stays cheap only as long as unchanged hunters
 * keep the same device object and the owner passes the same press handler.
 */
import { memo } from 'react';
import type { LocatedDevice } from '../../devices/records';
import { Marker, useMarkerPicture } from '../../platform/map';
import { interpolateAnimationTime } from '../../resources/utils/numbers';
import { useAppSelector } from '../../store/hooks';
import { SPEED_COEFFICIENT } from '../constants';
import { ageOf } from './age';
import { type Grouped, placeOn } from './clusters';
import { HunterHead, SQUARE } from './HunterHead';
import { headPlacement } from './headParts';
import type { HeadMarkerProps } from './records';
import { MARKER_ORDER } from './records';

type MarkerProps = HeadMarkerProps & { isConnected: boolean };

/** Memoised by hand: when one hunter moves, the list creates new elements for all of them. */
const HunterMarker = memo((props: MarkerProps) => {
  const { device, size, showLabel, mapType, now, isConnected, onPress } = props;
  // Two numbers instead of one object, because memo compares props by identity: a new object with
  // equal numbers would redraw the marker. They come from placeOn, so they are used here rather
  // than those in the position.
  const { latitude, longitude } = props;
  const { position } = device;
  // Joined to a string, which compares by value; an array would be different on every draw.
  const look = [size, showLabel, mapType, isConnected, device.photo, device.icon].join();
  const { onLoad, ...picture } = useMarkerPicture(look);
  return (
    <Marker
      coordinate={{ latitude, longitude }}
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

type Props = {
  hunters: LocatedDevice[];
  offsets: Grouped['offsets'];
  now?: number;
  onPress: (hunter: LocatedDevice) => void;
};

/** The markers of all fellow hunters. */
export const HunterHeads = ({ hunters, offsets, now, onPress }: Props) => {
  // Four narrow selectors, so that a change elsewhere in the settings doesn't redraw the list.
  const size = useAppSelector(state => state.settingsReducer.markersSize.hunter);
  const showLabel = useAppSelector(state => state.settingsReducer.markerLabel.hunter);
  // Makes a plain boolean of a missing value, for the string above as well as for the head.
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection) === true;
  const mapType = useAppSelector(state => state.mapReducer.mapType);
  return hunters.map(hunter => (
    <HunterMarker
      key={hunter.id}
      device={hunter}
      {...placeOn(offsets, hunter)}
      now={showLabel ? now : undefined}
      {...{ size, showLabel, isConnected, mapType, onPress }}
    />
  ));
};
