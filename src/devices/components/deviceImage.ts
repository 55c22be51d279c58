import { storedPicture } from '../../api/storedPicture';
import { dogIcons, vehicleIcons } from '../../components/avatars';
import type { ImageSource } from '../../components/Participant';
import type { PickedPhoto } from '../../components/photos';
import { pictures } from '../../resources/images/pictures';
import { isVehicle } from '../models';

type Looks = {
  model?: string;
  icon?: string | null;
  /** The file name of a stored photo, or one that was just picked. */
  photo?: string | PickedPhoto | null;
};

/** A tracker's avatar, else its photo, else what stands for all dogs or vehicles. */
export const deviceImage = ({ model, icon, photo }: Looks): ImageSource => {
  const isCar = isVehicle({ model });
  const avatar = (isCar ? vehicleIcons : dogIcons).find(({ name }) => name === icon);
  if (avatar) return avatar.image;
  if (photo && typeof photo === 'object') return { uri: photo.uri };
  return storedPicture('device/photo/thumbs', photo) ?? (isCar ? pictures.Car : pictures.Dog);
};
