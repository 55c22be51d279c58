import { note } from '../../api/note';
import { permissions } from '../../platform/permissions';
import { photoLibrary } from '../../platform/photoLibrary';
import type { LibraryPhoto } from '../../platform/photoLibrary.types';
import { platformName } from '../../platform/platformName';
import { offerSettings } from '../offerSettings';

const MOST_PHOTOS = 300;

type Receiver = (photos: LibraryPhoto[]) => void;

const read = async (receive: Receiver) => {
  try {
    receive(await photoLibrary.newest(MOST_PHOTOS));
    return true;
  } catch (error) {
    note('The photo library cannot be read', error);
    return false;
  }
};

/** An iPhone asks for the permission by itself while the library is read, which can take long. */
const onIphone = async (receive: Receiver) => {
  if ((await permissions.check('photos')) === 'blocked')
    return offerSettings('photoLibraryPermission');
  read(receive);
  return true;
};

const onAndroid = async (receive: Receiver) => {
  const answer = await permissions.request('photos');
  if (answer === 'granted') return read(receive);
  return answer === 'denied' || answer === 'blocked'
    ? offerSettings('photoLibraryPermission')
    : false;
};

/** Hands over the phone's newest photos. Gives true when the app may read them. */
export const getGaleryPhotos = (receive: Receiver): Promise<boolean> =>
  (platformName() === 'ios' ? onIphone(receive) : onAndroid(receive)).catch(() => false);
