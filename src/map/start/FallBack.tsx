/*
 * Renders nothing, but refreshes devices, notifications and teams when the app comes to the front
 * and then fetches the devices at a fixed interval. Leaving the front stops the timer, and coming
 * back starts the round again. Separately, it asks for leave to show notifications on Android when
 * it mounts.
 */
import { useEffect, useRef } from 'react';
import { refreshAll } from '../../api/refreshAll';
import { useAppState } from '../../components/AppStateProvider';
import { getDevicesCombined } from '../../devices/actions';
import { getNotSelectedTeams } from '../../hunts/actions';
import { getNotifications } from '../../notifications/actions';
import { permissions } from '../../platform/permissions';
import { platformName } from '../../platform/platformName';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch } from '../../store/hooks';

const askForNotifications = async () => {
  if (platformName() !== 'android') return;
  if ((await permissions.check('notifications')) !== 'granted')
    await permissions.request('notifications');
};

/** Keeps the map fresh while the app is in front, with or without the realtime socket. */
export const FallBack = () => {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  // A ref outlives the changes between front and background without causing a render, so just the
  // first fetch after mounting passes true to `getDevicesCombined`.
  const hasLoaded = useRef(false);

  useEffect(() => {
    // A failed check or request is swallowed, since the refreshing doesn't depend on the answer.
    askForNotifications().catch(() => undefined);
  }, []);

  useEffect(() => {
    if (!isActive) return;
    const devices = getDevicesCombined(!hasLoaded.current);
    hasLoaded.current = true;
    dispatch(refreshAll([devices, getNotifications(), getNotSelectedTeams()]));
    const timer = setInterval(() => dispatch(getDevicesCombined()), INTERVALS.extraLong);
    // Runs when the app leaves the front as well as at unmounting, so two timers never run side by
    // side.
    return () => clearInterval(timer);
  }, [dispatch, isActive]);

  return null;
};
