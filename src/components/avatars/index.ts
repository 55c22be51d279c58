export { AccountPhotoSlider } from './AccountPhotoSlider';
export { DevicePhotoSlider } from './DevicePhotoSlider';
export { getImageSource } from './getImageSource';
export * from './icons';
export { markerIcons } from './markerIcons';
