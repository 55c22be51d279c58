import { useEffect, useState } from 'react';
import { useWhileSeen } from '../../components/WhileSeen';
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
  const isSeen = useWhileSeen();
  const [heading, setHeading] = useState<number | null>(null);
  useEffect(
    () => (isTurning && isSeen ? compass.watch(setHeading) : undefined),
    [isTurning, isSeen],
  );
  useEffect(() => (isTurning ? () => setHeading(null) : undefined), [isTurning]);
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
