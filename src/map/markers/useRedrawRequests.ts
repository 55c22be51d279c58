/*
 * Answers requests for new marker pictures: whichever of four store fields is set, one delayed
 * redraw follows, and all four are reset so that the next request is noticed.
 */
import { useEffect } from 'react';
import { rerenderDeviceMarker, rerenderHunterMarker } from '../../devices/setters';
import { redrawMarkers } from '../../platform/map';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from '../setters';

const DELAY = 150;

/** Other screens ask through the store for new pictures of the markers. */
export const useRedrawRequests = () => {
  const dispatch = useAppDispatch();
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
    // Not cancelled in a cleanup: the resets below turn `isAsked` false and run the effect again,
    // which would drop the redraw before its 150 ms are over.
    setTimeout(redrawMarkers, DELAY);
    dispatch(setShouldRedrawDeviceMarker(false));
    dispatch(setShouldRedrawHunterMarker(false));
    dispatch(rerenderDeviceMarker(null));
    dispatch(rerenderHunterMarker(null));
  }, [dispatch, isAsked]);
};
