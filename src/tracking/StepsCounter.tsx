import { useEffect } from 'react';
import { log } from '../api/log';
import { type HealthStore, health } from '../platform/health';
import { platformName } from '../platform/platformName';
import { setStepsCounterAvailable } from '../settings/setters';
import { useAppDispatch } from '../store/hooks';
import type { Step } from '../store/types';

const WAIT = 20000;

const messageOf = (failure: unknown) => (failure as Error | undefined)?.message ?? 'Error';

const deny =
  (method: string, message: string): Step =>
  dispatch => {
    dispatch(setStepsCounterAvailable(false));
    dispatch(log({ method, error: JSON.stringify({ message }) }));
  };

const initIosHealth =
  (store: HealthStore): Step<Promise<void>> =>
  async dispatch => {
    const missing = await store
      .isAvailable()
      .then(isAvailable => (isAvailable ? undefined : 'not available'), messageOf);
    if (missing) {
      dispatch(deny('initIosHealth isAvailable', missing));
      return;
    }
    try {
      await store.authorize();
      dispatch(setStepsCounterAvailable(true));
    } catch (failure) {
      dispatch(deny('initIosHealth', messageOf(failure)));
    }
  };

const initAndroidHealth =
  (store: HealthStore): Step<Promise<void>> =>
  async dispatch => {
    const isAuthorized = await store.isAuthorized();
    try {
      const isAllowed = isAuthorized || (await store.authorize());
      if (isAllowed) dispatch(setStepsCounterAvailable(true));
      else dispatch(deny('initAndroidHealth access', 'denied'));
    } catch (failure) {
      dispatch(deny('initAndroidHealth error', messageOf(failure)));
    }
  };

const initHealth = (): Step<Promise<void>> => async dispatch => {
  // Nothing has failed where there is no store.
  if (!health) dispatch(setStepsCounterAvailable(false));
  else if (platformName() === 'ios') await dispatch(initIosHealth(health));
  else await dispatch(initAndroidHealth(health));
};

/** Finds out whether the user's own steps can be shown, once the map has settled. */
export const StepsCounter = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const timer = setTimeout(() => dispatch(initHealth()).catch(() => undefined), WAIT);
    return () => clearTimeout(timer);
  }, [dispatch]);
  return null;
};
