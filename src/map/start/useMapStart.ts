import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { setShowGuideDocsModal } from '../../account/setters';
import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { INTERVALS } from '../../resources/intervals';
import { isMapInFront, navigate } from '../../resources/navigation';
import type { Point } from '../../resources/utils/geometry';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { RootState, Step } from '../../store/types';
import { placeOf } from '../camera/places';
import { isFree } from '../occupation';
import { useCompassSettings } from '../position/useCompass';
import { setMapCurrentPosition } from '../setters';
import { loadMapData } from './loadMapData';
import { isGuideDue, isReviewDue } from './prompts';

/**
 * Shows the prompts that are due. A user who is busy on the map is asked for a rating at another
 * start.
 */
const showDuePrompts = (): Step => (dispatch, getState) => {
  const { data } = getState().userReducer;
  const app = { platform: platformName(), version: deviceInfo.appVersion() };
  if (isReviewDue(data, app) && isFree(getState()) && isMapInFront()) navigate('AppReview');
  if (isGuideDue(data)) dispatch(setShowGuideDocsModal(true));
};

type Options = {
  isReady: boolean;
  /** Settles when the user has answered whether the phone may be located. */
  requestPosition: (goTo: (place: Point) => void) => Promise<void>;
  centreOn: (place: Point) => void;
};

/** Loads the data, locates the phone and shows prompts, once when the map opens. */
export const useMapStart = ({ isReady, requestPosition, centreOn }: Options) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [isFirstSight] = useState(() => !store.getState().mapReducer.mapLoaded);
  /**
   * Whether the camera has gone to the dogs, as it does after signing in if any dog has a place.
   */
  const hasGoneToDogs = () => {
    const { mapReducer, devicesReducer } = store.getState();
    return (
      isFirstSight &&
      mapReducer.mapLoaded &&
      devicesReducer.devices.some(({ position }) => placeOf(position))
    );
  };

  useEffect(() => {
    dispatch(loadMapData());
    dispatch(setMapCurrentPosition(null));
  }, [dispatch]);

  const [hasAnswered, setHasAnswered] = useState(false);
  const locate = async () => {
    await requestPosition(place => {
      if (!hasGoneToDogs()) centreOn(place);
    });
    setHasAnswered(true);
  };
  useOnChange(isReady, () => {
    if (isReady) locate();
  });
  useEffect(() => {
    if (!hasAnswered) return;
    const timer = setTimeout(() => dispatch(showDuePrompts()), INTERVALS.medium);
    return () => clearTimeout(timer);
  }, [hasAnswered, dispatch]);
  useCompassSettings(hasAnswered);
};
