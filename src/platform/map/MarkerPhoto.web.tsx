/*
 * Shows a marker's photo through expo-image, cropped to fill its frame.
 */
import { Image } from 'expo-image';
import type { MarkerPhotoProps } from './map.types';

export const MarkerPhoto = (props: MarkerPhotoProps) => (
  <Image contentFit="cover" cachePolicy="memory-disk" {...props} />
);
