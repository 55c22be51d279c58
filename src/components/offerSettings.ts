import { permissions } from '../platform/permissions';
import { i18n } from '../resources/i18n';
import { ConfirmationModalNew } from './ConfirmationModalNew';

/**
 * Shows the way to the phone's settings to a user who has refused a permission. Gives false, as the
 * permission is missing.
 */
export const offerSettings = (
  refused: 'photoLibraryPermission' | 'audioPermission' | 'biometrics.permission',
) => {
  ConfirmationModalNew.show({
    label: i18n.t(`${refused}.title`),
    messages: [{ message: i18n.t(`${refused}.description`) }],
    confirmText: i18n.t('button.goToSettings'),
    onConfirm: () => permissions.openSettings().catch(() => undefined),
    cancelText: i18n.t('button.noThanks'),
    onCancel: ConfirmationModalNew.hide,
  });
  return false;
};
