import { lazyScreen } from '../lazyScreen';
import type { GalleryScreen } from './galleryScreen.types';

const isWanted = new URLSearchParams(globalThis.location?.search).has('gallery');

/** Opens in place of the app at the address "/?gallery". */
export const galleryScreen: GalleryScreen = isWanted
  ? // No part of the app may lead here, so its name is not among the others.
    { name: 'Gallery' as never, screen: lazyScreen(() => import('./Gallery')) }
  : undefined;
