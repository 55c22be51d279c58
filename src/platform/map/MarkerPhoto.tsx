import { Image as KeptImage } from 'expo-image';
import { Image, Platform } from 'react-native';
import type { MarkerPhotoProps } from './map.types';

/**
 * Google's maps copy a marker's view pixel by pixel, which fails with the kind of bitmaps that
 * expo-image uses on Android. Can go when expo-image can do without them.
 */
export const MarkerPhoto = (props: MarkerPhotoProps) =>
  Platform.OS === 'android' ? (
    <Image resizeMode="cover" fadeDuration={0} {...props} />
  ) : (
    <KeptImage contentFit="cover" cachePolicy="memory-disk" {...props} />
  );
