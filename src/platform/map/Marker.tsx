import { useEffect, useRef } from 'react';
import { Platform, View } from 'react-native';
import { type MapMarker, Marker as NativeMarker } from 'react-native-maps';
import type { MarkerProps } from './map.types';
import { onRedraw } from './redraws';
import { useGlide } from './useGlide';

const middle = { x: 0.5, y: 0.5 };

/** Milliseconds from one picture of a changing view to the next. */
const FRAME = 100;

export const Marker = ({
  coordinate,
  glide,
  anchor = middle,
  tracksViewChanges = false,
  children,
  ...rest
}: MarkerProps) => {
  const marker = useRef<MapMarker>(null);
  const start = useGlide(coordinate, glide, place => marker.current?.setCoordinates(place));

  // Google's maps show a picture of the view. Left to themselves they follow it for a few frames only,
  // and a photo comes later.
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const redraw = () => marker.current?.redraw();
    redraw();
    const timer = tracksViewChanges ? setInterval(redraw, FRAME) : undefined;
    const forget = onRedraw(redraw);
    return () => {
      clearInterval(timer);
      forget();
    };
  }, [tracksViewChanges]);

  return (
    <NativeMarker
      ref={marker}
      coordinate={glide === undefined ? coordinate : start}
      anchor={anchor}
      tracksViewChanges={false}
      {...rest}
    >
      {/* A marker is as large as the first view in it. */}
      <View collapsable={false}>{children}</View>
    </NativeMarker>
  );
};
