export { AccountPhotoSlider } from './AccountPhotoSlider';
export { getImageSource } from './getImageSource';
export { IconSlider } from './IconSlider';
export * from './icons';
export { markerIcons } from './markerIcons';
