import { backendRead } from '../api/backendRead';
import type { Step } from '../store/types';
import { setHunterData, setHunterTrails, updateHunterData } from '../tracking/setters';
import { combinedQuery } from './combinedQuery';
import { type CombinedReply, combinedReply, readBody } from './combinedReply';
import { findHunter, findTracker } from './models';
import { type DeviceRecord, TRAIL_COLOR } from './records';
import * as set from './setters';

/** The server's lengths and colours of the user's own trails are where the phone's start. */
const takeTrailSettings =
  (devices: DeviceRecord[]): Step =>
  dispatch => {
    for (const { id, data } of devices.filter(({ myDevice }) => myDevice === true)) {
      dispatch(set.setDeviceTrailDuration(id, data?.trail_duration ?? 0));
      dispatch(set.setDeviceTrailColor(id, data?.trail_color ?? TRAIL_COLOR));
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

/** The trail settings of a phone that has just signed in are still to come. */
let isFirstLoad = false;

const store =
  (lists: CombinedReply): Step =>
  dispatch => {
    if (isFirstLoad) dispatch(takeTrailSettings(lists.devices));
    dispatch(set.setDevices(lists.devices));
    dispatch(set.setDeviceTrails(lists.deviceTrails));
    // New lists, for each report counts: a dog that barks on would otherwise seem to fall silent.
    dispatch(set.setBarkingDevices([...lists.barkingDevices]));
    dispatch(set.setBarkingDevicesBpm([...lists.barks]));
    dispatch(setHunterTrails(lists.hunterTrails));
    dispatch(set.setBarkingTrails(lists.barkingTrails));
    dispatch(refreshInfoPanel(lists.devices));
    if (!isFirstLoad) return;
    isFirstLoad = false;
    dispatch(getDevicesCombined());
  };

/**
 * Brings everything on the map that moves. The first one after the map opens takes the trail
 * lengths from the reply, and asks again so that the trails come in them.
 */
export const getDevicesCombined =
  (firstLoad = false): Step<Promise<void>> =>
  async (dispatch, getState) => {
    // Over when it is answered: what a lost request should have brought comes with the next one.
    isFirstLoad ||= firstLoad;
    const read = backendRead({
      method: 'getDevicesCombined',
      path: `devices/devices-trails?${combinedQuery(getState())}`,
      options: { shouldTrack: true, onlyChanges: true, transformResponse: readBody },
      pick: body => body,
      reply: combinedReply,
      into: store,
    });
    await dispatch(read);
  };
