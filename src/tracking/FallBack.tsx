import { useEffect, useRef } from 'react';
import { refreshAll } from '../api/refreshAll';
import { useAppState } from '../components/AppStateProvider';
import { getDevicesCombined } from '../devices/actions';
import { getNotSelectedTeams } from '../hunts/actions';
import { getNotifications } from '../notifications/actions';
import { permissions } from '../platform/permissions';
import { platformName } from '../platform/platformName';
import { INTERVALS } from '../resources/intervals';
import { useAppDispatch } from '../store/hooks';
import type { Step } from '../store/types';

const askForNotifications = async () => {
  if (platformName() !== 'android') return;
  if ((await permissions.check('notifications')) !== 'granted')
    await permissions.request('notifications');
};

const refreshLists = () => refreshAll([getNotifications(), getNotSelectedTeams()]);

/** Milliseconds that the realtime socket has to open when the app comes back. */
const SOCKET_WAIT = 2000;

/** All lists come with the socket's opening; one that is fetched before it may lack what is told meanwhile. */
const refreshWithoutSocket = (): Step => (dispatch, getState) => {
  if (!getState().settingsReducer.socketsConnected) dispatch(refreshLists());
};

/** Keeps the map fresh while the app is in front, with or without the realtime socket. */
export const FallBack = () => {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const hasLoaded = useRef(false);

  useEffect(() => {
    askForNotifications().catch(() => undefined);
  }, []);

  useEffect(() => {
    if (!isActive) return;
    const isStart = !hasLoaded.current;
    hasLoaded.current = true;
    dispatch(refreshAll([getDevicesCombined(isStart)]));
    if (isStart) dispatch(refreshLists());
    const lists = isStart
      ? undefined
      : setTimeout(() => dispatch(refreshWithoutSocket()), SOCKET_WAIT);
    const devices = setInterval(() => dispatch(getDevicesCombined()), INTERVALS.extraLong);
    return () => {
      clearTimeout(lists);
      clearInterval(devices);
    };
  }, [dispatch, isActive]);

  return null;
};
