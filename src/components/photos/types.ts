export type { LibraryPhoto, PhotoAsset } from '../../platform/photoLibrary.types';

/** What `GalleryCropper` hands back in the route parameter `photo`. */
export type PickedPhoto = { fileName: string; type: string; uri: string };

/** A new photo, none, or nothing when it stays as it is. */
export type PhotoChange = PickedPhoto | null | undefined;
