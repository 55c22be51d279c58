import { useState } from 'react';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { isHeic, type PhotoAsset, useCamera } from '../../components/photos';
import { showFailure, showSomethingWrong } from '../../components/toast';
import { camera } from '../../platform/camera';
import { pictureEditor } from '../../platform/pictureEditor';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';

const LARGEST_BYTES = 15_000_000;
const WIDEST = 2000;
const QUALITY = 60;
/** The time until the dialog has closed: a system picker that opens earlier is closed with it. */
const DIALOG_CLOSES_WITHIN_MS = 500;

const narrow = async (photo: PhotoAsset): Promise<PhotoAsset> => {
  const { uri, width = 0, height = 0 } = photo;
  if (width <= WIDEST && !isHeic(photo)) return photo;
  const box = { width: WIDEST, height: (height * WIDEST) / width };
  const smaller = await pictureEditor.resize(uri, box, QUALITY);
  return { ...smaller, fileName: smaller.name };
};

/** Picks a photo from the phone's library, and makes it no wider than it takes to read it. */
export const pickLicence = async (): Promise<PhotoAsset | 'tooLarge' | undefined> => {
  const answer = await camera.pickPhoto({ quality: QUALITY / 100 });
  if ('errorCode' in answer) showSomethingWrong();
  if (!('assets' in answer)) return;
  const [photo] = answer.assets;
  if ((photo.fileSize ?? 0) > LARGEST_BYTES) return 'tooLarge';
  return narrow(photo).catch(() => photo);
};

/** Asks whether to take or to choose the photo of a new licence, and fetches it. */
export const useLicencePhoto = () => {
  const { t } = useTranslation();
  const isMounted = useMounted();
  const [photo, setPhoto] = useState<PhotoAsset>();
  const { takePhoto, permissionModal } = useCamera({ quality: 0.75, onPhoto: setPhoto });

  const choosePhoto = async () => {
    const picked = await pickLicence();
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
        setTimeout(choosePhoto, DIALOG_CLOSES_WITHIN_MS);
      },
    });

  return { photo, ask, dropPhoto: () => setPhoto(undefined), permissionModal };
};
