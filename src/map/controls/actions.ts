import { activity } from '../../api/activities';
import { describeFailure } from '../../api/backendCall';
import { log, logAction } from '../../api/log';
import { refreshAll } from '../../api/refreshAll';
import { kickHunterTransistor, performRequestDeviceLocationCommand } from '../../devices/commands';
import { getDevicesCombined } from '../../devices/getDevicesCombined';
import { hunterDevices$, onlineDevices$ } from '../../devices/selectors';
import { getNotifications } from '../../notifications/actions';
import { setNotificationVisible } from '../../notifications/setters';
import { backgroundLocation } from '../../platform/backgroundLocation';
import { deviceInfo } from '../../platform/deviceInfo';
import { reconnectAbly } from '../../settings/setters';
import type { Step } from '../../store/types';
import { startBackgroundLocation } from '../../tracking/backgroundLocation';
import { closeOnMap, openOnMap, surfaces } from '../surfaces';

export const pressBell = (): Step => (dispatch, getState) => {
  const isOpen = getState().notificationReducer.isNotificationVisible;
  if (!isOpen) dispatch(logAction({ activityId: activity.notificationsOpened }));
  dispatch(getNotifications());
  dispatch(closeOnMap('centreMenu', 'filter', 'dogDropdown', 'dogList'));
  dispatch(setNotificationVisible(!isOpen));
};

export const pressMapSettings = (): Step => (dispatch, getState) => {
  const { isShown, sheet } = surfaces.mapSettings;
  const isOpen = isShown(getState()) && !sheet.isLeaving?.();
  dispatch(isOpen ? closeOnMap('mapSettings') : openOnMap('mapSettings'));
};

/**
 * The phone's memory and disk space, for support. A value that the phone doesn't tell is left out.
 */
const readFigures = async () => {
  const { totalMemory, usedMemory, freeDisk, totalDisk } = deviceInfo.figures;
  const wanted = { totalMemory, usedMemory, freeDisk, totalDisk };
  const read = Object.entries(wanted).map(async ([name, figure]) => [
    name,
    await figure().catch(() => undefined),
  ]);
  return Object.fromEntries(await Promise.all(read));
};

/**
 * Wakes the location service, which sleeps while the phone lies still, or starts it if it has
 * ended.
 */
const wakeTracking = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const isEnabled = await backgroundLocation.isEnabled();
  const report = (method: string, error: unknown) =>
    dispatch(log({ method, error: JSON.stringify({ error }) }));
  if (isEnabled) {
    backgroundLocation
      .wake()
      .catch(failure => report('changePaceBGRefreshError', describeFailure(failure)));
  } else {
    const { data: user, backgroundGeoLocationActive: inBackground } = getState().userReducer;
    await dispatch(startBackgroundLocation({ user, inBackground }));
    report('changePaceBGRefresh', 'BG not enabled');
  }
  return isEnabled;
};

/** Asks the user's trackers and the other hunters' phones for their present positions. */
const askForPositions = (): Step => (dispatch, getState) => {
  const trackers = onlineDevices$(getState()).map(({ id }) =>
    performRequestDeviceLocationCommand(id),
  );
  const phones = hunterDevices$(getState()).flatMap(({ user_id }) =>
    user_id ? [kickHunterTransistor(user_id)] : [],
  );
  dispatch(refreshAll([...trackers, ...phones]));
};

/** Brings everything that moves on the map up to date, without waiting for the answers. */
export const refreshMap =
  (nextAppState?: string): Step<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(refreshAll([getDevicesCombined(), getNotifications(), reconnectAbly(true)]));
    dispatch(askForPositions());
    try {
      const [state, device] = [await dispatch(wakeTracking()), await readFigures()];
      const { backgroundGeoLocationActive } = getState().userReducer;
      const payload = JSON.stringify({
        // The support log keeps this field of a connection that the realtime socket has replaced.
        isAblyConnected: false,
        nextAppState,
        state,
        backgroundGeoLocationActive,
        device,
      });
      dispatch(logAction({ activityId: activity.mapRefreshed, payload }));
    } catch (failure) {
      dispatch(log({ method: 'onRefreshPressed', error: describeFailure(failure) }));
    }
  };
