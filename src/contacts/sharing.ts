import { activity } from '../api/activities';
import { logAction } from '../api/log';
import { showFailure } from '../components/toast';
import type { Step } from '../store/types';
import { endPositionSharing, startPositionSharing } from '../tracking/sharing';
import { getActiveContactAdminDevices, updateContactSharing } from './actions';
import type { SharingSetting } from './records';

const tellRefusal = () =>
  showFailure('contacts.errorMessage', { title: 'contacts.error', lasts: 2500 });

/** Whoever may no longer see the dogs must not command them either. */
const withdrawControl =
  (accountId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const given = await dispatch(getActiveContactAdminDevices());
    if (given === false || given.length === 0) return given !== false;
    const ends = given.map(device_id => endPositionSharing({ device_id, user_id: accountId }));
    await Promise.all(ends.map(end => dispatch(end)));
    const left = await dispatch(getActiveContactAdminDevices());
    return left !== false && left.length === 0;
  };

/** Decides whether the open contact sees the user or his dogs. A refusal is told. */
export const shareWithContact =
  (accountId: number, setting: SharingSetting, isShared: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    const isReady =
      isShared || setting === 'user_sharing' || (await dispatch(withdrawControl(accountId)));
    const isDone = isReady && (await dispatch(updateContactSharing(accountId, setting, isShared)));
    const payload = JSON.stringify({ setting, value: isShared });
    dispatch(logAction({ activityId: activity.contactSharingSwitched, payload }));
    if (!isDone) tellRefusal();
    return isDone;
  };

/** Gives the open contact the right to command a tracker, or takes it. The list tells the outcome. */
export const shareControl =
  (accountId: number, device_id: number, isGiven: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    const change = isGiven ? startPositionSharing : endPositionSharing;
    const isDone = await dispatch(change({ device_id, user_id: accountId }));
    await dispatch(getActiveContactAdminDevices());
    if (!isDone) tellRefusal();
    return false;
  };
