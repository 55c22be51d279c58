import { useImperativeHandle, useRef } from 'react';
import { Dimensions, Platform } from 'react-native';
import NativeMapView, { PROVIDER_GOOGLE } from 'react-native-maps';
import { useStayInWindow } from '../frame';
import { cornersOf } from './cornersOf';
import type {
  EdgePadding,
  MapViewHandle,
  MapViewProps,
  Region,
  RegionChangeDetails,
} from './map.types';
import { uprightRegion } from './uprightRegion';

/** iPhones show Apple's maps. */
const provider = Platform.OS === 'android' ? PROVIDER_GOOGLE : undefined;

/** The share of the window that may stay free round what the map is to show. */
const MOST = 0.75;

/**
 * Where the padding leaves nothing of the map, as in one half of a divided screen, Google's maps end
 * the app.
 */
const withinWindow = (padding: Partial<EdgePadding> = {}): EdgePadding => {
  const { top = 0, right = 0, bottom = 0, left = 0 } = padding;
  const { width, height } = Dimensions.get('window');
  const across = Math.min(1, (MOST * width) / (left + right || 1));
  const along = Math.min(1, (MOST * height) / (top + bottom || 1));
  return { top: top * along, right: right * across, bottom: bottom * along, left: left * across };
};

const handleOf = (map: NativeMapView): MapViewHandle => ({
  animateCamera: (camera, options) => map.animateCamera(camera, options),
  animateToRegion: (region, duration) => map.animateToRegion(region, duration),
  fitToCoordinates: (points, { edgePadding, animated } = {}) => {
    // Google's maps end the app when there is nothing to fit.
    if (!points.length) return;
    map.fitToCoordinates(cornersOf(points), { edgePadding: withinWindow(edgePadding), animated });
  },
  getMapBoundaries: () => map.getMapBoundaries(),
  getCamera: () => map.getCamera(),
});

export const MapView = ({ ref, onRegionChangeComplete, ...rest }: MapViewProps) => {
  const map = useRef<NativeMapView>(null);
  useImperativeHandle(ref, () => handleOf(map.current as NativeMapView), []);
  // Outside the window react-native-maps loses the markers, and makes another map at each return
  // without an end to the former one. Can go when it bears that.
  useStayInWindow(Platform.OS === 'android');
  const report = async (region: Region, details: RegionChangeDetails) => {
    const camera = await map.current?.getCamera().catch(() => undefined);
    if (!camera) return;
    const { heading } = camera;
    const upright = uprightRegion(region, heading, Dimensions.get('window'));
    onRegionChangeComplete?.(upright, { ...details, heading });
  };
  return (
    <NativeMapView
      ref={map}
      provider={provider}
      googleRenderer="LEGACY"
      showsCompass={false}
      showsScale={false}
      showsUserLocation={false}
      showsMyLocationButton={false}
      toolbarEnabled={false}
      zoomControlEnabled={false}
      userInterfaceStyle="light"
      onRegionChangeComplete={report}
      {...rest}
    />
  );
};
