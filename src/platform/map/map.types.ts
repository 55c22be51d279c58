import type { ReactNode, Ref } from 'react';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

export type LatLng = { latitude: number; longitude: number };

export type Region = LatLng & { latitudeDelta: number; longitudeDelta: number };

export type Camera = {
  center: LatLng;
  /** As Google counts it: 0 shows the world in 256 points. Apple's maps go by the altitude. */
  zoom?: number;
  /** Degrees clockwise from north: what is up on the screen. */
  heading: number;
  /** Metres; Apple's maps only. */
  altitude?: number;
};

/** Points on the screen. */
export type EdgePadding = { top: number; right: number; bottom: number; left: number };

export type FitOptions = { edgePadding?: Partial<EdgePadding>; animated?: boolean };

/** What moves the camera; the mounted map gives it to its `ref`. Durations in milliseconds. */
export type MapViewHandle = {
  /** What is left out stays as it is. */
  animateCamera: (camera: Partial<Camera>, options?: { duration?: number }) => void;
  animateToRegion: (region: Region, duration?: number) => void;
  fitToCoordinates: (points: LatLng[], options?: FitOptions) => void;
  getMapBoundaries: () => Promise<{ northEast: LatLng; southWest: LatLng }>;
  getCamera: () => Promise<Camera>;
};

/** A press on a marker reaches the map too, unless it is stopped. */
type MapPressEvent = {
  nativeEvent: { coordinate: LatLng };
  stopPropagation: () => void;
};

export type RegionChangeDetails = {
  /** Whether the user moves the map, not the app; Apple's maps don't tell. */
  isGesture?: boolean;
  /** The camera's heading, which phones tell once the map has come to rest. */
  heading?: number;
};

type OnRegionChange = (region: Region, details: RegionChangeDetails) => void;

/** The ground that the map itself draws. */
export type BaseMapType = 'standard' | 'satellite' | 'terrain' | 'hybrid';

export type MapViewProps = {
  ref?: Ref<MapViewHandle>;
  /** Where the camera starts. */
  initialRegion?: Region;
  mapType?: BaseMapType;
  minZoomLevel?: number;
  maxZoomLevel?: number;
  rotateEnabled?: boolean;
  scrollEnabled?: boolean;
  /** A double press zooms in. Google's maps on Android always do. */
  zoomTapEnabled?: boolean;
  /** Keeps the marks of the phone's map service off the edges. */
  mapPadding?: EdgePadding;
  /** Centres a marker that is pressed. */
  moveOnMarkerPress?: boolean;
  onMapReady?: () => void;
  onPress?: (event: MapPressEvent) => void;
  /** Called while the map moves, up to once a frame. */
  onRegionChange?: OnRegionChange;
  /** Called when the map has come to rest, the first time right after its start. */
  onRegionChangeComplete?: OnRegionChange;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type Offset = { x: number; y: number };

export type MarkerProps = {
  coordinate: LatLng;
  /** Milliseconds in which the marker glides to a new coordinate; without it, it jumps there. */
  glide?: number;
  /** The marker keeps its speed to the end of its way, as the next coordinate comes just then. */
  isSteady?: boolean;
  /** Which spot of the view stands on the coordinate, in fractions of its size. */
  anchor?: Offset;
  /** As `anchor`, for Apple's maps: points by which the view's centre is moved. */
  centerOffset?: Offset;
  zIndex?: number;
  opacity?: number;
  /** From `useMarkerPicture`. */
  tracksViewChanges?: boolean;
  onPress?: (event: MapPressEvent) => void;
  /** Whom or what the marker stands for. */
  accessibilityLabel?: string;
  children?: ReactNode;
};

/** A photo among a marker's children; covers its place. */
export type MarkerPhotoProps = {
  source: { uri: string };
  onLoad?: () => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
};

export type PolylineProps = {
  coordinates: LatLng[];
  strokeColor: string;
  strokeWidth: number;
  /** One colour for each point; Apple's maps only. */
  strokeColors?: string[];
  zIndex?: number;
};

type AreaStyle = {
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
  zIndex?: number;
};

export type PolygonProps = AreaStyle & {
  coordinates: LatLng[];
  /** Lengths in points: drawn, left out, drawn … */
  lineDashPattern?: number[];
};

/** `radius` in metres. */
export type CircleProps = AreaStyle & { center: LatLng; radius: number };

/** Pictures from a map service over the base map. */
export type TileOverlayProps = {
  /** With {minX}, {minY}, {maxX}, {maxY} in metres (EPSG:3857), {width} and {height} in pixels. */
  urlTemplate: string;
  tileSize?: number;
  minimumZ?: number;
  /** The last zoom for which there are tiles. Beyond it they are enlarged. */
  maximumNativeZ?: number;
  opacity?: number;
  zIndex?: number;
  /** Keeps the tiles in this folder. */
  tileCachePath?: string;
  /** Takes tiles from that folder only. */
  offlineMode?: boolean;
  /** In offline mode: another folder, for what the first one lacks, and the zoom from which it has tiles. */
  spare?: { path: string; from: number };
  /** The map service's token, added to each request. */
  token?: string;
  userId?: number;
  /**
   * Asks for no tiles: nobody looks, or the map is about to change once more. Phones can only take the
   * overlay away for that; a browser by itself calls off what it no longer needs.
   */
  isPaused?: boolean;
};
