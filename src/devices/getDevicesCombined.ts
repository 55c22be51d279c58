import { describeFailure } from '../api/backendCall';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { log } from '../api/log';
import type { Step } from '../store/types';
import { setHunterData, setHunterTrails, updateHunterData } from '../tracking/setters';
import { combinedQuery } from './combinedQuery';
import { type CombinedReply, readCombinedReply } from './combinedReply';
import { findHunter, findTracker } from './models';
import type { DeviceRecord } from './records';
import * as set from './setters';

const TRAIL_COLOUR = '#CE6619';
const SECOND_RUN = 250;

/** The server's lengths and colours of the user's own trails are where the phone's start. */
const takeTrailSettings =
  (devices: DeviceRecord[]): Step =>
  dispatch => {
    for (const { id, data } of devices.filter(({ myDevice }) => myDevice === true)) {
      dispatch(set.setDeviceTrailDuration(id, data?.trail_duration ?? 0));
      dispatch(set.setDeviceTrailColor(id, data?.trail_color ?? TRAIL_COLOUR));
    }
  };

const refreshInfoPanel =
  (devices: DeviceRecord[]): Step =>
  (dispatch, getState) => {
    const { hunterData, hunterInfoVisible } = getState().hunterInfoReducer;
    if (!hunterData || !hunterInfoVisible) return;
    const { id, user_id } = hunterData;
    const person = user_id && findHunter(devices, user_id);
    const tracker = !user_id && id && findTracker(devices, id);
    if (person) dispatch(setHunterData(person));
    if (tracker) dispatch(updateHunterData(tracker));
  };

const store =
  (lists: CombinedReply): Step =>
  (dispatch, getState) => {
    dispatch(set.setDevices(lists.devices));
    dispatch(set.setDeviceTrails(lists.deviceTrails));
    dispatch(set.setBarkingDevices(lists.barkingDevices));
    dispatch(set.setBarkingDevicesBpm(lists.barks));
    dispatch(setHunterTrails(lists.hunterTrails));
    dispatch(set.setBarkingTrails(lists.barkingTrails));
    dispatch(refreshInfoPanel(lists.devices));
    const { devicesReducer, hunterInfoReducer } = getState();
    // The slices keep what did not change: next time these lists are the very same objects.
    Object.assign(lists, {
      devices: devicesReducer.devices,
      deviceTrails: devicesReducer.trails,
      barkingTrails: devicesReducer.barkingTrails,
      hunterTrails: hunterInfoReducer.trails,
    });
  };

/**
 * Brings everything on the map that moves. The first one after the map opens takes the trail
 * lengths from the reply, and asks again so that the trails come in them.
 */
export const getDevicesCombined =
  (firstLoad = false): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = getState().userReducer.data.id;
    const isStillSignedIn = () => getState().userReducer.data.id === userId;
    const url = `${BASE_URL}devices/devices-trails?${combinedQuery(getState())}`;
    const fail = (error: string) =>
      dispatch(log({ method: 'getDevicesCombined', payload: JSON.stringify({ url }), error }));

    try {
      const { status, data } = await apiClient.get<CombinedReply | string>(url, {
        shouldTrack: true,
        transformResponse: readCombinedReply,
      });
      // Somebody else's dogs.
      if (!isStillSignedIn()) return;
      if (status !== 200 || typeof data === 'string') {
        fail(typeof data === 'string' ? data : JSON.stringify(data));
        return;
      }
      if (firstLoad) {
        dispatch(takeTrailSettings(data.devices));
        setTimeout(() => isStillSignedIn() && dispatch(getDevicesCombined()), SECOND_RUN);
      }
      dispatch(store(data));
    } catch (failure) {
      fail(describeFailure(failure));
    }
  };
