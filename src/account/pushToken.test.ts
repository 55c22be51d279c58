/*
 * Runs registerPhone on fake timers and counts how often the backend is told of the phone in
 * stretches of ten minutes. Each test starts with a push address at hand, starts the registration
 * without awaiting it, and lets toldIn move the clock while choosing the answers.
 */
import { answering, signedIn } from '../app/testKit';
import { push } from '../platform/push';
import { logout } from './actions';
import { registerPhone } from './pushToken';
import { storeUser } from './setters';

jest.mock('../platform/push');
jest.useFakeTimers();

const TELL = 'POST users/set-device-token';

/** How often the backend is told in each of the next stretches of ten minutes, and what it answers then. */
const toldIn = async (answers: unknown[]) => {
  const told: number[] = [];
  for (const answer of answers) {
    // Set up anew for each stretch, so the count covers that stretch alone.
    const { requests } = answering({ [TELL]: answer, 'DELETE users/delete-device-token': {} });
    // The async variant lets promises settle between timers; the loop awaits each try before it
    // sets its next pause.
    await jest.advanceTimersByTimeAsync(600_000);
    told.push(requests.filter(({ call }) => call === TELL).length);
  }
  return told;
};

beforeEach(() => {
  jest.mocked(push.token).mockResolvedValue('push-address');
  jest.mocked(push.dropToken).mockResolvedValue();
});

it('tells the backend of the phone until it has heard, ever more rarely', async () => {
  const store = signedIn();
  store.dispatch(registerPhone());
  const answers = ['<h1>502 Bad Gateway</h1>', new Error('Network Error'), {}, {}];
  // Six tries while the pauses double, two once they have reached their limit of five minutes, one
  // that is heard at last, then none. The first answer shows that an HTML page does not count as
  // heard.
  expect(await toldIn(answers)).toEqual([6, 2, 1, 0]);
  expect(store.getState().userReducer.token).toBe('push-address');
});

it('waits for an address that the phone does not have yet', async () => {
  // Only the first request for an address fails. That try sends nothing, so the single request
  // counted comes from the next one.
  jest.mocked(push.token).mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'));
  const store = signedIn();
  store.dispatch(registerPhone());
  expect(await toldIn([{}])).toEqual([1]);
});

it.each([
  ['he has signed out', logout()],
  ['somebody else has signed in', storeUser({ id: 2 })],
])('tells nothing more once %s', async (_case, next) => {
  const store = signedIn();
  store.dispatch(registerPhone());
  // Leaves the loop waiting in a pause, so the change of user below happens between two tries.
  await toldIn([new Error('Network Error')]);
  store.dispatch(next as ReturnType<typeof storeUser>);
  // The backend would accept now, so zero means that the loop has stopped by itself.
  expect(await toldIn([{}])).toEqual([0]);
});
