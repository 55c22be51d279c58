/*
 * Checks that a start or end without an answer to its own request is judged by the list of
 * released dogs.
 */
import { answering, signedIn } from '../app/testKit';
import { endDogRelease, startDogRelease } from './releases';

it.each([
  ['a start whose answer is lost', startDogRelease, [7], true],
  ['a start that got nowhere', startDogRelease, [8], false],
  ['an end whose answer is lost', endDogRelease, [8], true],
  ['an end that got nowhere', endDogRelease, [7], false],
  ['a start of which nothing can be learnt', startDogRelease, undefined, false],
])('asks what came of %s', async (_what, change, released, isDone) => {
  // The PUT itself has no answer here, so each case falls back on the list, and the last one lacks
  // even that.
  answering(released ? { 'GET devices/on-release': { data: released } } : {});
  const store = signedIn();
  expect(await store.dispatch(change(7))).toBe(isDone);
  expect(store.getState().devicesReducer.dogsOnRelease).toEqual(released ?? []);
});
