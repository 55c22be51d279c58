import { useEffect } from 'react';
import { useWhileSeen } from '../../components/WhileSeen';
import { rerenderDeviceMarker, rerenderHunterMarker } from '../../devices/setters';
import { redrawMarkers } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from '../setters';

const DELAY = 150;

/**
 * Phones show markers as pictures. Other screens ask through the store for new ones, and Android
 * loses some now and then. Draws nothing itself, so that the markers are not drawn anew for it.
 */
export const MarkerRedraws = () => {
  const dispatch = useAppDispatch();
  const isSeen = useWhileSeen();
  useInterval(redrawMarkers, isSeen && platformName() !== 'ios' ? INTERVALS.medium : null);

  const isAsked = useAppSelector(({ devicesReducer }) =>
    Boolean(
      devicesReducer.shouldRedraw ||
        devicesReducer.shouldRedrawHunterMarker ||
        devicesReducer.deviceIdToRerender ||
        devicesReducer.hunterIdToRerender,
    ),
  );
  useEffect(() => {
    if (!isAsked) return;
    setTimeout(redrawMarkers, DELAY);
    dispatch(setShouldRedrawDeviceMarker(false));
    dispatch(setShouldRedrawHunterMarker(false));
    dispatch(rerenderDeviceMarker(null));
    dispatch(rerenderHunterMarker(null));
  }, [dispatch, isAsked]);
  return null;
};
