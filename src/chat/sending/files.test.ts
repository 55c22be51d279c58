/*
 * Checks that files waiting in a conversation arrive once each, even when answers get lost,
 * uploads are refused or pages hang. A played backend takes one planned way per upload and keeps
 * the messages it has stored, so a test can compare what arrived with what still waits in the
 * store.
 */
import { answering, signedIn } from '../../app/testKit';
import { signedOut } from '../../store/makeReducer';
import type { Conversation } from '../records';
import { attach, sendFiles } from './files';
import { forgetNewest } from './newest';

jest.mock('../../components/toast', () => ({
  hideToast: jest.fn(),
  showSomethingWrong: jest.fn(),
}));
// The part is a File that bears the photo's name, which the played backend reads to record what
// arrived.
jest.mock('../../platform/uploadPart', () => ({
  uploadPart: async ({ name }: { name: string }) => new File([''], name),
}));
jest.mock('../../platform/keptPhotos', () => ({
  keptPhotos: { keep: async (file: object) => file, forget: jest.fn() },
}));

const ME = 1;
const team: Conversation = { kind: 'team', id: 5 };
const karin: Conversation = { kind: 'user', id: 2 };

/**
 * With 'arrives unheard' the message is stored but the answer is an error. With 'gets lost' the
 * error is the same and nothing is stored, so the sender can tell them apart only by looking at
 * the messages.
 */
type Way = 'arrives' | 'arrives unheard' | 'gets lost' | 'is refused';

/** A backend that takes photos for a team. After `pages` pages of messages the next one never comes. */
const playBackend = (ways: Way[], pages = Number.POSITIVE_INFINITY) => {
  const messages = [{ id: 7, user_id: ME, message: '', file: 'old.jpg', created: '2027-01-01' }];
  signedIn({ id: ME }).dispatch(forgetNewest(team));
  const { asked } = answering({
    'GET chat/team-v2/5': async () => {
      // Counts down before it compares: with `pages` at 1 the first request gets its answer and
      // the second waits forever. Infinity never runs out.
      pages -= 1;
      if (pages < 0) await new Promise(() => undefined);
      return { status: 200, data: { messages: [...messages].reverse() } };
    },
    'POST chat/team/upload/image/5': ({ body }: { body: { file: File } }) => {
      const way = ways.shift();
      if (way === 'is refused') return { status: 413 };
      // Ids follow on from the old message's 7, so the first photo gets 8 and the second 9.
      // Sending recognises its own file by such a higher id.
      if (way !== 'gets lost')
        messages.push({ ...messages[0], id: messages.length + 7, file: body.file.name });
      return way === 'arrives'
        ? { status: 200, data: messages.at(-1)?.id }
        : new Error('Network Error');
    },
  });
  // Leaves out old.jpg, which was there from the start.
  return { asked, arrived: () => messages.slice(1).map(({ file }) => file) };
};

// Each row gives the ways of the uploads, then what has arrived and what still waits after the
// first press.
it.each<[string, Way[], string[], string[]]>([
  ['leaves with what has arrived', ['arrives', 'arrives'], ['a.jpg', 'b.jpg'], []],
  [
    'knows one of which only the answer was lost',
    ['arrives unheard', 'arrives'],
    ['a.jpg', 'b.jpg'],
    [],
  ],
  ['keeps a refused one', ['is refused', 'arrives'], ['b.jpg'], ['a.jpg']],
  ['keeps a lost one', ['arrives', 'gets lost'], ['a.jpg'], ['b.jpg']],
  ['sends none past one that may still arrive', ['gets lost'], [], ['a.jpg', 'b.jpg']],
])('%s', async (_, ways, arrived, left) => {
  const backend = playBackend(ways);
  const { dispatch, getState } = signedIn({ id: ME });
  const namesLeft = () => getState().chatReducer.attachedFiles.map(({ file }) => file.fileName);
  for (const fileName of ['a.jpg', 'b.jpg'])
    await dispatch(attach({ type: 'image', to: team, file: { uri: fileName, fileName } }));
  await dispatch(attach({ type: 'image', to: karin, file: { uri: 'c', fileName: 'for Karin' } }));

  // Two presses at once. The first marks the conversation as under way before it waits for
  // anything, so the second returns without sending.
  await Promise.all([dispatch(sendFiles(team)), dispatch(sendFiles(team))]);
  expect(backend.arrived()).toEqual(arrived);
  expect(namesLeft()).toEqual([...left, 'for Karin']);

  ways.push('arrives', 'arrives');
  await dispatch(sendFiles(team));
  // Sorted because a refused a.jpg arrives after b.jpg. Nothing may appear twice, not even the
  // photo whose answer was lost.
  expect(backend.arrived().sort()).toEqual(['a.jpg', 'b.jpg']);
  expect(namesLeft()).toEqual(['for Karin']);
});

it('looks for one that may have arrived before others go out, which would pass for it', async () => {
  const backend = playBackend(['arrives', 'arrives']);
  const { dispatch, getState } = signedIn({ id: ME });
  const photo = (fileName: string) => ({ uri: fileName, fileName });
  await dispatch(attach({ type: 'image', to: team, file: photo('new.jpg') }));
  // Attached last but sent first, because its `after` says that it may have arrived. Sent before
  // it, new.jpg would become message 8, which is above 7 and would pass for lost.jpg.
  await dispatch(attach({ type: 'image', to: team, file: photo('lost.jpg'), after: 7 }));
  await dispatch(sendFiles(team));
  expect(backend.arrived().sort()).toEqual(['lost.jpg', 'new.jpg']);
  expect(getState().chatReducer.attachedFiles).toEqual([]);
});

it('sends the next one though the page that shows the first is late', async () => {
  // With a single page to give, a later request never settles. If sendFiles awaited the page after
  // each arrival, this test would hang.
  const backend = playBackend(['arrives', 'arrives'], 1);
  const { dispatch } = signedIn({ id: ME });
  for (const fileName of ['a.jpg', 'b.jpg'])
    await dispatch(attach({ type: 'image', to: team, file: { uri: fileName, fileName } }));
  await dispatch(sendFiles(team));
  expect(backend.arrived()).toEqual(['a.jpg', 'b.jpg']);
});

it('keeps no recording that ends after its speaker was signed out', async () => {
  const { dispatch, getState } = signedIn({ id: ME });
  // The user is signed out before attach begins, so it finds no user id and drops the file instead
  // of storing it.
  dispatch(signedOut());
  await dispatch(attach({ type: 'image', to: team, file: { uri: 'a' } }));
  expect(getState().chatReducer.attachedFiles).toEqual([]);
});
