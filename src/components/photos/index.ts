export type { LibraryPhoto, PhotoAsset } from '../../platform/photoLibrary.types';
export { CameraPicker } from './CameraPicker';
export type { PhotoChange, PickedPhoto } from './GalleryCropper';
export { getGaleryPhotos } from './getGaleryPhotos';
export { IMAGE_MAX_SIZE, isHeic, resizeImage } from './resizeImage';
export { requestCameraPermission, useCamera } from './useCamera';
