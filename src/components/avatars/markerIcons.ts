import { dogIcons, vehicleIcons } from './icons';

/** The pictures that also exist with a dark border. */
const bordered: Record<string, number> = {
  beagle: require('../../../assets/pictures/dogs/beagle-bordered.svg'),
  husky: require('../../../assets/pictures/dogs/husky-bordered.svg'),
  dalmatian: require('../../../assets/pictures/dogs/dalmatian-bordered.svg'),
  japanese: require('../../../assets/pictures/dogs/japanese-bordered.svg'),
  bullmastiff: require('../../../assets/pictures/dogs/bullmastiff-bordered.svg'),
  footprint: require('../../../assets/pictures/dogs/footprint-bordered.svg'),
  bear: require('../../../assets/pictures/dogs/bear-bordered.svg'),
  fox: require('../../../assets/pictures/dogs/fox-bordered.svg'),
  runner: require('../../../assets/pictures/dogs/runner-bordered.svg'),
  skull: require('../../../assets/pictures/dogs/skull-bordered.svg'),
  car: require('../../../assets/pictures/vehicles/car-bordered.svg'),
  jeep: require('../../../assets/pictures/vehicles/jeep-bordered.svg'),
  atv: require('../../../assets/pictures/vehicles/atv-bordered.svg'),
};

type MarkerIcon = { name: string; black: number; white: number };

const markerIcon = ({ name, image }: { name: string; image: number }): MarkerIcon => ({
  name,
  black: bordered[name] ?? image,
  white: image,
});

/**
 * The pictures for markers: `black` stands out from a light map, `white` from a satellite picture.
 */
export const markerIcons = [
  ...[...vehicleIcons, ...dogIcons].map(markerIcon),
  // No screen offers this picture, but a tracker's settings may name it.
  { name: 'japanese-chin', black: bordered.japanese, white: bordered.japanese },
];
