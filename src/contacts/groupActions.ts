import type { UnknownAction } from '@reduxjs/toolkit';
import { isObjectReply, isStatus200Reply } from '../api/backendCall';
import { backendOutcome } from '../api/backendOutcome';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { areThere } from '../api/lostAnswers';
import { list, number, partial, text } from '../api/record';
import type { PickedPhoto } from '../components/photos';
import { deletePhoto } from '../components/photos/deletePhoto';
import { uploadPhoto } from '../components/photos/uploadPhoto';
import type { RootState, Step } from '../store/types';
import { sharingChange } from './actions';
import {
  type ContactGroupRecord,
  contactGroupMemberRecord,
  contactGroupRecord,
  contactRecord,
  type SharingSetting,
} from './records';
import * as set from './setters';

export const getContactGroups = () =>
  backendRead({
    method: 'getContactGroups',
    path: 'contacts/groups',
    pick: body => body.groups,
    reply: list(contactGroupRecord),
    into: set.setContactGroups,
  });

/** The path, or false when another group is open by now: the answer would be of no use. */
const ofOpenGroup =
  (groupId: number, path: string) =>
  ({ contactsReducer }: RootState) =>
    contactsReducer.activeGroup?.id === groupId && path;

export const getContactGroup = (groupId: number) =>
  backendRead({
    method: 'getContactGroup',
    path: ofOpenGroup(groupId, `contacts/groups/${groupId}`),
    pick: body => body.group,
    reply: contactGroupRecord,
    into: set.setContactGroup,
  });

/** Reads the members of the open group. */
export const getContactGroupContacts = (groupId: number) =>
  backendRead({
    method: 'getContactGroupContacts',
    path: ofOpenGroup(groupId, `contacts/group/contacts/${groupId}`),
    pick: body => body.contacts,
    reply: list(contactGroupMemberRecord),
    into: set.setContactGroupContacts,
  });

/** Reads who could still join the open group. With a pattern only the people who fit it. */
export const getContactsForGroup = (groupId: number, pattern = '') =>
  backendRead({
    method: 'getContactsForGroup',
    hidesQuery: true,
    path: ofOpenGroup(
      groupId,
      `contacts/for-group/${groupId}${pattern && `?pattern=${encodeURIComponent(pattern)}`}`,
    ),
    pick: body => body.contacts,
    reply: list(contactRecord),
    into: set.setContactsForGroup,
  });

const controlled = {
  method: 'getActiveGroupAdminDevices',
  pick: (body: Record<string, unknown>) => body.data ?? [],
  reply: list(number),
};

/** Stores the user's own trackers over which the open group has full control. */
export const getActiveGroupAdminDevices = () =>
  backendRead({
    ...controlled,
    path: ({ contactsReducer: { activeGroup } }) =>
      activeGroup !== null && `sharing/admin/group/devices?id=${activeGroup.id}`,
    into: set.setActiveGroupAdminDevices,
  });

/** Gives the user's own trackers over which a group has full control, whichever group is open. */
export const readGroupAdminDevices = (groupId: number) =>
  backendRead({ ...controlled, path: `sharing/admin/group/devices?id=${groupId}` });

/** Creates a group of these accounts and gives its id. */
export const createContactGroup = (name: string, userIds: number[]) =>
  backendSend({
    method: 'createContactGroup',
    path: 'contacts/group/create',
    body: { name, userIds },
    pick: body => body.data,
    reply: number,
  });

/** Sends a change of a group and shows it at once, unless another group is open by now. */
const change =
  (
    groupId: number,
    sent: Step<Promise<boolean>>,
    show: (group: ContactGroupRecord) => UnknownAction,
  ): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(sent))) return false;
    const { activeGroup } = getState().contactsReducer;
    if (activeGroup?.id === groupId) dispatch(show(activeGroup));
    return true;
  };

export const updateContactGroupName = (groupId: number, name: string) =>
  change(
    groupId,
    backendSend({
      method: 'updateContactGroupName',
      verb: 'put',
      path: `contacts/group-name/${groupId}`,
      body: { name },
    }),
    group => set.setContactGroup({ ...group, name }),
  );

/**
 * Adds accounts to a group. If the answer got lost, the list of members tells whether they are in
 * it, as long as the group is open.
 */
export const updateContactGroupContacts =
  (groupId: number, userIds: number[]): Step<Promise<boolean>> =>
  async dispatch => {
    const sent = backendSend({
      method: 'updateContactGroupContacts',
      verb: 'put',
      path: `contacts/group-contacts/${groupId}`,
      body: { userIds },
    });
    const members = getContactGroupContacts(groupId);
    return (await dispatch(sent)) || dispatch(areThere(members, userIds));
  };

export const uploadContactGroupPhoto =
  (groupId: number, photo: PickedPhoto): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const stored = await dispatch(
      uploadPhoto({
        method: 'uploadContactGroupPhoto',
        owner: `contacts/group/${groupId}`,
        photo,
        reply: partial({ photo: text }),
      }),
    );
    if (!stored) return false;
    const isOpen = getState().contactsReducer.activeGroup?.id === groupId;
    if (stored.photo && isOpen) dispatch(set.groupPhotoUpdated(stored.photo));
    return true;
  };

export const deleteContactGroupPhoto = (groupId: number) =>
  change(
    groupId,
    deletePhoto({ method: 'deleteContactGroupPhoto', owner: `contacts/group/${groupId}` }),
    () => set.groupPhotoDeleted(),
  );

export const deleteContactGroup =
  (groupId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const sent = backendSend({
      method: 'deleteContactGroup',
      verb: 'delete',
      path: `contacts/group/${groupId}`,
    });
    const isDone = await dispatch(sent);
    if (isDone) dispatch(set.contactGroupDeleted(groupId));
    return isDone;
  };

type Reply = Parameters<typeof isObjectReply>[0];
const hasResult = (reply: Reply) => isObjectReply(reply) && Boolean(reply.data.result);

/** Removes a member, named by his account's id. */
export const deleteGroupContact = (groupId: number, contactId: number) =>
  change(
    groupId,
    backendSend({
      method: 'deleteGroupContact',
      verb: 'delete',
      path: `contacts/group-contact/${groupId}`,
      body: { contactId },
      accepts: hasResult,
    }),
    () => set.groupContactDeleted(contactId),
  );

export const leaveContactGroup = (groupId: number) =>
  backendSend({
    method: 'leaveContactGroup',
    verb: 'delete',
    path: `contacts/leave-group/${groupId}`,
    accepts: hasResult,
  });

const sendSharing = (method: string, path: string, body: object) =>
  backendSend({ method, verb: 'put', path, body, logsBody: true, accepts: isStatus200Reply });

/** Decides whether the members of the user's own group see him or his dogs. */
export const updateContactGroupSharing = (
  groupId: number,
  setting: SharingSetting,
  isShared: boolean,
) =>
  change(
    groupId,
    sendSharing(
      'updateContactGroupSharing',
      `contacts/group/share/${groupId}`,
      sharingChange(groupId, setting, isShared),
    ),
    group => set.setContactGroup({ ...group, [setting]: Number(isShared) }),
  );

/**
 * Decides whether the members of somebody else's group see the user or his dogs. `memberId` is the
 * user's account.
 */
export const updateMemberContactGroupSharing = (
  groupId: number,
  memberId: number,
  shared: SharingSetting,
  isShared: boolean,
) => {
  const setting = `group_${shared}`;
  const value = Number(isShared);
  const body = { id: groupId, setting, value };
  return change(
    groupId,
    sendSharing('updateMemberContactGroupSharing', `contacts/group/share/member/${groupId}`, body),
    ({ contacts }) =>
      set.setContactGroupContacts(
        contacts.map(member =>
          member.contact_user_id === memberId ? { ...member, [setting]: value } : member,
        ),
      ),
  );
};

export const joinContactGroup = (groupId: string) =>
  backendOutcome('joinContactGroup', `contacts/group/join/${groupId}`);
