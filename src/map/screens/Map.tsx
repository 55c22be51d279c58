/*
 * Draws the map screen: a map view with its layers, crosshair and new tag's shape in a container
 * that rises with the open panel, and the controls in front. One camera, made once, serves the
 * hook for the user's own position, the handle that other code reaches through `MapManager`, and
 * the overlays. The store flows in through `viewSettings`, while presses and finished region
 * changes flow back as dispatched steps. `CameraControl` has to wait until the map reports that it
 * is ready.
 */
import { type PropsWithChildren, type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { shallowEqual, useStore } from 'react-redux';
import { NewTagShape } from '../../annotations/tags/NewTagShape';
import { AreaViewIOSDisabled } from '../../components/CustomSafeAreaView';
import { NextFrame } from '../../components/NextFrame';
import { Only } from '../../components/Only';
import { MapView, type MapViewHandle } from '../../platform/map';
import { colors } from '../../resources/colors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { CameraControl } from '../camera/CameraControl';
import { createMapCamera, type MapCamera } from '../camera/createMapCamera';
import { firstRegion, keepRegion } from '../camera/view';
import { watchView } from '../camera/watchView';
import { mapLift } from '../MapSheet';
import { keepIn, MapManager, PermissionsModalManager } from '../managers';
import { Crosshair } from '../measuring/DistanceMarkers';
import { moveMiddle } from '../measuring/middle';
import { baseOf } from '../nationalMaps/overlay';
import { reportTiles } from '../nationalMaps/sweden';
import { isDrawing, isFree, isInThePast, isPlacingTag } from '../occupation';
import { LocationPermissionsModal } from '../position/LocationPermissionsModal';
import { useOwnPosition } from '../position/useOwnPosition';
import { pressMap } from '../presses';
import { useMapStart } from '../start/useMapStart';
import { MapLayers } from './MapLayers';
import { MapOverlays } from './MapOverlays';

/**
 * This builds a new object on each call, so it is read with `shallowEqual`. Keep every value a
 * primitive or a stable reference such as `moveMiddle`; an object made here would render the
 * screen after each change in the store.
 */
const viewSettings = (state: RootState) => {
  const { mapReducer, settingsReducer } = state;
  return {
    mapType: baseOf(mapReducer.mapType),
    rotateEnabled: mapReducer.rotateEnabled,
    // A map that turns with the phone stays around the user, unless another place has to be
    // reached.
    scrollEnabled: !settingsReducer.showCompassHeading || !isFree(state),
    // A press on a marker doesn't move the map while a corner or a tag is placed, which would land
    // elsewhere.
    moveOnMarkerPress: !isDrawing(state) && !isPlacingTag(state),
    zoomTapEnabled: !isDrawing(state),
    onRegionChange: settingsReducer.measureDistance && !isInThePast(state) ? moveMiddle : undefined,
  };
};

/** How close the map goes to a single marker: it then shows about 0.001 degrees across. */
const CLOSE_UP = { zoom: 19, altitude: 185 };

/**
 * `fitToCoordinates` looks up `map.current` when it is called, not when the handle is made, and
 * does nothing while no map view is attached.
 */
const reachMap = (map: RefObject<MapViewHandle | null>, camera: MapCamera) => {
  MapManager.ref = {
    scaleToMarker: center => camera.move({ center, ...CLOSE_UP }, 300),
    fitToCoordinates: (points, options) => map.current?.fitToCoordinates(points, options),
    resetHiddenCluster: () => undefined,
    findMiddle: camera.findMiddle,
    watchView: () => watchView(camera, false),
  };
};

/**
 * Lifts the map by half the height of the open panel, so that its middle stays in the middle of
 * what is free.
 */
const Lifted = ({ children }: PropsWithChildren) => {
  // The lift is read inside the animated style, so the map follows the panel without a React
  // render. A lift of 100 gives a `translateY` of -100, which is upwards.
  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: -mapLift.get() }] }));
  return <Animated.View style={[styles.fill, lifted]}>{children}</Animated.View>;
};

/**
 * Made once for the module, so that `innerRef` is the same prop in every render.
 */
const keepPermissions = keepIn(PermissionsModalManager);

/**
 * In step 1 the tag's shape lies over the map view; in step 2 `isPlaced` in the layers draws a
 * marker inside the map instead.
 */
const isAiming = (state: RootState) =>
  isPlacingTag(state) && state.tagReducer.tagCreationStep === 1;

/**
 * One object for all renders, so that the map view doesn't receive a changed prop each time.
 */
const padding = { top: 0, right: 10, bottom: 0, left: 10 };

const MapScreen = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const settings = useAppSelector(viewSettings, shallowEqual);
  // Reads the store once, without a subscription: later changes of the region don't come back to
  // the map as a new `initialRegion`.
  const [initialRegion] = useState(() => firstRegion(store.getState()));
  const [isReady, setIsReady] = useState(false);
  const map = useRef<MapViewHandle>(null);
  // Kept as state because React may drop a memoised value, and a second camera would leave the
  // users of the first one behind.
  const [camera] = useState(() => createMapCamera(map));
  // `request` and `centreOn` go to the start of the map; the remaining controls travel to the
  // overlays as `position`.
  const { request, centreOn, ...position } = useOwnPosition(camera);
  useMapStart({ isReady, requestPosition: request, centreOn });
  useEffect(() => reachMap(map, camera), [camera]);
  // The effect does nothing on mount and returns a cleanup, so the tiles are reported when the
  // screen goes away.
  useEffect(
    () => () => {
      dispatch(reportTiles());
    },
    [dispatch],
  );

  // `settings` is spread after the fixed props, so a key of the same name in `viewSettings` would
  // win. The crosshair must stay within `Lifted`, or it would no longer mark the middle of the
  // lifted map.
  return (
    <AreaViewIOSDisabled styles={styles.screen}>
      <Lifted>
        <MapView
          ref={map}
          style={styles.fill}
          initialRegion={initialRegion}
          minZoomLevel={1}
          maxZoomLevel={23}
          mapPadding={padding}
          onMapReady={() => setIsReady(true)}
          onPress={({ nativeEvent }) => dispatch(pressMap(nativeEvent.coordinate))}
          onRegionChangeComplete={(region, { heading }) => dispatch(keepRegion(region, heading))}
          {...settings}
        >
          <MapLayers map={map} />
        </MapView>
        <Crosshair />
        <Only when={isAiming}>
          <NewTagShape />
        </Only>
      </Lifted>
      {isReady && <CameraControl camera={camera} />}
      {/* Android may refuse the phone's place within this very frame. */}
      <LocationPermissionsModal innerRef={keepPermissions} />
      <NextFrame>
        <MapOverlays camera={camera} position={position} />
      </NextFrame>
    </AreaViewIOSDisabled>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  fill: { flex: 1 },
});

export default MapScreen;
