/*
 * Asks at intervals for new pictures of the device and hunter markers, but lets the round pass
 * while another route than `Map` is the current one.
 */
import { platformName } from '../../platform/platformName';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { navigationRef } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from '../setters';

/**
 * Readiness is tested first, as there is no current route to ask for before the navigation
 * container is mounted.
 */
const isOnTop = () => navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'Map';

/** Android loses the pictures of markers now and then. */
export const useMarkerRedraw = () => {
  const dispatch = useAppDispatch();
  const redraw = () => {
    if (!isOnTop()) return;
    dispatch(setShouldRedrawDeviceMarker(true));
    dispatch(setShouldRedrawHunterMarker(true));
  };
  useInterval(redraw, platformName() === 'ios' ? null : INTERVALS.medium);
};
