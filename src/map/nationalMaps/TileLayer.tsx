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

/** National maps and property lines, under all else. Nobody's map asks for tiles: some are paid. */
export const TileLayer = () => {
  const overlay = useAppSelector(tileOverlay$, shallowEqual);
  const isLookedAt = useIsLookedAt();
  const isZooming = buttonZoom.useValue();
  if (!overlay || !isLookedAt || isZooming) return null;
  return <TileOverlay {...overlay} minimumZ={7} maximumNativeZ={17} zIndex={-3} />;
};
