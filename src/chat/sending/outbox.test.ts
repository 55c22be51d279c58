import { storeUser } from '../../account/setters';
import { storedRecords } from '../../app/storedRecords';
import { answering, signedIn } from '../../app/testKit';
import { signedOut } from '../../store/makeReducer';
import { createPersistor } from '../../store/persistence';
import { getChatV2 } from '../actions';
import type { Conversation } from '../records';
import { setUnsentTexts } from '../setters';
import { forgetNewest } from './newest';
import { sendText, sendUnsent } from './outbox';

jest.mock('../../components/toast', () => ({
  hideToast: jest.fn(),
  showSomethingWrong: jest.fn(),
}));

const [ME, KARIN] = [1, 2];
const karin: Conversation = { kind: 'user', id: KARIN };

/** What becomes of a text on its way to the backend. */
type Way = 'arrives' | 'arrives unheard' | 'gets lost' | 'is refused' | 'finds no session';

type Asked = { query: Record<string, string>; body: unknown };

/** A backend that knows one conversation. Its old message has the same words as a text that is sent. */
const playBackend = (ways: Way[]) => {
  const messages = [{ id: 7, user_id: ME, message: 'Hello', created: '2027-01-01 10:00:00' }];
  const lost = new Error('Network Error');
  let isOnline = true;
  signedIn({ id: ME }).dispatch(forgetNewest(karin));
  const answers = answering(<Record<string, (request: Asked) => unknown>>{
    'GET chat/user-v2/2': ({ query }) => {
      if (!isOnline) return lost;
      const since = messages.filter(({ id }) => id > (Number(query.id) || 0));
      return { status: 200, data: { messages: since.reverse() } };
    },
    'GET chat/group-v2/1': () => ({ status: 403 }),
    'GET chat/team-v2/2': () => new Promise(() => undefined),
    'POST chat/user/2': ({ body }) => {
      const way = isOnline ? (ways.shift() ?? 'arrives') : 'gets lost';
      if (way === 'arrives' || way === 'arrives unheard') {
        const { message } = body as { message: string };
        messages.push({ ...messages[0], id: messages.length + 7, message });
      }
      if (way === 'is refused') return { status: 403 };
      if (way === 'finds no session') return 'HTTP 401 Unauthorized - WebApplicationException';
      return way === 'arrives' ? { status: 200 } : lost;
    },
  });
  return {
    ...answers,
    arrived: () => messages.slice(1).map(({ message }) => message),
    go: (online: boolean) => {
      isOnline = online;
    },
  };
};

const settle = async () => {
  for (let turn = 0; turn < 300; turn++) await Promise.resolve();
};

const answersLeft = ({ getState }: ReturnType<typeof signedIn>) =>
  getState().chatReducer.unsentTexts.map(({ answer = 'none' }) => answer);

const all = ['Hello', 'Hello', 'Bye'];

it.each<[string, Way[], string[], string[]]>([
  ['one after the other', [], all, []],
  ['once, when only the answer is lost', ['arrives unheard'], all, []],
  ['again, when it got lost itself', ['gets lost'], all, []],
  ['again, after the session was lost', ['finds no session'], all, []],
  ['past one that is refused', ['arrives', 'is refused'], ['Hello', 'Bye'], ['refused']],
  ['nothing past one without an answer', ['gets lost', 'gets lost'], [], ['none', 'none', 'none']],
])('sends %s', async (_, ways, arrived, left) => {
  const backend = playBackend(ways);
  const store = signedIn({ id: ME });
  for (const text of all) store.dispatch(sendText(karin, text));
  await settle();
  expect(backend.arrived()).toEqual(arrived);
  expect(answersLeft(store)).toEqual(left);
});

it('sends what was written in a dead spot later, each text once, also after a restart', async () => {
  const backend = playBackend(['arrives unheard']);
  const store = signedIn({ id: ME });
  backend.go(false);
  store.dispatch(sendText(karin, 'Hello'));
  await settle();
  backend.go(true);
  store.dispatch(sendText(karin, 'Bye'));
  backend.go(false);
  await settle();
  expect(answersLeft(store)).toEqual(['none', 'none']);

  const restarted = signedIn({ id: ME });
  restarted.dispatch(setUnsentTexts(store.getState().chatReducer.unsentTexts));
  backend.go(true);
  await restarted.dispatch(sendUnsent());
  expect(backend.arrived()).toEqual(['Hello', 'Bye']);
  expect(answersLeft(restarted)).toEqual([]);
});

it('takes no old message for a new one of the same words after the newest were deleted', async () => {
  const backend = playBackend(['gets lost']);
  const store = signedIn({ id: ME });
  const DELETED = 8;
  expect(await store.dispatch(getChatV2(karin, DELETED, 'new'))).toEqual([]);
  store.dispatch(sendText(karin, 'Hello'));
  await settle();
  expect(backend.arrived()).toEqual(['Hello']);
});

it('lets a conversation without an answer, or without its writer, hold up no other one', async () => {
  const backend = playBackend([]);
  const store = signedIn({ id: ME });
  store.dispatch(sendText({ kind: 'team', id: 2 }, 'Nobody knows when the answer comes'));
  store.dispatch(sendText({ kind: 'team', id: 1 }, 'Nobody answers'));
  store.dispatch(sendText({ kind: 'group', id: 1 }, 'I was put out'));
  store.dispatch(sendText(karin, 'Hello'));
  await settle();
  expect(backend.arrived()).toEqual(['Hello']);
  expect(answersLeft(store)).toEqual(['none', 'none', 'refused']);
});

it('ends with its writer: nothing goes out in the name of the next user', async () => {
  const backend = playBackend([]);
  const store = signedIn({ id: ME });
  for (const text of all) store.dispatch(sendText(karin, text));
  store.dispatch(signedOut());
  store.dispatch(storeUser({ id: 3 }));
  await settle();
  expect(backend.arrived()).toEqual([]);
});

it('stores a text at once: it has left the field, and the app may end at any moment', async () => {
  playBackend([]).go(false);
  const store = signedIn({ id: ME });
  const written: object[] = [];
  const storage = {
    read: async () => undefined,
    write: async (_key: string, value: unknown) => {
      written.push(value as object);
    },
    remove: async () => {},
  };
  const gather = 1_000_000;
  await createPersistor({ store, storage, records: storedRecords, kinds: {}, gather }).restored;
  store.dispatch(sendText(karin, 'Hello'));
  expect(written).toContainEqual({
    drafts: {},
    unsentTexts: [expect.objectContaining({ to: karin })],
  });
});
