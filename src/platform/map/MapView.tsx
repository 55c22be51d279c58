import { useImperativeHandle, useRef } from 'react';
import { Dimensions, Platform } from 'react-native';
import NativeMapView, { PROVIDER_GOOGLE } from 'react-native-maps';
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

/** What moves the camera goes through `go`, which may have to do it once more. */
const handleOf = (map: NativeMapView, go: (move: () => void) => void): MapViewHandle => ({
  animateCamera: (camera, options) => go(() => map.animateCamera(camera, options)),
  animateToRegion: (region, duration) => go(() => map.animateToRegion(region, duration)),
  fitToCoordinates: (points, { edgePadding, animated } = {}) =>
    go(() => map.fitToCoordinates(points, { edgePadding: withinWindow(edgePadding), animated })),
  getMapBoundaries: () => map.getMapBoundaries(),
  getCamera: () => map.getCamera(),
});

/** Milliseconds in which a map is made anew, and in which it then gets its size. */
const [RENEWAL, LAYOUT] = [3000, 300];

/**
 * While another screen covers it, Android takes Google's map apart. It is made anew when it shows again,
 * where it was left: whatever has led the user back to it ("show on the map") has moved the old one.
 */
const useMoves = () => {
  const last = useRef({ at: Number.NEGATIVE_INFINITY, move: () => {} });
  const go = (move: () => void) => {
    last.current = { at: performance.now(), move };
    move();
  };
  const repeat = () => {
    if (performance.now() - last.current.at > RENEWAL) return;
    setTimeout(() => last.current.move(), LAYOUT);
  };
  return { go, repeat };
};

export const MapView = ({ ref, onMapReady, onRegionChangeComplete, ...rest }: MapViewProps) => {
  const map = useRef<NativeMapView>(null);
  const { go, repeat } = useMoves();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `go` holds nothing but a ref
  useImperativeHandle(ref, () => handleOf(map.current as NativeMapView, go), []);
  const ready = () => {
    repeat();
    onMapReady?.();
  };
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
      onMapReady={ready}
      onRegionChangeComplete={report}
      {...rest}
    />
  );
};
