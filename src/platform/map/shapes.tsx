import { PixelRatio, Platform } from 'react-native';
import { Polygon as NativePolygon, Polyline as NativePolyline } from 'react-native-maps';
import type { LatLng, PolygonProps, PolylineProps } from './map.types';

export { Circle } from 'react-native-maps';

const placeOf = ({ latitude, longitude }: LatLng): LatLng => ({ latitude, longitude });

/**
 * The phone's map gets copies of the points, as all other members of a route's records would be
 * sent along.
 */
export const Polyline = ({ coordinates, ...look }: PolylineProps) => (
  <NativePolyline coordinates={coordinates.map(placeOf)} {...look} />
);

/**
 * react-native-maps dashes lines on Android, but not the edges of areas, and counts the lengths in
 * pixels. Can go when it dashes both.
 */
const DashedArea = ({ strokeColor, strokeWidth, lineDashPattern, ...area }: PolygonProps) => (
  <>
    <NativePolygon {...area} strokeWidth={0} strokeColor="transparent" />
    <NativePolyline
      coordinates={[...area.coordinates, area.coordinates[0]]}
      strokeColor={strokeColor}
      strokeWidth={strokeWidth}
      lineCap="butt"
      lineDashPattern={lineDashPattern?.map(length => length * PixelRatio.get())}
      zIndex={area.zIndex}
    />
  </>
);

export const Polygon = (props: PolygonProps) =>
  Platform.OS === 'android' && props.lineDashPattern ? (
    <DashedArea {...props} />
  ) : (
    <NativePolygon {...props} />
  );
