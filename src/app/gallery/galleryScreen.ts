import type { GalleryScreen } from './galleryScreen.types';

/** No phone carries the gallery. */
export const galleryScreen: GalleryScreen = undefined;
