import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppState } from '../../components/AppStateProvider';
import { TileOverlay } from '../../platform/map';
import { useAppSelector } from '../../store/hooks';
import { buttonZoom } from '../camera/buttonZoom';
import { tileOverlay$ } from './overlay';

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

/** National maps and property lines, under all else. Some are paid by the tile. */
export const TileLayer = () => {
  const overlay = useAppSelector(tileOverlay$, shallowEqual);
  const isLookedAt = useIsLookedAt();
  const isZooming = buttonZoom.useValue();
  return (
    overlay && (
      <TileOverlay
        {...overlay}
        isPaused={isZooming || !isLookedAt}
        minimumZ={7}
        maximumNativeZ={17}
        zIndex={-3}
      />
    )
  );
};
