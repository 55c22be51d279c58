import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual, useStore } from 'react-redux';
import { AreaViewIOSDisabled } from '../../components/AreaViewIOSDisabled';
import type { MapViewHandle } from '../../platform/map';
import { colors } from '../../resources/colors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { FallBack } from '../../tracking/FallBack';
import { StepsCounter } from '../../tracking/StepsCounter';
import { CameraControl } from '../camera/CameraControl';
import { createMapCamera } from '../camera/createMapCamera';
import { DogsTrails, HuntersTrails, UserTrails } from '../layers';
import { ClusteredMapView, MarkerRedraws } from '../markers';
import { keepRegion, pressMap } from '../screen/gestures';
import { firstRegion, mapViewSettings } from '../screen/mapViewSettings';
import { useMapStart } from '../screen/useMapStart';
import { useOwnPosition } from '../screen/useOwnPosition';

const padding = { top: 0, right: 10, bottom: 0, left: 10 };

const MapScreen = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const settings = useAppSelector(mapViewSettings, shallowEqual);
  const [initialRegion] = useState(() => firstRegion(store.getState()));
  const [isReady, setIsReady] = useState(false);
  const map = useRef<MapViewHandle>(null);
  const [camera] = useState(() => createMapCamera(map));
  const { request, centreOn } = useOwnPosition(camera);
  useMapStart({ isReady, requestPosition: request, centreOn });

  return (
    <AreaViewIOSDisabled styles={styles.screen}>
      <ClusteredMapView
        ref={map}
        style={styles.fill}
        initialRegion={initialRegion}
        minZoomLevel={1}
        maxZoomLevel={23}
        mapPadding={padding}
        onMapReady={() => setIsReady(true)}
        onPress={({ nativeEvent }) => dispatch(pressMap(nativeEvent.coordinate))}
        onRegionChangeComplete={region => dispatch(keepRegion(region))}
        {...settings}
      >
        <UserTrails />
        <DogsTrails />
        <HuntersTrails />
      </ClusteredMapView>
      {isReady && <CameraControl camera={camera} />}
      <MarkerRedraws />
      <FallBack />
      <StepsCounter />
    </AreaViewIOSDisabled>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  fill: { flex: 1 },
});

export default MapScreen;
