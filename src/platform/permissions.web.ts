import { showAlert } from './alert.web';
import type { PermissionAnswer, Permissions } from './permissions.types';

/**
 * The browser asks by itself at the moment of use, and whoever refuses has another way there: a file
 * in place of the webcam's photo.
 */
const free = async (): Promise<PermissionAnswer> => 'granted';

export const permissions: Permissions = {
  check: free,
  request: free,
  openSettings: async () =>
    showAlert('Tovisk', 'The lock beside the address opens the settings of this page.'),
};
