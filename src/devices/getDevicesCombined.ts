import { backendRead } from '../api/backendRead';
import type { Step } from '../store/types';
import { setHunterData, setHunterTrails, updateHunterData } from '../tracking/setters';
import { combinedQuery } from './combinedQuery';
import { type CombinedReply, combinedReply, readBody } from './combinedReply';
import { findHunter, findTracker } from './models';
import { type DeviceRecord, TRAIL_COLOR } from './records';
import * as set from './setters';

/** True from the opening of the map until the first reply, which brings the trail settings. */
let isFirstLoad = false;

/**
 * Takes over from the backend how the trails of the user's own trackers are drawn: at the first
 * load for all trackers, later for new ones. True when one of them has a trail, which the last
 * request didn't ask for.
 */
const takeTrailSettings =
  (devices: DeviceRecord[]): Step<boolean> =>
  (dispatch, getState) => {
    const { trailDurations } = getState().devicesReducer;
    const isNew = ({ id }: DeviceRecord) => isFirstLoad || trailDurations[id] === undefined;
    const taken = devices.filter(device => device.myDevice === true && isNew(device));
    for (const { id, data } of taken) {
      dispatch(set.setDeviceTrailDuration(id, data?.trail_duration ?? 0));
      dispatch(set.setDeviceTrailColor(id, data?.trail_color ?? TRAIL_COLOR));
    }
    return taken.some(({ data }) => data?.trail_duration);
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

const storeReply =
  (lists: CombinedReply): Step =>
  dispatch => {
    const hasNewTrail = dispatch(takeTrailSettings(lists.devices));
    dispatch(set.setDevices(lists.devices));
    dispatch(set.setDeviceTrails(lists.deviceTrails));
    // New lists, for each report counts: a dog that barks on would otherwise seem to fall silent.
    dispatch(set.setBarkingDevices([...lists.barkingDevices]));
    dispatch(set.setBarkingDevicesBpm([...lists.barks]));
    dispatch(setHunterTrails(lists.hunterTrails));
    dispatch(set.setBarkingTrails(lists.barkingTrails));
    dispatch(refreshInfoPanel(lists.devices));
    if (!isFirstLoad && !hasNewTrail) return;
    isFirstLoad = false;
    dispatch(getDevicesCombined());
  };

/**
 * Reads everything on the map that moves. True when the reply has come. The first reply after the
 * map was opened brings the lengths of the trails, and a second request then asks for the trails in
 * these lengths.
 */
export const getDevicesCombined =
  (firstLoad = false): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Stays set when this request fails: the next reply then brings the trail settings.
    isFirstLoad ||= firstLoad;
    const read = backendRead({
      method: 'getDevicesCombined',
      path: `devices/devices-trails?${combinedQuery(getState())}`,
      options: { shouldTrack: true, transformResponse: readBody },
      pick: body => body,
      reply: combinedReply,
      into: storeReply,
    });
    return (await dispatch(read)) !== false;
  };
