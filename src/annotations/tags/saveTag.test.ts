/*
 * Drives the saving of tags through a signed-in store while the backend's answers are set for each
 * case. A test opens a draft, saves it, and then looks at the requests, the messages and what the
 * store still holds. The main concern is an answer that gets lost: the draft must neither vanish
 * nor become a second tag. Calls to `answering` replace one another within a test, so each try can
 * meet another backend. The last cases play the start of the app with drafts left over in the
 * store.
 */
import { answering, signedIn } from '../../app/testKit';
import { showErrorMessage, showFailure } from '../../components/toast';
import { setActiveTeam } from '../../teams/setters';
import type { NewTagData, TagRecord } from '../records';
import {
  changeNewTag,
  setCreatingStatusTagAction,
  setNewTagData,
  setTagCreationStep,
  setUnsentTags,
} from '../setters';
import { editTag, endNewTag, putAway, reopenUnsent } from './draft';
import { checkUnsent, saveNewTag } from './saveTag';

jest.mock('../../components/toast', () => ({
  ...{ showFailure: jest.fn(), showErrorMessage: jest.fn(), hideToast: jest.fn() },
}));
// Gives the photo back unchanged, so the uri in the request is the one in the draft.
jest.mock('../../components/photos/resizeImage', () => ({
  resizeImage: async (photo: object) => photo,
}));
// A part becomes plain text that can be compared; the file name is the last piece of the uri, here
// 'dog.jpg'.
jest.mock('../../platform/uploadPart', () => ({
  uploadPart: async ({ fileName, uri }: Record<string, string>) => `${fileName} ${uri}`,
}));
// `forget` is enough, because the tests put photos straight into drafts and so no copy is kept.
jest.mock('../../platform/keptPhotos', () => ({ keptPhotos: { forget: jest.fn() } }));

const place = { latitude: 61.3, longitude: 14.6 };
/**
 * The empty name and the bird are deliberate: a hunting tower is sent under the text of its type
 * and without any animal.
 */
const draft: NewTagData = {
  ...{ name: '', description: '', type: 'hunting_tower', sub_type: 'bird', animal_type: 5 },
  ...place,
  images: [{ uri: 'file://a/dog.jpg' }],
};
/**
 * The draft as the backend would list it once it has arrived: named after its type, with one
 * stored photo for the one local photo.
 */
const stored = (tag: Partial<TagRecord>) => ({
  ...{ id: 9, name: 'Hunting tower', type: 'hunting_tower', images: [{ file: '1.jpg' }] },
  ...place,
  ...tag,
});

/**
 * `editTag` opens the sheet in step 1, so the step is set afterwards. `state` reads the store anew
 * at each call and shows what a save has changed.
 */
const making = (tag = draft) => {
  const store = signedIn();
  store.dispatch(editTag(tag));
  store.dispatch(setTagCreationStep(2));
  const state = () => store.getState().tagReducer;
  return { store, state, save: () => store.dispatch(saveNewTag(() => undefined)) };
};

// Calls of the toast mocks would otherwise add up, and a later case would find messages of an
// earlier one.
beforeEach(() => jest.clearAllMocks());

it('sends a new tag to the active team, and a changed one with the photos that it keeps', async () => {
  const { requests } = answering({ 'POST pois': { data: {} }, 'POST pois/4': {} });
  const { store, state, save } = making();
  store.dispatch(setActiveTeam(7));
  await save();
  const body = requests[0].body as Record<string, string>;
  expect(Object.keys(body)).toEqual(['file[]', 'poi', 'teamId']);
  expect(body['file[]']).toBe('dog.jpg file://a/dog.jpg');
  expect(body.poi).toBe(
    JSON.stringify({
      ...{ name: 'Hunting tower', description: '', type: 'hunting_tower' },
      ...{ sub_type: '', animal_type: 0 },
      ...place,
    }),
  );
  expect(state()).toMatchObject({ isCreating: false, newTagSheetVisible: false, newTag: null });

  // Tracks keep their animal, unlike the tower. The only photo is a stored one, so no file is
  // sent, and an existing tag carries no team although 7 is active.
  store.dispatch(editTag({ ...draft, id: 4, type: 'tracks', images: [{ file: '1.jpg' }] }));
  await save();
  const change = requests.find(({ call }) => call === 'POST pois/4')?.body as typeof body;
  expect(Object.keys(change)).toEqual(['poi']);
  expect(JSON.parse(change.poi)).toMatchObject({
    ...{ id: 4, name: 'General', sub_type: 'bird', animal_type: 5, images: [{ file: '1.jpg' }] },
  });

  // Somebody has deleted the tag meanwhile.
  answering({ 'POST pois/4': { status: 404 } });
  store.dispatch(editTag({ ...draft, id: 4 }));
  await save();
  expect(showFailure).toHaveBeenCalledWith('errorScreen.somethingWentWrong');

  // The refused draft is still open, so this is a second try. For a new tag 403 would mean a user
  // outside the team; for a change the backend's own reason is shown.
  answering({ 'POST pois/4': { status: 403, message: 'Only its owner may change it' } });
  await save();
  expect(showErrorMessage).toHaveBeenCalledWith('Only its owner may change it');
});

// Each row gives the answer to the sending, the tags that the list then holds, and the message
// expected. The list decides only when there was no usable answer: with one photo in the draft, a
// listed tag with none doesn't count as arrived.
it.each([
  ['no connection', new Error('Network Error'), [], 'newTag.createdFailure'],
  ['a text', 'Server Error', [], 'newTag.createdFailure'],
  ['no member', { status: 403 }, [], 'newTag.error.notTeamMember'],
  ['a reason', { status: 500, message: 'Too many tags' }, [], 'Too many tags'],
  ['a lost reply', new Error('Network Error'), [stored({})], undefined],
  [
    'a tag without its photo',
    new Error('Network Error'),
    [stored({ images: [] })],
    'newTag.createdFailure',
  ],
])('after %s the draft stays unless the tag has arrived', async (_, reply, data, told) => {
  answering({ 'POST pois': reply, 'GET pois': { data } });
  const { state, save } = making();
  await save();
  // `showFailure` may get options as a second argument, so only its first is taken.
  const texts = [
    ...jest.mocked(showFailure).mock.calls.map(([text]) => text),
    ...jest.mocked(showErrorMessage).mock.calls.flat(),
  ];
  expect(texts).toEqual(told ? [told] : []);
  // Only a user who is no member of the team sends the tag for another team at the next try.
  const team_id = told === 'newTag.error.notTeamMember' ? undefined : 0;
  // The kept draft remembers in `sent` what was tried. No team is active, hence 0; `toEqual`
  // treats an undefined team like a missing one.
  expect(state().newTag).toEqual(told ? { ...draft, team_id, sent: [draft] } : null);
  expect(state().isCreating).toBe(Boolean(told));
});

it('a tag without photos has arrived although the list names none', async () => {
  answering({ 'GET pois': { data: [stored({ images: undefined })] } });
  const { state, save } = making({ ...draft, images: [] });
  await save();
  expect(state().newTag).toBeNull();
});

// The answer is held back until the sheet has been closed, the team changed and another tag begun.
it('a tag whose sheet is closed too early comes back when it was not taken', async () => {
  let answer = (_: unknown) => {};
  const reply = new Promise(resolve => {
    answer = resolve;
  });
  answering({ 'POST pois': () => reply });
  const { store, state, save } = making();
  store.dispatch(setActiveTeam(7));
  // Not awaited: the draft is among the unsent tags by the time `save` returns its promise, so
  // closing the sheet doesn't lose it.
  const saving = save();
  store.dispatch(putAway());
  store.dispatch(setActiveTeam(8));
  const fox = { type: 'den', name: 'Fox' };
  store.dispatch(editTag(fox));
  answer({ status: 500 });
  await saving;
  // The failed draft waits, for it must not push aside the tag that is open now.
  expect(state()).toMatchObject({ newTag: fox, unsentTags: [draft] });

  store.dispatch(endNewTag());
  store.dispatch(reopenUnsent());
  expect(state()).toMatchObject({ newTag: draft, unsentTags: [], newTagSheetVisible: true });

  const { requests } = answering({ 'POST pois': { data: {} }, 'GET pois': { data: [] } });
  await save();
  const made = requests.find(({ call }) => call === 'POST pois');
  // The team was fixed at the first try, so it is still 7 although 8 is active.
  expect(made?.body).toMatchObject({ teamId: '7' });
});

it('another try makes no second tag when the answer and the list were lost', async () => {
  answering({});
  const { state, save } = making();
  await save();
  // Sending would work now, but the list can't be had. Without it nobody knows whether the first
  // try arrived, so nothing is sent.
  const { asked } = answering({ 'POST pois': { data: {} } });
  await save();
  expect(asked()).not.toContain('POST pois');
  expect(state().isCreating).toBe(true);
  const later = answering({ 'POST pois': { data: {} }, 'GET pois': { data: [stored({})] } });
  await save();
  expect(later.asked()).not.toContain('POST pois');
  expect(state()).toMatchObject({ isCreating: false, newTag: null });
});

it('a tag that is changed after an unanswered try is changed, not made twice', async () => {
  answering({});
  const { store, state, save } = making();
  await save();
  const [photo] = draft.images ?? [];
  // The list is compared with what was sent before, not with the new name, and so tag 9 is
  // recognised. The first photo was sent as number 0 and becomes the stored '1.jpg'; only the
  // second is uploaded.
  store.dispatch(changeNewTag({ name: 'Old tower', images: [photo, { uri: 'file://a/2.jpg' }] }));
  const { requests } = answering({ 'POST pois/9': {}, 'GET pois': { data: [stored({})] } });
  await save();
  const sent = requests.filter(({ call }) => call.startsWith('POST'));
  expect(sent).toMatchObject([{ call: 'POST pois/9', body: { 'file[]': '2.jpg file://a/2.jpg' } }]);
  const { poi } = sent[0].body as Record<string, string>;
  expect(JSON.parse(poi)).toMatchObject({ id: 9, name: 'Old tower', images: [{ file: '1.jpg' }] });
  expect(state().newTag).toBeNull();
});

// The list has tag 9, but with the old description. A matching id alone doesn't prove that a
// change arrived.
it('a comment that was changed in vain is not called saved', async () => {
  const tag = { ...draft, id: 9, name: 'Hunting tower', images: [{ file: '1.jpg' }] };
  const { state, save } = making({ ...tag, description: 'Broken ladder' });
  answering({ 'GET pois': { data: [stored({})] } });
  await save();
  expect(state().newTag).toMatchObject({ description: 'Broken ladder' });
});

it('after the end of the app asks only about a tag that has not arrived', async () => {
  const other = { ...draft, name: 'Fox' };
  answering({ 'GET pois': { data: [stored({})] } });
  const { store, state } = making();
  store.dispatch(putAway());
  // An equal copy, not the same object: it must take the place of the unsent draft and not join it
  // as a second one.
  store.dispatch(setNewTagData({ ...draft }));
  store.dispatch(setUnsentTags([draft, other]));
  await store.dispatch(checkUnsent());
  expect(state()).toMatchObject({ newTag: other, unsentTags: [], tagCreationStep: 2 });
});

it('what the sheet held when the app ended comes back, the tag that had failed and one begun since', async () => {
  answering({});
  const { store, state, save } = making();
  await save();
  // Stands for the restart: the draft is still in the store, but no tag is being placed.
  store.dispatch(setCreatingStatusTagAction(false));
  const checking = store.dispatch(checkUnsent());
  // The sheet's draft is put aside before the list has come: a tag begun meanwhile is a new one.
  expect(state().newTag).toBeNull();
  await checking;
  expect(state()).toMatchObject({ newTag: draft, tagCreationStep: 2, isCreating: true });

  const [fox, den] = ['Fox', 'Den'].map(name => ({ ...draft, name }));
  store.dispatch(putAway());
  store.dispatch(setUnsentTags([fox]));
  store.dispatch(setNewTagData(den));
  await store.dispatch(checkUnsent());
  // The sheet's draft joins at the end of the queue, so Fox, which waited longer, is opened first
  // and Den stays unsent.
  expect(state()).toMatchObject({ newTag: fox, unsentTags: [den] });
});
