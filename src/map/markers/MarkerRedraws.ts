import { useEffect } from 'react';
import { useWhileSeen } from '../../components/WhileSeen';
import { rerenderDeviceMarker, rerenderHunterMarker } from '../../devices/setters';
import { redrawMarkers } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from '../setters';

const REDRAW_DELAY_MS = 150;

/**
 * Takes new pictures of the markers: phones show markers as pictures, which grow old when another
 * screen changes a photo, and which Android loses now and then. A component of its own that draws
 * nothing, so that its requests don't redraw the map.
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
    setTimeout(redrawMarkers, REDRAW_DELAY_MS);
    dispatch(setShouldRedrawDeviceMarker(false));
    dispatch(setShouldRedrawHunterMarker(false));
    dispatch(rerenderDeviceMarker(null));
    dispatch(rerenderHunterMarker(null));
  }, [dispatch, isAsked]);
  return null;
};
