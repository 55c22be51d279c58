import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppState } from '../../components/AppStateProvider';
import { TileOverlay } from '../../platform/map';
import { useAppSelector } from '../../store/hooks';
import { isEqual } from '../../store/keepIdentity';
import { buttonZoom } from '../camera/buttonZoom';
import { keptOverlay$, tileOverlay$ } from './overlay';

/** Milliseconds that the app has been in front before it asks for tiles. */
const PATIENCE = 500;

const useIsLookedAt = () => {
  const isActive = useAppState() === 'active';
  const [isLookedAt, setLookedAt] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(setLookedAt, PATIENCE, true);
    return () => {
      clearTimeout(timer);
      setLookedAt(false);
    };
  }, [isActive]);
  return isLookedAt;
};

const range = { minimumZ: 7, maximumNativeZ: 17 };

/** National maps and property lines, under all else. Some are paid by the tile. */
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
