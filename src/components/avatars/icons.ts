/*
 * Holds the lists of pictures to choose from and finds the picture for a person. Sliders show the
 * lists, while `getImageSource` looks up a stored name in `accountIcons` only.
 */
import { storedPicture } from '../../api/storedPicture';
import { pictures } from '../../resources/images/pictures';
import { dogIcons } from './dogIcons';

/** A picture to choose. The backend stores its `name`. */
export type Icon = { name: string; image: number };

export { dogIcons };

/**
 * Colour variants carry a dash, as in `beagle-red`, so this leaves the white ones. A dog whose own
 * name had a dash would be missing here.
 */
export const dogOriginalIcons = dogIcons.filter(({ name }) => !name.includes('-'));

export const vehicleIcons: Icon[] = [
  { name: 'car', image: require('../../../assets/pictures/vehicles/car.svg') },
  { name: 'jeep', image: require('../../../assets/pictures/vehicles/jeep.svg') },
  { name: 'atv', image: require('../../../assets/pictures/vehicles/atv.svg') },
];

/**
 * Vehicles have no colour variants, so both names stand for the same array.
 */
export const vehicleOriginalIcons = vehicleIcons;

/**
 * The first entry is in the centre when a slider opens. A renamed entry is no longer found for
 * people who chose it, and they get the default picture.
 */
export const accountIcons: Icon[] = [
  { name: 'beard_rifle', image: require('../../../assets/pictures/people/beard_rifle.svg') },
  { name: 'male_dark', image: require('../../../assets/pictures/people/male_dark.svg') },
  { name: 'woman_brown', image: require('../../../assets/pictures/people/woman_brown.svg') },
  { name: 'male', image: require('../../../assets/pictures/people/male.svg') },
  { name: 'woman', image: require('../../../assets/pictures/people/woman.svg') },
  { name: 'male_brown', image: require('../../../assets/pictures/people/male_brown.svg') },
  { name: 'woman_dark', image: require('../../../assets/pictures/people/woman_dark.svg') },
];

type Person = { photo?: string | null; icon?: string | null };

/** A person's picture: the photo, else the chosen icon, else the default picture. */
export const getImageSource = (person?: Person | null) =>
  storedPicture('user/photo/thumbs', person?.photo) ??
  accountIcons.find(({ name }) => name === person?.icon)?.image ??
  pictures.UserDefault;
