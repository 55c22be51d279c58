import { askForAddressBook, isAddressBookAllowed } from './addressBook.web';
import { showAlert } from './alert.web';
import { areNotificationsAllowed, askForNotifications } from './browserNotifications.web';
import { isLocationRefused } from './browserPosition.web';
import type { Permissions } from './permissions.types';

/**
 * The browser asks by itself at the moment of use, so most permissions count as given. Whoever
 * refuses the camera can choose a file in place of the webcam's photo.
 */
const check: Permissions['check'] = async kind => {
  if (kind === 'contacts') return isAddressBookAllowed() ? 'granted' : 'denied';
  if (kind === 'notifications') return areNotificationsAllowed();
  const isLocation = kind === 'location' || kind === 'backgroundLocation';
  return isLocation && (await isLocationRefused()) ? 'blocked' : 'granted';
};

/** A browser asks only when the microphone is opened, so it is opened for a moment. */
const askForMicrophone = async () => {
  const stream = await navigator.mediaDevices?.getUserMedia({ audio: true }).catch(() => undefined);
  for (const track of stream?.getTracks() ?? []) track.stop();
  return stream ? 'granted' : 'blocked';
};

export const permissions: Permissions = {
  check,
  request: async kind => {
    if (kind === 'contacts') return askForAddressBook();
    if (kind === 'notifications') await askForNotifications();
    return kind === 'microphone' ? askForMicrophone() : check(kind);
  },
  openSettings: async () =>
    showAlert('Tovisk', 'The lock beside the address opens the settings of this page.'),
};
