import { useEffect } from 'react';
import { useAppDispatch } from '../store/hooks';
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from './setters';

/** Redraws the markers when the calling screen closes, because a picture may have changed there. */
export const useRedrawMarkers = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      dispatch(setShouldRedrawDeviceMarker(true));
      dispatch(setShouldRedrawHunterMarker(true));
    },
    [dispatch],
  );
};
