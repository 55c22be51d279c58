/*
 * Does the work behind the switches of the check list: sharing positions, setting a dog's geofence
 * alarm and allowing hunt notifications. Each action notes the press in the log and then gives a
 * promise that tells whether the change was taken, which is the form that `SentRow` expects of its
 * `send`.
 */
import { type ActivityId, activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { getDevicesCombined } from '../../devices/actions';
import { updateGeofenceAlarm } from '../../devices/alarms';
import { notificationTypes } from '../../notifications/records';
import { blockedKinds, changeBlockedKinds } from '../../settings/blockedKinds';
import type { RootState, Step } from '../../store/types';
import { sharePosition } from '../../tracking/sharing';

/**
 * The details are logged as JSON text. Without a second argument the note counts as check list
 * activity.
 */
export const note = (details: object, activityId: ActivityId = activity.huntCheckList) =>
  logAction({ activityId, payload: JSON.stringify(details) });

/**
 * A person is named by `user_id`, whereas `shareDog` names a dog by `id`.
 */
export const shareOwnPosition = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(note({ action: 'on share user location pressed' }));
  const isShared = await dispatch(sharePosition({ user_id: getState().userReducer.data.id }, true));
  dispatch(note({ userSharing: '1' }));
  return isShared;
};

export const shareDog =
  (id: number): Step<Promise<boolean>> =>
  async dispatch => {
    dispatch(note({ devicesSharing: id }));
    const isShared = await dispatch(sharePosition({ id }, true));
    // Refreshes the devices without waiting, so the row gets its result as soon as the sharing is
    // answered. It also runs after a refusal.
    dispatch(getDevicesCombined());
    return isShared;
  };

/** Switches on the alarm for a dog that leaves the hunting ground. */
export const watchDog =
  (id: number): Step<Promise<boolean>> =>
  async dispatch => {
    dispatch(note({ deviceId: id, type: 'geofence', status: 1 }, activity.deviceAlarmChanged));
    const { status } = await dispatch(updateGeofenceAlarm({ id, myDevice: true, value: 1 }));
    dispatch(getDevicesCombined());
    // Only the status 400 counts as a refusal here.
    return status !== 400;
  };

/**
 * Typed as plain strings so that `includes` takes any kind from the blocked list.
 */
const huntTypes: string[] = [
  notificationTypes.hunt_status,
  notificationTypes.planned_hunt_cancelled,
  notificationTypes.planned_hunt_invitation,
  notificationTypes.planned_hunt_update,
  notificationTypes.hunt_sharing,
];

/**
 * One kind that isn't blocked is enough: with four of the five blocked this is still true, and it
 * turns false only when all five are.
 */
export const hasHuntNews = (state: RootState) => {
  const blocked = blockedKinds(state);
  return huntTypes.some(type => !blocked.includes(type));
};

export const allowHuntNews = (): Step<Promise<boolean>> => dispatch => {
  dispatch(note({ huntNotifications: '1' }));
  // Takes the hunt kinds out of the blocked list and keeps the user's other blocked kinds.
  return dispatch(changeBlockedKinds(all => all.filter(kind => !huntTypes.includes(kind))));
};
