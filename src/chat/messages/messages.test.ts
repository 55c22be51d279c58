import type { ChatMessageRecord } from '../records';
import { getFilenameFromUrl, kindOf } from './files';
import { isNews } from './seen';
import { merge } from './useMessages';

const message = (id: number, changes: Partial<ChatMessageRecord> = {}): ChatMessageRecord => ({
  ...{ id, user_id: 2, name: 'Karin', message: 'Hello', created: '', seen_mine: false },
  ...changes,
});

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

it.each([
  ['0', true],
  ['1', false],
  [[{ id: 3 }], true],
  [[{ id: 3 }, { id: 1 }], false],
  [undefined, false],
] as const)('a message seen by %j is news: %s', (seen, news) => {
  expect(isNews(message(1, { seen: seen as ChatMessageRecord['seen'] }), 1)).toBe(news);
  expect(isNews(message(1, { seen: seen as ChatMessageRecord['seen'] }), 2)).toBe(false);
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
