import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppState } from '../../components/AppStateProvider';
import { TileOverlay } from '../../platform/map';
import { useAppSelector } from '../../store/hooks';
import { isEqual } from '../../store/keepIdentity';
import { buttonZoom } from '../camera/buttonZoom';
import { keptOverlay$, tileOverlay$ } from './overlay';

/** The app asks for tiles once it has been in front for this long: some tiles have to be paid. */
const IN_FRONT_MS = 500;

const useIsLookedAt = () => {
  const isActive = useAppState() === 'active';
  const [isLookedAt, setLookedAt] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(setLookedAt, IN_FRONT_MS, true);
    return () => {
      clearTimeout(timer);
      setLookedAt(false);
    };
  }, [isActive]);
  return isLookedAt;
};

const range = { minimumZ: 7, maximumNativeZ: 17 };

/** National maps and property lines, below everything else that is drawn on the map. */
export const TileLayer = () => {
  const overlay = useAppSelector(tileOverlay$, shallowEqual);
  const kept = useAppSelector(keptOverlay$, isEqual);
  const isLookedAt = useIsLookedAt();
  const isZooming = buttonZoom.useValue();
  return (
    <>
      {kept && <TileOverlay {...range} {...kept} isPaused={!isLookedAt} zIndex={-4} />}
      {overlay && (
        <TileOverlay {...range} {...overlay} isPaused={isZooming || !isLookedAt} zIndex={-3} />
      )}
    </>
  );
};
