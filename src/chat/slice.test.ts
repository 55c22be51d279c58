/*
 * Runs actions through the chat reducer from its initial state and compares what they leave
 * behind. No store or backend takes part, so a case depends only on the actions it lists and their
 * order.
 */
import {
  DELETE_CHAT_MESSAGE,
  DELETE_FROM_CHAT,
  GET_CHAT,
  GET_CHAT_SUMMARY,
  RESET_ACTIVE_CHAT_TYPE,
} from './records';
import {
  chatSetTyping,
  setActiveChatGroupThread,
  setActiveChatType,
  setActiveChatUser,
} from './setters';
import { chatReducer } from './slice';

type Action = Parameters<typeof chatReducer>[1];
const after = (...actions: Action[]) =>
  actions.reduce<ReturnType<typeof chatReducer>>(chatReducer, chatReducer(undefined, { type: '' }));

/**
 * The number 7 occurs in three rows with different meanings. Deleting team 7 must take only the
 * first row, by its `team_id`; deleting group 7 only the second, by its `id`. The third shares
 * that `id` but belongs to team 8.
 */
const rows = [{ id: 1, team_id: 7 }, { id: 7, users: [] }, { id: 7, team_id: 8 }, { id: 9 }];

it.each([
  ['team', [7, 7, 9]],
  ['group', [1, 7, 9]],
])('takes a %s off the list of chats', (type, left) => {
  const state = after(
    { type: GET_CHAT_SUMMARY, payload: rows },
    { type: DELETE_FROM_CHAT, payload: { type, id: 7 } },
  );
  expect(state.messagesSummary.map(({ id }) => id)).toEqual(left);
});

it('deletes a message by its id as a number or as a text, and survives a reply without any', () => {
  const page = { type: GET_CHAT, payload: { messages: [{ id: 12 }, { id: 13 }], info: {} } };
  expect(after(page, { type: DELETE_CHAT_MESSAGE, payload: '12' }).messages).toEqual([{ id: 13 }]);
  expect(after(page, { type: GET_CHAT, payload: {} }).messages).toEqual([]);
});

it('closes a conversation and remembers its kind', () => {
  const state = after(setActiveChatType('group'), setActiveChatGroupThread({ id: 4 }), {
    type: RESET_ACTIVE_CHAT_TYPE,
  });
  expect(state).toMatchObject({ activeType: 'group', activeGroup: null });
});

it('opens a conversation in which nobody is typing yet', () => {
  const karin = { user_id: 4, name: 'Karin' };
  // Typing is switched on first, so the false can only come from opening the chat.
  const { typing, activeUser } = after(chatSetTyping(true), setActiveChatUser(karin));
  expect([typing, activeUser]).toEqual([false, karin]);
});
