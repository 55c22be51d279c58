/*
 * Checks how changes to a user's blocked kinds reach the backend when they come faster than its
 * answers, when a request fails and when the user changes. Each test holds the answers back and
 * compares the lists sent with the list in the store.
 */
import { storeUser } from '../account/setters';
import { answering, signedIn } from '../app/testKit';
import { changeBlockedKinds } from './blockedKinds';

/**
 * Passes a function of the list, not a finished list, so that quick changes build on one another.
 */
const add = (kind: string) => changeBlockedKinds(kinds => [...kinds, kind]);
const settle = () => new Promise(resolve => setTimeout(resolve));

const begin = () => {
  // One entry for each request, in order; calling it answers the request and waits until the store
  // has caught up.
  const answers: ((reply?: unknown) => Promise<unknown>)[] = [];
  const answer = () =>
    new Promise(resolve =>
      answers.push((reply = { status: 200 }) => {
        resolve(reply);
        return settle();
      }),
    );
  const backend = answering({ 'PUT users/update-setting': answer });
  const told = () => backend.requests.map(({ body }) => (body as { value: string }).value);
  const store = signedIn({ id: 1, block_notifications: 'INFO' });
  const stored = () => store.getState().userReducer.data.block_notifications;
  return { ...store, answers, told, stored };
};

it('tells the backend one list at a time, and the last one last', async () => {
  const { dispatch, answers, told, stored } = begin();
  for (const kind of ['A', 'B', 'C']) dispatch(add(kind));
  await settle();
  expect(told()).toEqual(['INFO,A']);
  await answers[0]();
  // B and C came while A was under way and go out together.
  expect(told()).toEqual(['INFO,A', 'INFO,A,B,C']);
  await answers[1]();
  expect(stored()).toBe('INFO,A,B,C');

  dispatch(add('D'));
  await settle();
  await answers[2](new Error('Network Error'));
  expect(stored()).toBe('INFO,A,B,C');
  dispatch(add('E'));
  await settle();
  // D failed and was dropped, so E builds on the list without it.
  expect(told().at(-1)).toBe('INFO,A,B,C,E');
  await answers[3]();
});

it('writes nothing of one user into the account of the next one', async () => {
  const { dispatch, answers, told, stored } = begin();
  dispatch(add('A'));
  dispatch(add('B'));
  await settle();
  // The next user arrives while A is being sent and B still waits.
  dispatch(storeUser({ id: 2, block_notifications: '' }));
  await answers[0]();
  // B is not sent, as it was meant for the first user's account.
  expect(told()).toEqual(['INFO,A']);
  expect(stored()).toBe('');
});
