import { useEffect } from 'react';
import { useAppDispatch } from '../store/hooks';
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from './setters';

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
