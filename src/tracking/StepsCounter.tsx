/*
 * Finds out once, 20 seconds after mounting, whether health data can be read, and stores the
 * answer as a flag. iOS and Android take different paths, but both check availability before
 * asking for access. Refusals and caught errors clear the flag and are logged through one shared
 * step.
 */
import { useEffect } from 'react';
import { log } from '../api/log';
import { health } from '../platform/health';
import { platformName } from '../platform/platformName';
import { setStepsCounterAvailable } from '../settings/setters';
import { useAppDispatch } from '../store/hooks';
import type { Step } from '../store/types';

const WAIT_MS = 20000;

/**
 * Anything can be thrown, so a value without a message, such as undefined or a plain string,
 * becomes 'Error'.
 */
const messageOf = (failure: unknown) => (failure as Error | undefined)?.message ?? 'Error';

const deny =
  (method: string, message: string): Step =>
  dispatch => {
    dispatch(setStepsCounterAvailable(false));
    dispatch(log({ method, error: JSON.stringify({ message }) }));
  };

/**
 * HealthKit doesn't say whether the user has agreed, so steps count as available unless it fails.
 */
const initIosHealth = (): Step<Promise<void>> => async dispatch => {
  // Holds the reason why health data can't be used, or undefined if it can. The second handler
  // turns a rejection into a reason too, so both cases share the branch below.
  const missing = await health
    .isAvailable()
    .then(isAvailable => (isAvailable ? undefined : 'not available'), messageOf);
  if (missing) {
    dispatch(deny('initIosHealth isAvailable', missing));
    return;
  }
  try {
    await health.authorize();
    dispatch(setStepsCounterAvailable(true));
  } catch (failure) {
    dispatch(deny('initIosHealth', messageOf(failure)));
  }
};

const initAndroidHealth = (): Step<Promise<void>> => async dispatch => {
  // Not an error: older phones have no Health Connect.
  if (!(await health.isAvailable())) {
    dispatch(setStepsCounterAvailable(false));
    return;
  }
  const isAuthorized = await health.isAuthorized();
  try {
    // Asks the user just when access hasn't been given before, so those who agreed earlier see no
    // request again.
    const isAllowed = isAuthorized || (await health.authorize());
    if (isAllowed) dispatch(setStepsCounterAvailable(true));
    else dispatch(deny('initAndroidHealth access', 'denied'));
  } catch (failure) {
    dispatch(deny('initAndroidHealth error', messageOf(failure)));
  }
};

const initHealth = () => (platformName() === 'ios' ? initIosHealth() : initAndroidHealth());

/** Finds out whether the user's own steps can be shown, once the map has settled. */
export const StepsCounter = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const timer = setTimeout(() => dispatch(initHealth()).catch(() => undefined), WAIT_MS);
    // Leaving before the time is up cancels the check, so no permission request appears
    // afterwards.
    return () => clearTimeout(timer);
  }, [dispatch]);
  return null;
};
