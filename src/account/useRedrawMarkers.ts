import { useEffect } from 'react';
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from '../map/setters';
import { useAppDispatch } from '../store/hooks';

/** The map shows the user's new picture as soon as the screen that may have changed it closes. */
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
