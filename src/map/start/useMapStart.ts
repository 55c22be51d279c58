import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { setShowGuideDocsModal, setShowReviewModal } from '../../account/setters';
import { deviceInfo } from '../../platform/deviceInfo';
import { platformName } from '../../platform/platformName';
import { INTERVALS } from '../../resources/intervals';
import type { Point } from '../../resources/utils/calculateCourse';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { RootState, Step } from '../../store/types';
import { useCompassSettings } from '../position/useCompass';
import { setMapCurrentPosition } from '../setters';
import { loadMapData } from './loadMapData';
import { isGuideDue, isReviewDue } from './prompts';

const showDuePrompts = (): Step => (dispatch, getState) => {
  const { data } = getState().userReducer;
  const app = { platform: platformName(), version: deviceInfo.appVersion() };
  if (isReviewDue(data, app)) dispatch(setShowReviewModal(true));
  if (isGuideDue(data)) dispatch(setShowGuideDocsModal(true));
};

type Options = {
  isReady: boolean;
  /** Settles when the user has answered whether he may be located. */
  requestPosition: (goTo: (place: Point) => void) => Promise<void>;
  centreOn: (place: Point) => void;
};

/** What happens once when the map opens. */
export const useMapStart = ({ isReady, requestPosition, centreOn }: Options) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const hasSeenDevices = () => store.getState().mapReducer.mapLoaded;
  const [isFirstSight] = useState(() => !hasSeenDevices());

  useEffect(() => {
    dispatch(loadMapData());
    dispatch(setMapCurrentPosition(null));
  }, [dispatch]);

  const locate = useFn(() =>
    requestPosition(place => {
      // After signing in the camera goes to the dogs, and the phone doesn't take it away again.
      if (!isFirstSight || !hasSeenDevices()) centreOn(place);
    }),
  );

  const [hasAnswered, setHasAnswered] = useState(false);
  useEffect(() => {
    if (isReady) locate().then(() => setHasAnswered(true));
  }, [isReady, locate]);
  useEffect(() => {
    if (!hasAnswered) return;
    const timer = setTimeout(() => dispatch(showDuePrompts()), INTERVALS.medium);
    return () => clearTimeout(timer);
  }, [hasAnswered, dispatch]);
  useCompassSettings(hasAnswered);
};
