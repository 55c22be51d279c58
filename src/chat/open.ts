/*
 * Puts the chosen conversation into the store, with one setter per kind.
 */
import type { Step } from '../store/types';
import type { OpenConversation } from './selectors';
import {
  setActiveChatGroupThread,
  setActiveChatTeam,
  setActiveChatType,
  setActiveChatUser,
} from './setters';

/** Sets the conversation that the screen "Chat" shows. */
export const chooseChat =
  ({ kind, id, name = '' }: OpenConversation): Step =>
  dispatch => {
    if (kind === 'team') dispatch(setActiveChatTeam({ id, name }));
    else if (kind === 'group') dispatch(setActiveChatGroupThread({ id, name }));
    else dispatch(setActiveChatUser({ user_id: id, name }));
    // Comes last, so that the conversation is already set when its kind becomes the active one.
    dispatch(setActiveChatType(kind));
  };
