import { type ActivityId, activity } from '../api/activities';
import { logAction } from '../api/log';
import { showFailure } from '../components/toast';
import type { Step } from '../store/types';
import { endPositionSharing, type SharingTarget, startPositionSharing } from '../tracking/sharing';
import {
  getActiveContactAdminDevices,
  getContacts,
  readContactAdminDevices,
  updateContactSharing,
} from './actions';
import {
  getActiveGroupAdminDevices,
  getContactGroup,
  getContactGroupContacts,
  readGroupAdminDevices,
  updateContactGroupSharing,
  updateMemberContactGroupSharing,
} from './groupActions';
import type { ContactGroupRecord, ContactRecord, SharingSetting } from './records';

/** The contact or the group with whom the user shares positions. */
export type Peer = {
  target: SharingTarget;
  name: string;
  /** Whether the user still looks at the screen on which he has switched the sharing. */
  isInFront: () => boolean;
  share: (setting: SharingSetting, isShared: boolean) => Step<Promise<boolean>>;
  /** Reads again what the peer may see, as the backend has it. */
  refresh: () => Step<Promise<unknown>>;
  /** Gives the user's own trackers that the peer may command. */
  findControlled: () => Step<Promise<number[] | false>>;
  /** Reads the trackers that the peer may command, and shows them on the open screen. */
  getControlled: () => Step<Promise<number[] | false>>;
  /**
   * Whether the sharing ends again if the user is then asked to share his own position, too, and
   * doesn't.
   */
  isTakenBack: boolean;
  activityId: ActivityId;
  logged: (setting: SharingSetting, isShared: boolean) => object;
};

export const contactPeer = (
  { contact_user_id: accountId = 0, name }: Pick<ContactRecord, 'contact_user_id' | 'name'>,
  isInFront: Peer['isInFront'],
): Peer => ({
  target: { user_id: accountId },
  name,
  isInFront,
  share: (setting, isShared) => updateContactSharing(accountId, setting, isShared),
  refresh: getContacts,
  findControlled: () => readContactAdminDevices(accountId),
  getControlled: getActiveContactAdminDevices,
  isTakenBack: true,
  activityId: activity.contactSharingSwitched,
  logged: (setting, value) => ({ setting, value }),
});

/**
 * The peer for a group. The backend keeps the owner's decision with the group, and a member's
 * decision with his entry.
 */
export const groupPeer = (
  { id, user_id, name }: ContactGroupRecord,
  userId: number,
  isInFront: Peer['isInFront'],
): Peer => {
  const isMine = user_id === userId;
  return {
    target: { group_id: id },
    name,
    isInFront,
    share: (setting, isShared) =>
      isMine
        ? updateContactGroupSharing(id, setting, isShared)
        : updateMemberContactGroupSharing(id, userId, setting, isShared),
    refresh: () => (isMine ? getContactGroup(id) : getContactGroupContacts(id)),
    findControlled: () => readGroupAdminDevices(id),
    getControlled: getActiveGroupAdminDevices,
    isTakenBack: false,
    activityId: activity.groupLeftOrSharing,
    logged: (setting, isShared) => ({
      setting: isMine ? setting : `group_${setting}`,
      value: Number(isShared),
    }),
  };
};

const tellRefusal = ({ name, isInFront }: Peer) =>
  showFailure('contacts.errorMessage', {
    title: 'contacts.error',
    about: isInFront() ? undefined : name,
    lasts: 2500,
  });

/**
 * Takes the peer's rights to command all trackers. Asks the backend for them first: this phone may
 * not know all, and another contact may be open by now.
 */
const withdrawControl =
  ({ target, findControlled, getControlled }: Peer): Step<Promise<boolean>> =>
  async dispatch => {
    const given = await dispatch(findControlled());
    if (given === false) return false;
    if (given.length === 0) {
      dispatch(getControlled());
      return true;
    }
    const ends = given.map(device_id => endPositionSharing({ ...target, device_id }));
    await Promise.all(ends.map(end => dispatch(end)));
    const [left] = await Promise.all([dispatch(findControlled()), dispatch(getControlled())]);
    return left !== false && left.length === 0;
  };

/** Decides whether the peer sees the user or his dogs. Tells the user when it has failed. */
export const shareWith =
  (peer: Peer, setting: SharingSetting, isShared: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    // A peer who may no longer see the dogs must not command them either.
    const isReady =
      isShared || setting === 'user_sharing' || (await dispatch(withdrawControl(peer)));
    const isDone = isReady && (await dispatch(peer.share(setting, isShared)));
    const payload = JSON.stringify(peer.logged(setting, isShared));
    dispatch(logAction({ activityId: peer.activityId, payload }));
    if (isDone) return true;
    // Perhaps only the answer got lost, and a switch that says "off" must not hide that somebody is
    // seen.
    dispatch(peer.refresh());
    tellRefusal(peer);
    return false;
  };

/**
 * Gives the peer the right to command a tracker, or takes it. Always gives false, as the switch
 * follows the list that is read afterwards.
 */
export const shareControl =
  (peer: Peer, device_id: number, isGiven: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    const { target, getControlled } = peer;
    const change = isGiven ? startPositionSharing : endPositionSharing;
    const isDone = await dispatch(change({ ...target, device_id }));
    await dispatch(getControlled());
    if (!isDone) tellRefusal(peer);
    return false;
  };

/**
 * Takes all rights to command trackers at once. Gives false, as the switch follows the list that is
 * read afterwards.
 */
export const endControl =
  (peer: Peer): Step<Promise<boolean>> =>
  async dispatch => {
    if (!(await dispatch(withdrawControl(peer)))) tellRefusal(peer);
    return false;
  };
