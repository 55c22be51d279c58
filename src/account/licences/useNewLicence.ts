/*
 * Leads from the question about the photo's source through picking and naming to the upload. Both
 * sources end in `photo`, which the dialog gets along with `progress`; `save` uploads it and
 * clears it on success.
 */
import { useState } from 'react';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { type PhotoAsset, useCamera } from '../../components/photos';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { showFailure, showSuccess } from '../toasts';
import { handleUploadPhoto } from './actions';
import { pickLicence } from './pickLicence';

/** A system picker that opens while the dialog still closes is closed with it. */
const DIALOG_CLOSES_WITHIN = 500;

/** From the question where the photo is to the stored licence. */
export const useNewLicence = (onStored: () => void) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [photo, setPhoto] = useState<PhotoAsset>();
  // Undefined means that no upload runs, while 0 is an upload that has just begun, so test it
  // against undefined and not for truth.
  const [progress, setProgress] = useState<number>();
  const { takePhoto, permissionModal } = useCamera({ quality: 0.75, onPhoto: setPhoto });

  const choosePhoto = async () => {
    const picked = await pickLicence();
    // The picker can outlast the screen, and its photo is then dropped.
    if (!isMounted()) return;
    if (picked === 'tooLarge') showFailure('documentsPermission.sizeError', { lasts: 3500 });
    else if (picked) setPhoto(picked);
  };

  const ask = () =>
    ConfirmationModalNew.show({
      label: t('licences.choosePhoto.title'),
      messages: [{ message: t('licences.choosePhoto.message') }],
      confirmText: t('licences.cameraLicense'),
      onConfirm: takePhoto,
      cancelText: t('licences.galleryLicense'),
      onCancel: () => {
        ConfirmationModalNew.hide();
        setTimeout(choosePhoto, DIALOG_CLOSES_WITHIN);
      },
    });

  const save = async (name: string) => {
    if (!photo) return;
    setProgress(0);
    const isStored = await dispatch(handleUploadPhoto({ photo, name, onProgress: setProgress }));
    // Cleared before the result is looked at, as `close` does nothing while `progress` is set and
    // the user must be able to leave after a failure.
    if (isMounted()) setProgress(undefined);
    // The name and the photo stay for another try.
    if (!isStored) return showFailure('licences.uploadStatus.fail');
    // Only the state needs the mounted screen; the toast and `onStored` follow even if the user
    // has left.
    if (isMounted()) setPhoto(undefined);
    showSuccess('licences.uploadStatus.success');
    onStored();
  };

  const close = () => {
    if (progress === undefined) setPhoto(undefined);
  };

  return {
    ask,
    permissionModal,
    dialog: { photo, progress, onSave: save, onClose: close },
  };
};
