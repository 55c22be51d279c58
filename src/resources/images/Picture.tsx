import { Image, type ImageProps } from 'expo-image';

/**
 * Shows a picture of the app or a remote one. Photos are kept, so that they show in the forest too.
 * A mouse drags what they lie on, not the pictures themselves.
 */
export const Picture = (props: ImageProps) => (
  <Image contentFit="cover" cachePolicy="memory-disk" draggable={false} {...props} />
);
