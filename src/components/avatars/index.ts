export { AccountPhotoSlider, IconSlider } from './IconSlider';
export * from './icons';
export { markerIcons } from './markerIcons';
