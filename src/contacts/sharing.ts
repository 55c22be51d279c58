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

/** Whom the user shares with: the contact or the group that is open. */
export type Peer = {
  target: SharingTarget;
  name: string;
  /** Whether the screen on which the user decides this is still in front of him. */
  isInFront: () => boolean;
  share: (setting: SharingSetting, isShared: boolean) => Step<Promise<boolean>>;
  /** Brings what the peer sees, as the backend has it now. */
  refresh: () => Step<Promise<unknown>>;
  /** The own trackers that the peer may command. */
  findControlled: () => Step<Promise<number[] | false>>;
  /** Shows them on the open screen. */
  getControlled: () => Step<Promise<number[] | false>>;
  /**
   * Whether to end the sharing again when the user is asked to show his own position, too, and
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
 * For the group's owner the backend keeps the decision with the group, for a member with his entry.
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
 * Takes the rights to all trackers, whatever this phone knew of them, and though the user may have
 * gone on to somebody else.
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

/** Decides whether the peer sees the user or his dogs. A refusal is told. */
export const shareWith =
  (peer: Peer, setting: SharingSetting, isShared: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    // Whoever may no longer see the dogs must not command them either.
    const isReady =
      isShared || setting === 'user_sharing' || (await dispatch(withdrawControl(peer)));
    const isDone = isReady && (await dispatch(peer.share(setting, isShared)));
    const payload = JSON.stringify(peer.logged(setting, isShared));
    dispatch(logAction({ activityId: peer.activityId, payload }));
    if (isDone) return true;
    // Perhaps only the answer got lost: nobody may be seen behind a switch that says "off".
    dispatch(peer.refresh());
    tellRefusal(peer);
    return false;
  };

/** Gives the peer the right to command a tracker, or takes it. The fetched list tells the outcome. */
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

/** The one switch for all rights: its "off" leaves none. */
export const endControl =
  (peer: Peer): Step<Promise<boolean>> =>
  async dispatch => {
    if (!(await dispatch(withdrawControl(peer)))) tellRefusal(peer);
    return false;
  };
