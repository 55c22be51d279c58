import { storedPicture } from '../../api/storedPicture';
import { markerIcons } from '../../components/avatars/markerIcons';
import { isVehicle } from '../../devices/models';
import type { DeviceRecord } from '../../devices/records';
import { pictures } from '../../resources/images/pictures';
import type { MapType } from '../records';

const ringColors = [
  '#ffffff',
  '#000000',
  '#eded37',
  '#16840d',
  '#71c8e8',
  '#3c35e0',
  '#ff00ce',
  '#9300ff',
  '#fdaf00',
  '#6dfc61',
  '#69551f',
  '#e03535',
];

/** The colour of the ring around a tracker's photo. */
export const ringColor = ({ attributes }: Pick<DeviceRecord, 'attributes'>) =>
  ringColors.find(color => color === attributes?.color) ?? ringColors[0];

const hunterColors: Record<string, string> = {
  blue: '#57b4bc',
  black: '#1e1e1e',
  darkblue: '#4a6dee',
  darkred: '#821f1f',
  green: '#3fa637',
  lightgreen: '#91da87',
  orange: '#f9a264',
  pink: '#f26bea',
  purple: '#8164C8',
  red: '#d82e3d',
  white: '#ffffff',
  yellow: '#f0ba52',
  dark: '#312b29',
};

export const hunterColor = ({ attributes }: Pick<DeviceRecord, 'attributes'>) => {
  const name = attributes?.color === null ? 'blue' : (attributes?.color ?? 'dark');
  return Object.hasOwn(hunterColors, name) ? hunterColors[name] : hunterColors.dark;
};

/**
 * Whether the map shows photos of the ground: heads with a dark rim get lost there, those with a
 * white rim on a drawn map.
 */
const isPhotoGround = (mapType: MapType) => mapType === 'satellite' || mapType === 'hybrid';

const chosen = (icon?: string | null) => (icon === 'undefined' ? undefined : (icon ?? undefined));

export type Look = {
  picture: number;
  /** Drawn over the picture and in a frame, which the drawn pictures already contain. */
  photo?: { uri: string };
};

export const deviceLook = (device: DeviceRecord, mapType: MapType): Look => {
  const icon = chosen(device.data?.icon);
  const usual = isVehicle(device) ? 'car' : 'beagle';
  const named = (name?: string) => markerIcons.find(entry => entry.name === name);
  const { black, white } = (named(icon) ?? named(usual)) as (typeof markerIcons)[number];
  return {
    picture: isPhotoGround(mapType) ? white : black,
    photo: icon ? undefined : storedPicture('device/photo/thumbs', device.photo),
  };
};

const portraits: Record<string, [onPhoto: number, onMap: number]> = {
  male_dark: [pictures.UserMaleDark, pictures.UserMaleDarkBlackBordered],
  woman_brown: [pictures.UserFemaleBrown, pictures.UserFemaleBrownBlackBordered],
  male: [pictures.UserMale, pictures.UserMaleBlackBordered],
  woman: [pictures.UserFemale, pictures.UserFemaleBlackBordered],
  male_brown: [pictures.UserMaleBrown, pictures.UserMaleBrownBlackBordered],
  woman_dark: [pictures.UserFemaleDark, pictures.UserFemaleDarkBlackBordered],
  beard_rifle: [pictures.UserBeardRifle, pictures.UserBeardRifleBlackBordered],
};

export const hunterLook = ({ photo, icon }: DeviceRecord, mapType: MapType): Look => {
  const name = chosen(icon) ?? 'beard_rifle';
  const [onPhoto, onMap] = portraits[Object.hasOwn(portraits, name) ? name : 'beard_rifle'];
  return {
    picture: isPhotoGround(mapType) ? onPhoto : onMap,
    photo: storedPicture('user/photo/thumbs', photo),
  };
};

/**
 * A tracker's name, short enough for a label: the first word, or the end of the tracker's number.
 */
export const dogLabel = ({ name, data }: Pick<DeviceRecord, 'name' | 'data'>) =>
  name?.trim().split(/\s+/)[0] || String(data?.uniqueid ?? '').slice(-4);

const LONG_WORD = 5;
const ROOMY = 70;

/** "Karin Lindberg" becomes "Karin L." unless the head is large and the first name short. */
export const hunterLabel = (name: string | undefined, size: number) => {
  const words = (name ?? '').trim().split(/ +/);
  const [first, second] = words;
  const isShortened = second && (size < ROOMY || first.length > LONG_WORD);
  return isShortened ? `${first} ${[...second][0]}.` : words.join(' ');
};
