import { useEffect, useRef, useState } from 'react';
import { permissions } from '../platform/permissions';
import { useAppState } from './AppStateProvider';

/**
 * Asks once for the right to use the camera. Afterwards the user can still allow it in the phone's
 * settings.
 */
export const useCameraPermission = () => {
  const appState = useAppState();
  const isAsked = useRef(false);
  const [mayFilm, setMayFilm] = useState(false);
  const [isRefused, setRefused] = useState(false);

  useEffect(() => {
    if (appState !== 'active') return;
    const isFirst = !isAsked.current;
    isAsked.current = true;
    const asking = isFirst ? permissions.request('camera') : permissions.check('camera');
    asking.then(
      answer => {
        setMayFilm(answer === 'granted');
        if (isFirst) setRefused(answer === 'denied' || answer === 'blocked');
      },
      () => undefined,
    );
  }, [appState]);

  return { mayFilm, permissionModal: { isVisible: isRefused, onClose: () => setRefused(false) } };
};
