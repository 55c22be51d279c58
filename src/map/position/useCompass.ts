import { useEffect, useState } from 'react';
import { useWhileSeen } from '../../components/WhileSeen';
import { compass } from '../../platform/compass';
import {
  setHasCompassF,
  setShouldCompassTrack,
  setShowCompassHeading,
} from '../../settings/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';

/**
 * The direction that is up while the map turns with the phone, in degrees; null while north is up.
 */
export const useCompassHeading = () => {
  const isTurning = useAppSelector(state => state.settingsReducer.showCompassHeading);
  const isSeen = useWhileSeen();
  const [heading, setHeading] = useState<number | null>(null);
  useEffect(
    () => (isTurning && isSeen ? compass.watch(setHeading) : undefined),
    [isTurning, isSeen],
  );
  useEffect(() => (isTurning ? () => setHeading(null) : undefined), [isTurning]);
  return isTurning ? heading : null;
};

/**
 * Stores for other screens whether the phone has a compass and whether it is in use. A phone
 * doesn't tell whether it has one until the app may locate it.
 */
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
  // Ends the turning when the map closes, so that it opens with north up.
  useEffect(
    () => () => {
      dispatch(setShowCompassHeading(false));
    },
    [dispatch],
  );
};
