import { useEffect, useRef } from 'react';
import { Platform, View } from 'react-native';
import { type MapMarker, Marker as NativeMarker } from 'react-native-maps';
import type { MarkerProps } from './map.types';
import { onRedraw } from './redraws';
import { useGlide } from './useGlide';

const middle = { x: 0.5, y: 0.5 };

/** Milliseconds from one picture of a changing view to the next. */
const FRAME_MS = 100;

/**
 * Milliseconds after which a new marker is surely on the map. Google's maps end the app when a
 * marker is told to glide before that.
 */
const SETTLING_MS = 5000;

export const Marker = ({
  coordinate,
  glide,
  isSteady,
  anchor = middle,
  tracksViewChanges = false,
  zIndex,
  children,
  ...rest
}: MarkerProps) => {
  const marker = useRef<MapMarker>(null);
  const madeAt = useRef(0);

  // Google's maps read a marker's order only when they make it, so another order needs another
  // marker.
  const key = Platform.OS === 'android' ? zIndex : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another marker
  useEffect(() => {
    madeAt.current = performance.now();
  }, [key]);

  const { start, place } = useGlide(
    coordinate,
    { glide, isSteady },
    {
      put: next => marker.current?.setCoordinates(next),
      send: (next, duration) => {
        const isSettled = performance.now() - madeAt.current > SETTLING_MS;
        if (Platform.OS !== 'android' || !isSettled) return false;
        marker.current?.animateMarkerToCoordinate(next, duration);
        return true;
      },
    },
  );
  const isGliding = glide !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the new marker begins at the old one's start
  useEffect(() => {
    if (isGliding) marker.current?.setCoordinates(place.current);
  }, [key, isGliding, place]);

  // Google's maps show a picture of the view. By themselves they renew it for the first few frames
  // only, but photos load later. What stays in its place is renewed no more once it is whole: there may
  // be hundreds of tags.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new marker has no picture yet
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const redraw = () => marker.current?.redraw();
    redraw();
    const timer = tracksViewChanges ? setInterval(redraw, FRAME_MS) : undefined;
    const forget = isGliding ? onRedraw(redraw) : undefined;
    return () => {
      clearInterval(timer);
      forget?.();
    };
  }, [tracksViewChanges, isGliding, key]);

  return (
    <NativeMarker
      key={key}
      ref={marker}
      zIndex={zIndex}
      coordinate={isGliding ? start : coordinate}
      anchor={anchor}
      tracksViewChanges={false}
      {...rest}
    >
      {/* A marker is as large as the first view in it. */}
      <View collapsable={false}>{children}</View>
    </NativeMarker>
  );
};
