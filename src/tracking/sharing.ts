import { changeUserSetting } from '../account/setters';
import { backendCall } from '../api/backendCall';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { withTime } from '../api/withTime';
import { updateDeviceSharing } from '../devices/setters';
import type { Step } from '../store/types';
import { setHunterData } from './setters';

/** The user's own phone, one of his trackers, or the rights to a tracker for a contact or a group. */
export type SharingTarget = {
  id?: number;
  user_id?: number;
  device_id?: number;
  group_id?: number;
};

const pathOf = (way: 'start' | 'end', { id, user_id, device_id, group_id }: SharingTarget) => {
  if (device_id && user_id) return `sharing/admin/${way}/${device_id}/${user_id}`;
  if (device_id && group_id) return `sharing/admin/group/${way}/${device_id}/${group_id}`;
  return withTime(user_id ? `sharing/user/${way}/${user_id}` : `sharing/device/${way}/${id}`);
};

const change =
  (way: 'start' | 'end') =>
  (target: SharingTarget): Step<Promise<boolean>> =>
  async dispatch => {
    const call = backendCall({
      method: `${way}PositionSharing`,
      url: BASE_URL + pathOf(way, target),
      request: url => apiClient.get(url),
    });
    return (await dispatch(call)) !== false;
  };

/** This and the next function give true when the backend has accepted. */
export const startPositionSharing = change('start');
export const endPositionSharing = change('end');

/**
 * Starts or ends the sharing of the user's own position or of one of his trackers. The store takes
 * the outcome, also when the screen that asked was left meanwhile.
 */
export const sharePosition =
  ({ id, user_id }: SharingTarget, isShared: boolean): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const target = { id, user_id };
    const isDone = await dispatch(
      isShared ? startPositionSharing(target) : endPositionSharing(target),
    );
    if (!isDone) return false;
    // Somebody else may have signed in meanwhile.
    const isHimself = user_id && getState().userReducer.data.id === user_id;
    if (isHimself) dispatch(changeUserSetting({ setting: 'sharingPosition', value: isShared }));
    else if (id) dispatch(updateDeviceSharing({ id, value: isShared }));
    const { hunterData } = getState().hunterInfoReducer;
    if (hunterData && hunterData.id === id && hunterData.user_id === user_id)
      dispatch(setHunterData({ ...hunterData, sharingPosition: isShared }));
    return true;
  };
