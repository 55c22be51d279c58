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

/** What the backend knows a chat of the list by. */
export const idOf = ({ id, team_id }: ChatSummaryRecord) => team_id ?? id;

const listed =
  (kind: ChatKind): Step<Promise<{ id: number }[] | false>> =>
  async dispatch => {
    const rows = await dispatch(getChatsOf(kind));
    return rows ? rows.map(row => ({ id: idOf(row) })) : false;
  };

/**
 * Whether somebody else has put the user out of a group or a team, or has ended it. To be asked after a
 * refusal, which may have other reasons.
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

/** Nothing can be sent to a group any more that is deleted or left. */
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
  /** The user has agreed, and it begins. */
  onSure?: () => void;
};

/** Hides a direct or a team's chat, deletes or leaves a group. True once it is off the list. */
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
