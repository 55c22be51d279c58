import { useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { note } from '../../api/note';
import { showAlert } from '../../platform/alert';
import { camera } from '../../platform/camera';
import { permissions } from '../../platform/permissions';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { i18n } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { wait } from '../../resources/utils/wait';
import { showFailure, showSomethingWrong } from '../toast';

/**
 * Asks to use the camera. Explaining a refusal is left to the screen, mostly with
 * `PermissionModal`.
 */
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

/** The time until the permission dialog has closed: a camera that opens earlier doesn't show. */
const DIALOG_CLOSES_WITHIN_MS = 1000;

const tellUnavailable = () => showFailure('cameraPermission.unavailable', { lasts: 2500 });

const tellShut = (reason: unknown) => {
  note('The camera could not be used', reason);
  showSomethingWrong();
};

type Options = {
  /** The photo's quality, from 0 to 1. */
  quality: number;
  onPhoto: (photo: PhotoAsset) => void;
  /** Tells photos apart that the same screen takes for different uses. */
  purpose?: string;
};

/**
 * Takes one photo with the phone's camera, however often the button is pressed. The screen shows
 * `<PermissionModal {...permissionModal} />` to a user who has refused the camera.
 */
export const useCamera = ({ quality, onPhoto, purpose = '' }: Options) => {
  const asker = useRoute().name + purpose;
  const isMounted = useMounted();
  const isPending = useRef(false);
  const [isRefused, setRefused] = useState(false);

  const takeUp = useFn(async () => {
    const photo = await camera.lostPhoto(asker);
    if (photo && isMounted()) onPhoto(photo);
  });
  useEffect(() => {
    takeUp();
  }, [takeUp]);

  const shoot = async () => {
    if (!(await requestCameraPermission())) return setRefused(true);
    await wait(DIALOG_CLOSES_WITHIN_MS);
    if (!isMounted()) return;
    const answer = await camera.takePhoto({ quality, asker });
    if ('assets' in answer) onPhoto(answer.assets[0]);
    else if ('errorCode' in answer && answer.errorCode === 'camera_unavailable') tellUnavailable();
    else if ('errorCode' in answer) tellShut(answer);
  };

  const takePhoto = async () => {
    if (isPending.current) return;
    isPending.current = true;
    await shoot().catch(tellShut);
    isPending.current = false;
  };

  return {
    takePhoto,
    permissionModal: { isVisible: isRefused, onClose: () => setRefused(false) },
  };
};
