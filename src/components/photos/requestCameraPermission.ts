import { showAlert } from '../../platform/alert';
import { permissions } from '../../platform/permissions';
import { i18n } from '../../resources/i18n';

/** A refusal is for the screen to explain, as a rule with `PermissionModal`. */
export const requestCameraPermission = async (): Promise<boolean> => {
  try {
    const answer = await permissions.request('camera');
    if (answer === 'unavailable')
      showAlert(i18n.t('error'), i18n.t('cameraPermission.unavailable'));
    return answer === 'granted';
  } catch {
    showAlert(i18n.t('error'));
    return false;
  }
};
