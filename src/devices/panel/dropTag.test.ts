/*
 * Checks what `dropTag` tells the user for each way the request can end, using canned backend
 * answers and a store that already holds one tag. The toasts are mocked, so their calls show what
 * was said.
 */
import { setPois } from '../../annotations/setters';
import { answering, signedIn } from '../../app/testKit';
import { showFailure, showSuccess } from '../../components/toast';
import type { ShownRecord } from '../../tracking/records';
import { dropTag } from './dropTag';

jest.mock('../../components/toast', () => ({ showFailure: jest.fn(), showSuccess: jest.fn() }));

const position = { latitude: 61.3, longitude: 14.6 };
const old = { id: 1, name: '', type: 'general', ...position };
const lost = new Error('Network Error');

// Each row gives the reply to the POST, the tags that the next GET lists, and the expected failure
// text, if any. After a lost answer only a tag with a new id, here 2, counts as created.
it.each([
  ['taken', {}, [old], undefined],
  ['refused', { status: 403 }, [old], 'newTag.error.notTeamMember'],
  ['taken, though the answer got lost', lost, [old, { ...old, id: 2 }], undefined],
  ['lost, with an older one at its place', lost, [old], 'newTag.createdFailure'],
])('tells truly of a dropped tag that is %s', async (_, reply, data, failure) => {
  jest.clearAllMocks();
  answering({ 'POST pois': reply, 'GET pois': { data } });
  const store = signedIn();
  // The older tag lies at the very same place, so only its known id keeps it from passing for the
  // new one.
  store.dispatch(setPois([old]));
  // The result is true even for a refusal, since false is kept for an unknown place.
  expect(await store.dispatch(dropTag({ position } as ShownRecord))).toBe(true);
  expect(jest.mocked(showFailure).mock.calls.map(([text]) => text)).toEqual(
    failure ? [failure] : [],
  );
  expect(showSuccess).toHaveBeenCalledTimes(failure ? 0 : 1);
});

it('sends nothing for somebody whose place nobody knows', async () => {
  answering({});
  expect(await signedIn().dispatch(dropTag({ position: {} } as ShownRecord))).toBe(false);
  expect(showFailure).toHaveBeenLastCalledWith('newTag.createdFailure', { lasts: 3500 });
});
