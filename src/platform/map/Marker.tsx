import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import {
  AnimatedRegion,
  type MapMarker,
  MarkerAnimated,
  Marker as NativeMarker,
} from 'react-native-maps';
import type { MarkerProps } from './map.types';
import { onRedraw } from './redraws';

const middle = { x: 0.5, y: 0.5 };
const noDeltas = { latitudeDelta: 0, longitudeDelta: 0 };

/**
 * Moves the marker from outside, so that a glide draws nothing: by the map itself on Android, by an
 * animation on iPhones. The native marker keeps the region that it was born with.
 */
const GlidingMarker = ({ coordinate, glide, ...rest }: MarkerProps) => {
  const { latitude, longitude } = coordinate;
  const [region] = useState(() => new AnimatedRegion({ latitude, longitude, ...noDeltas }));
  const marker = useRef<MapMarker>(null);
  useEffect(() => onRedraw(() => marker.current?.redraw()), []);
  useEffect(() => {
    const target = { latitude, longitude };
    if (Platform.OS === 'ios') {
      const timing = { duration: glide, useNativeDriver: false, toValue: 0 };
      const animation = region.timing({ ...target, ...noDeltas, ...timing });
      animation.start();
      return () => animation.stop();
    }
    const timer = setTimeout(() => marker.current?.animateMarkerToCoordinate(target, glide));
    return () => clearTimeout(timer);
  }, [region, latitude, longitude, glide]);
  return <MarkerAnimated ref={marker} coordinate={region as never} {...rest} />;
};

export const Marker = ({ anchor = middle, ...rest }: MarkerProps) =>
  rest.glide === undefined ? (
    <NativeMarker anchor={anchor} {...rest} />
  ) : (
    <GlidingMarker anchor={anchor} {...rest} />
  );
