import type { ComponentProps } from 'react';
import { PixelRatio, Platform } from 'react-native';
import { Polygon as NativePolygon } from 'react-native-maps';

export { Circle, Polyline } from 'react-native-maps';

/** Google's maps count the lengths of dashes in pixels. */
const unit = Platform.OS === 'android' ? PixelRatio.get() : 1;

export const Polygon = ({ lineDashPattern, ...rest }: ComponentProps<typeof NativePolygon>) => (
  <NativePolygon {...rest} lineDashPattern={lineDashPattern?.map(length => length * unit)} />
);
