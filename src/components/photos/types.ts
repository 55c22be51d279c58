export type { LibraryPhoto, PhotoAsset } from '../../platform/photoLibrary.types';

/** What `GalleryCropper` hands back in the route parameter `photo`. */
export type PickedPhoto = { fileName: string; type: string; uri: string };
