/*
 * Checks how chat messages are sorted, cut, marked as seen and merged. The helpers without state
 * are run through tables of inputs and results. The tests of marks and of the hook use a signed-in
 * store with prepared answers to calls. The marks live in variables of the module `seen`, not in
 * the store, so the steps of that test build on each other and must keep their order.
 */
import { act, renderHook } from '@testing-library/react';
import { createElement, type PropsWithChildren } from 'react';
import { storeUser } from '../../account/setters';
import { answering, InApp, signedIn } from '../../app/testKit';
import type { Step } from '../../store/types';
import { chooseChat } from '../open';
import type { ChatMessageRecord, Conversation } from '../records';
import { getFilenameFromUrl, kindOf } from './files';
import { beginningOf, splitLinks } from './links';
import { isNews, markMissed, markSeen } from './seen';
import { merge, useMessages } from './useMessages';

const message = (id: number, changes: Partial<ChatMessageRecord> = {}): ChatMessageRecord => ({
  ...{ id, user_id: 2, name: 'Karin', message: 'Hello', created: '', seen_mine: false },
  ...changes,
});

// `a.MP3` is a voice message because the ending is compared in lower case, but `a.Png` is a
// document: photos are matched against the name as written, and that spelling isn't in the list.
it.each([
  [undefined, undefined, 'text'],
  ['a.mp4', undefined, 'voice'],
  ['a.MP3', undefined, 'voice'],
  ['a.mp4', 'still.jpeg', 'film'],
  ['a.MOV', undefined, 'film'],
  ['a.PNG', undefined, 'photo'],
  ['a.Png', undefined, 'document'],
  ['a.webp', undefined, 'document'],
  ['a.pdf', undefined, 'document'],
])('shows the file %s with the still %s as a %s', (file, video_thumb, kind) => {
  expect(kindOf({ file, video_thumb })).toBe(kind);
});

it('finds the addresses in a message, but draws no thousands of links', () => {
  const text = 'See www.a.example/b?c=1, or (https://d.example).';
  const parts = ['See ', 'www.a.example/b?c=1', ', or (', 'https://d.example', ').'];
  expect(splitLinks(text)).toEqual(parts);
  const flood = 'www.a '.repeat(10_000);
  // 50 links with the words before each make 100 parts, and the joined rest is one more.
  expect(splitLinks(flood)).toHaveLength(101);
  expect(splitLinks(flood).join('')).toBe(flood);
});

it.each([
  ['a word', 'Hello', 5],
  ['a book', 'a'.repeat(500_000), 5002],
  ['empty lines', '\n'.repeat(500_000), 201],
])('shows no more of %s than a chat has room for', (_, text, length) => {
  expect(beginningOf(text)).toHaveLength(length);
});

it.each([
  ['0', true],
  ['1', false],
  [[{ id: 3 }], true],
  [[{ id: 3 }, { id: 1 }], false],
  [undefined, false],
] as const)('a message seen by %j is news: %s', (seen, news) => {
  expect(isNews(message(1, { seen: seen as ChatMessageRecord['seen'] }), 1)).toBe(news);
  // User 2 wrote the message, so it is no news to him whatever `seen` holds.
  expect(isNews(message(1, { seen: seen as ChatMessageRecord['seen'] }), 2)).toBe(false);
});

it("tells what was read once calls get through again, and only in its reader's name", async () => {
  const store = signedIn({ id: 7 });
  const mark = 'POST chat/team/seen/5';
  const marksOf = async (step: Step, isOnline = true) => {
    const { asked } = answering(isOnline ? { [mark]: {} } : {});
    store.dispatch(step as never);
    // Marks go out through a queue of promises, so the call isn't made yet when `dispatch`
    // returns.
    await new Promise(resolve => setTimeout(resolve));
    return asked().filter(call => call === mark);
  };
  expect(await marksOf(markSeen({ kind: 'team', id: 1 }, 5), false)).toEqual([mark]);
  store.dispatch(storeUser({ id: 8 }));
  // The missed mark belongs to reader 7. It stays in the list while user 8 is signed in.
  expect(await marksOf(markMissed())).toEqual([]);
  store.dispatch(storeUser({ id: 7 }));
  expect(await marksOf(markMissed())).toEqual([mark]);
  // The mark has been answered by now and was taken off the missed list, so nothing is left to
  // send.
  expect(await marksOf(markMissed())).toEqual([]);
});

it('lays pages into what is loaded, and leaves alone what has not changed', () => {
  const loaded = [message(5), message(4), message(3)];
  const merged = merge(loaded, [
    message(6),
    message(5, { seen_mine: true }),
    message(4),
    message(2),
  ]);
  expect(merged.map(({ id }) => id)).toEqual([6, 5, 4, 3, 2]);
  expect(merged[1].seen_mine).toBe(true);
  // `toBe` compares identity: an equal copy would pass `toEqual` but cause another drawing.
  expect(merged[2]).toBe(loaded[1]);
  expect(merge(loaded, [message(4)])).toBe(loaded);
});

it.each([
  ['https://s3/uploads/plan.pdf?x=1#a', 'plan.pdf'],
  ['https://s3/uploads/', 'uploads'],
  ['?x', undefined],
])('names the file of %s %s', (url, name) => {
  expect(getFilenameFromUrl(url)).toBe(name);
});

// `loadOlder` goes on from the last id in the list. A late page laid under a newly fetched one
// could leave a stretch between them that is never asked for.
it('a chat opened anew has no gap when older messages come late', async () => {
  const karin: Conversation = { kind: 'user', id: 2 };
  const page = (...ids: number[]) => ({ data: { messages: ids.map(id => message(id)) } });
  let answer = (_: object) => {};
  const older = new Promise(resolve => {
    answer = resolve;
  });
  answering({
    'GET chat/user-v2/2': ({ query }: { query: { type?: string } }) =>
      query.type === 'old' ? older : page(9, 8),
  });
  const store = signedIn();
  store.dispatch(chooseChat(karin));
  const wrapper = ({ children }: PropsWithChildren) => createElement(InApp, { store }, children);
  const open = async () => {
    const chat = renderHook(() => useMessages(karin), { wrapper });
    await act(() => chat.result.current.loadNewer());
    return chat;
  };
  const { result: first, unmount } = await open();
  let loading = Promise.resolve();
  // Not awaited here, as the older page is only answered after the chat was closed and opened
  // again.
  act(() => {
    loading = first.current.loadOlder();
  });
  unmount();
  const { result } = await open();
  answer(page(3, 2));
  await act(() => loading);
  expect(result.current.loaded.map(({ id }) => id)).toEqual([9, 8]);
});
