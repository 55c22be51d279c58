import { isStatus200Reply } from '../api/backendCall';
import { backendSend } from '../api/backendSend';
import { type Attempts, areThere, createOnce } from '../api/lostAnswers';
import { number } from '../api/record';
import type { Step } from '../store/types';
import { changeGroupChatName, getChat, getChatsOf } from './actions';

export const createChatGroup = (name: string) =>
  backendSend({
    method: 'createChatGroup',
    path: 'chat/group',
    fields: { name },
    accepts: isStatus200Reply,
    pick: body => body.data,
    reply: number,
  });

const membersOf =
  (groupId: number): Step<Promise<{ id: number }[] | false>> =>
  async dispatch => {
    const info = await dispatch(getChat({ kind: 'group', id: groupId }));
    return info && (info.users ?? []);
  };

/** Gives true once the users take part, also when only the answer got lost. */
export const addChatGroupUsers =
  (groupId: number, userIds: number[]): Step<Promise<boolean>> =>
  async dispatch => {
    const sent = backendSend({
      method: 'addChatGroupUsers',
      path: `chat/group/add-user-bulk/${groupId}`,
      body: userIds,
      accepts: isStatus200Reply,
    });
    return (await dispatch(sent)) || dispatch(areThere(membersOf(groupId), userIds));
  };

const listGroups = (): Step<Promise<{ id: number; name: string }[] | false>> => async dispatch => {
  const rows = await dispatch(getChatsOf('group'));
  return rows ? rows.map(({ id, name = '' }) => ({ id, name })) : false;
};

type Groups = Attempts<{ name: string }>;

/** Call this before the first try: it notes the groups that exist, to tell a new group from them. */
export const lookBefore = (): Step<Promise<Groups | undefined>> => async dispatch => {
  const groups = await dispatch(listGroups());
  return groups ? { sent: [], known: groups.map(({ id }) => id) } : undefined;
};

/**
 * Creates the group, unless an earlier try has done so. Gives its id once it has the name that was sent last.
 */
export const createGroupOnce =
  (attempts: Groups): Step<Promise<number | undefined>> =>
  async dispatch => {
    const create = ({ name }: { name: string }) => createChatGroup(name);
    const made = await dispatch(createOnce({ create, read: listGroups }, attempts));
    const name = attempts.sent.at(-1)?.name ?? '';
    const isRight =
      made && (made.as.name === name || (await dispatch(changeGroupChatName(made.id, name))));
    return isRight ? made.id : undefined;
  };
