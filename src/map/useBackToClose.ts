import { useEffect } from 'react';
import { onBackKey } from '../platform/backKey';
import { isMapInFront } from '../resources/navigation';
import { useFn } from '../resources/utils';

/** The back key closes what lies over the map, unless another screen covers both. */
export const useBackToClose = (close: () => void, isOpen = true) => {
  const closeNow = useFn(close);
  useEffect(() => {
    if (!isOpen) return;
    return onBackKey(() => {
      if (!isMapInFront()) return false;
      closeNow();
      return true;
    });
  }, [closeNow, isOpen]);
};
