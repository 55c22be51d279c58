import { useEffect, useState } from 'react';
import { compass } from '../../platform/compass';
import {
  setHasCompassF,
  setShouldCompassTrack,
  setShowCompassHeading,
} from '../../settings/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';

/** What is up on the map while it turns with the phone, in degrees; null while that is north. */
export const useCompassHeading = () => {
  const isTurning = useAppSelector(state => state.settingsReducer.showCompassHeading);
  const [heading, setHeading] = useState<number | null>(null);
  useEffect(() => {
    if (!isTurning) return;
    const unwatch = compass.watch(setHeading);
    return () => {
      unwatch();
      setHeading(null);
    };
  }, [isTurning]);
  return heading;
};

/** Tells the other screens about the compass. A phone keeps it to itself until it may be located. */
export const useCompassSettings = (isAllowed: boolean) => {
  const dispatch = useAppDispatch();
  const isTracked = useAppSelector(
    ({ settingsReducer }) => settingsReducer.showPhoneDirection || settingsReducer.showCompass,
  );
  useEffect(() => {
    dispatch(setShouldCompassTrack(isTracked));
  }, [dispatch, isTracked]);
  useEffect(() => {
    if (isAllowed) compass.isPresent().then(isPresent => dispatch(setHasCompassF(isPresent)));
  }, [dispatch, isAllowed]);
  // The map opens with north up.
  useEffect(
    () => () => {
      dispatch(setShowCompassHeading(false));
    },
    [dispatch],
  );
};
