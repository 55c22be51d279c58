export { CameraPicker } from './CameraPicker';
export { getGaleryPhotos } from './getGaleryPhotos';
export { requestCameraPermission } from './requestCameraPermission';
export { resizeImage } from './resizeImage';
export { IMAGE_MAX_SIZE } from './shrinking';
export * from './types';
export { useCamera } from './useCamera';
