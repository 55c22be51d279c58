import { isGone } from '../api/lostAnswers';
import { ask } from '../components/ConfirmationModalNew';
import { showSomethingWrong } from '../components/toast';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { getTeams } from '../teams/actions';
import {
  deleteGroupChatAsync,
  getChatsOf,
  leaveGroupChatAsync,
  sleepTeamChatAsync,
  sleepUserChatAsync,
} from './actions';
import { type ChatKind, type ChatSummaryRecord, type Conversation, isSame } from './records';
import { detach } from './sending/files';
import { deleteFromChat, setDraft, setUnsentTexts } from './setters';

/** The id by which the backend knows a chat of the list: for a team's chat the id of the team. */
export const idOf = ({ id, team_id }: ChatSummaryRecord) => team_id ?? id;

const listed =
  (kind: ChatKind): Step<Promise<{ id: number }[] | false>> =>
  async dispatch => {
    const rows = await dispatch(getChatsOf(kind));
    return rows ? rows.map(row => ({ id: idOf(row) })) : false;
  };

/**
 * Whether somebody has removed the user from a group or a team, or has deleted it. Call this after a refusal,
 * which may have other reasons.
 */
export const isPutOut =
  ({ kind, id }: Conversation): Step<Promise<boolean>> =>
  async dispatch =>
    kind !== 'user' && dispatch(isGone(kind === 'team' ? getTeams() : listed(kind), id));

const hiding = { label: 'chat.deleteChat', confirm: 'button.delete' } as const;

const ways = {
  team: { ...hiding, end: sleepTeamChatAsync },
  user: { ...hiding, end: sleepUserChatAsync },
  own: {
    label: 'groupChat.delete.title',
    message: 'groupChat.delete.message',
    confirm: 'button.delete',
    end: deleteGroupChatAsync,
  },
  group: {
    label: 'groupChat.leave.title',
    message: 'groupChat.leave.message',
    confirm: 'button.leave',
    end: leaveGroupChatAsync,
  },
} as const;

/** Drops the texts and files that wait for a group: once it is deleted or left, nothing can be sent there. */
const forgetUnsent =
  (of: Conversation): Step =>
  (dispatch, getState) => {
    const { unsentTexts, attachedFiles } = getState().chatReducer;
    dispatch(setUnsentTexts(unsentTexts.filter(({ to }) => !isSame(to, of))));
    for (const file of attachedFiles) if (isSame(file.to, of)) dispatch(detach(file));
    dispatch(setDraft(of, ''));
  };

type Ending = {
  kind: ChatKind;
  id: number;
  /** A group's owner deletes it, the others leave it. */
  isOwner: boolean;
  /** Runs once the user has agreed, before the request goes out. */
  onSure?: () => void;
};

/**
 * Asks the user, then hides a direct or a team's chat, or deletes or leaves a group. Gives true once the chat
 * is off the list.
 */
export const endChat =
  ({ kind, id, isOwner, onSure }: Ending): Step<Promise<boolean>> =>
  async dispatch => {
    const { label, confirm, end, ...more } = ways[kind === 'group' && isOwner ? 'own' : kind];
    const isSure = await ask({
      label: i18n.t(label),
      messages: 'message' in more ? [{ message: i18n.t(more.message) }] : undefined,
      confirmText: i18n.t(confirm),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isSure) return false;
    onSure?.();
    const isDone = (await dispatch(end(id))) || (await dispatch(isGone(listed(kind), id)));
    if (isDone) dispatch(deleteFromChat(kind, id));
    else showSomethingWrong();
    if (isDone && kind === 'group') dispatch(forgetUnsent({ kind, id }));
    return isDone;
  };
