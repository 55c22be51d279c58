/*
 * Draws a map in the browser around one map object that lasts as long as the component. A layout
 * effect opens it in the host element, and later effects pass on the ground and the allowed moves
 * whenever those props change. Children go through a portal into the marker layer's own element,
 * with the map as their context.
 */
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { View } from 'react-native';
import { BrowserMapContext } from './browser/BrowserMapContext';
import { createBrowserMap } from './browser/browserMap';
import type { MapViewProps } from './map.types';

const world = { latitude: 0, longitude: 0, latitudeDelta: 120, longitudeDelta: 360 };
const fill = { position: 'absolute', inset: 0 } as const;

export const MapView = ({
  ref,
  initialRegion = world,
  mapType = 'standard',
  minZoomLevel = 1,
  maxZoomLevel = 23,
  rotateEnabled = true,
  scrollEnabled = true,
  zoomTapEnabled = true,
  moveOnMarkerPress = true,
  style,
  children,
  ...listeners
}: MapViewProps) => {
  const host = useRef<HTMLDivElement>(null);
  const [map] = useState(createBrowserMap);
  useImperativeHandle(ref, () => map.handle, [map]);

  const latest = useRef(listeners);
  useEffect(() => {
    latest.current = listeners;
  });
  const start = useEffectEvent(() =>
    map.start(host.current as HTMLDivElement, {
      region: initialRegion,
      minZoom: minZoomLevel,
      maxZoom: maxZoomLevel,
      // A function and not the object, so that whoever asks later gets the callbacks of the latest
      // render.
      listeners: () => latest.current,
    }),
  );
  // Runs at mount only, so later changes of the region or zoom limits don't reopen the map. The
  // function that start returns ends it at unmount.
  useLayoutEffect(() => start(), []);
  useEffect(() => map.showGround(mapType), [map, mapType]);
  useEffect(
    () =>
      map.allowMoves({
        rotate: rotateEnabled,
        scroll: scrollEnabled,
        zoomByTap: zoomTapEnabled,
        centreOnPress: moveOnMarkerPress,
      }),
    [map, rotateEnabled, scrollEnabled, zoomTapEnabled, moveOnMarkerPress],
  );

  return (
    <View style={style}>
      <div ref={host} style={fill} />
      {createPortal(
        <BrowserMapContext value={map}>{children}</BrowserMapContext>,
        map.markers.ground,
      )}
    </View>
  );
};
