import { PixelRatio, Platform } from 'react-native';
import { Polygon as NativePolygon, Polyline } from 'react-native-maps';
import type { PolygonProps } from './map.types';

export { Circle, Polyline } from 'react-native-maps';

/**
 * react-native-maps dashes lines on Android, but not the edges of areas, and counts the lengths in
 * pixels. Can go when it dashes both.
 */
const DashedArea = ({ strokeColor, strokeWidth, lineDashPattern, ...area }: PolygonProps) => (
  <>
    <NativePolygon {...area} strokeWidth={0} strokeColor="transparent" />
    <Polyline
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
