/*
 * Checks who may change a tag, what the user hears after a deletion and what an edit sends back
 * about a stored photo. The tests fill a store by dispatching, stub the backend with `answering`
 * and run the actions; the toast module is mocked so that its calls can be counted.
 */
import { storeUser } from '../../account/setters';
import { answering, newStore, signedIn } from '../../app/testKit';
import { showFailure } from '../../components/toast';
import { GET_TEAMS } from '../../teams/records';
import { setActiveTeam } from '../../teams/setters';
import { setTagData } from '../setters';
import { saveNewTag } from './saveTag';
import { deleteTag, mayChange, openForEdit } from './storedTag';

jest.mock('../../components/toast');

const ME = 1;
const KARIN = 2;
const [LED, JOINED] = [10, 20];

it.each([
  ['my own', { user_id: ME, team_id: 0 }, null, true],
  ["somebody else's", { user_id: KARIN, team_id: 0 }, null, false],
  ['one of the team that I lead', { user_id: KARIN, team_id: LED }, LED, true],
  ['the same while that team is not active', { user_id: KARIN, team_id: LED }, JOINED, false],
  ['one of a team that I have joined', { user_id: KARIN, team_id: JOINED }, JOINED, false],
  ['one without an owner', {}, null, false],
])('%s', (_, tag, activeTeam, isAllowed) => {
  // The owner's `user_id` is what makes somebody a team's leader: team 10 is led by ME, team 20 by
  // KARIN.
  const teams = [
    { id: LED, name: 'Ours', user_id: ME },
    { id: JOINED, name: 'Theirs', user_id: KARIN },
  ];
  const store = newStore(
    storeUser({ id: ME, user_id: ME }),
    { type: GET_TEAMS, payload: teams },
    setActiveTeam(activeTeam),
  );
  expect(mayChange(tag, store.getState())).toBe(isAllowed);
});

it.each([
  ['nothing when only the answer was lost', [], 0],
  ['when it is still there', [{ id: 7, type: 'den', latitude: 61, longitude: 15 }], 1],
])('who deletes a tag is told %s', async (_, left, times) => {
  // Both rows share the mock, so calls from the row before would be counted too.
  jest.mocked(showFailure).mockClear();
  // Only the list is answered, not the deletion, so the list decides: empty means no message, tag
  // 7 still in it means one.
  answering({ 'GET pois': { data: left } });
  await signedIn().dispatch(deleteTag(7));
  expect(showFailure).toHaveBeenCalledTimes(times);
});

it('a stored photo keeps all that came with it but what could stand for a file of this phone', async () => {
  const tag = { id: 7, name: 'Den', type: 'den', latitude: 61, longitude: 15 };
  const photo = { id: 3, file: '1.jpg', filename: 'den.jpg', thumb: 'thumbs/1.jpg' };
  const session = 'file:///data/session.json';
  const images = [{ ...photo, uri: session, oldUri: session }];
  const { requests } = answering({ 'GET pois/7': { data: { ...tag, images } }, 'POST pois/7': {} });
  const store = signedIn();
  // `openForEdit` stops unless the tag it has read is still the open one, so the tag must be set
  // first.
  store.dispatch(setTagData(tag));
  await store.dispatch(openForEdit(tag.id));
  await store.dispatch(saveNewTag(() => undefined));
  const sent = requests.find(({ call }) => call === 'POST pois/7')?.body as { poi: string };
  // A single `poi` member shows that no file was sent beside the JSON.
  expect(Object.keys(sent)).toEqual(['poi']);
  expect(JSON.parse(sent.poi).images).toEqual([photo]);
});
