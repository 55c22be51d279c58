/*
 * Runs the creation of a team against a table of backend answers, lets single requests fail, and
 * then tries again with healthy ones. The tests compare what the user is told with the calls that
 * were made, so that a second try is seen to repeat only what is missing. Progress travels between
 * the tries through the `note` callback, which `founding` keeps in a closure. A new `answering`
 * table replaces the backend for each try, while the store stays the same.
 */
import { answering, signedIn } from '../../app/testKit';
import { setTeams } from '../setters';
import { createWholeTeam, type Progress } from './createWholeTeam';
import type { TeamForm } from './parts';

// The photo of the form has a made-up uri, so the step that would prepare it for upload is
// replaced.
jest.mock('../../platform/uploadPart', () => ({ uploadPart: async () => 'photo' }));

/**
 * A triangle that starts at the given longitude: `outline(14)` gives `POLYGON((61 14, 61 15, 62
 * 14))`. The fake backend compares this very text to tell the two grounds apart.
 */
const outline = (east: number) => `POLYGON((61 ${east}, 61 ${east + 1}, 62 ${east}))`;
const ground = (id: number, east: number) => ({ id, name: `Ground ${id}`, area: outline(east) });
const tag = { id: 8, name: 'Tower', type: 'hunting_tower', latitude: 61.1, longitude: 14.1 };
const border = {
  ...{ subType: 'huntarea_border', name: 'North' },
  coordinates: [
    { latitude: 61, longitude: 17 },
    { latitude: 61, longitude: 18 },
    { latitude: 62, longitude: 17 },
  ],
};

const form: TeamForm = {
  name: 'Orsa',
  photo: { fileName: 'a.jpg', type: 'image/jpeg', uri: 'file://a.jpg' },
  invitees: [{ user_id: 2, name: 'Karin', email: 'karin@example.com' }],
  chosen: ground(21, 14),
  drawn: ground(22, 15),
};
/**
 * The file holds the same tag twice, and both are expected to be sent. `chosen` and `drawn` are
 * still set here, but a file with a ground makes the creation ignore them.
 */
const withFile = { ...form, imported: { ground: border, areas: [], tags: [tag, tag] } };

const lost = new Error('Network Error');
const team = { id: 5, name: 'Orsa', user_id: 1 };

type Call = { query: Record<string, string>; body: Record<string, string> };

/** Answers of a backend that keeps the team's tags, but lists its grounds too late to be found. */
const playing = () => {
  // Filled by `POST pois` and read by `GET pois` without an area. It outlives a single try, so a
  // second try sees the tags that the first one stored.
  const tags: object[] = [];
  return {
    'POST team': { status: 200, data: '5' },
    'GET team': { data: [{ id: 1, name: 'Orsa', user_id: 1 }, team] },
    'POST team/5/upload/photo': { status: 200 },
    'GET team/send-invite': { status: 200 },
    'GET geofences': [] as object[],
    'POST geofences/create': { status: 200, data: { id: 30 } },
    'PUT team/connect/5/22': {},
    'GET pois': ({ query: { area } }: Call) => {
      // Each ground gets a tag at another latitude, 61.1 for the one at 14 and 61.2 for the other,
      // so that the two are different tags.
      const latitude = area === outline(14) ? 61.1 : 61.2;
      return { status: 200, data: area ? [{ ...tag, latitude }] : tags };
    },
    'POST pois': ({ body: { poi } }: Call) => {
      tags.push(JSON.parse(poi));
      return {};
    },
  };
};

/**
 * Gives a function that makes one try per call. All calls share the store and `noted`, so the
 * second call goes on where the first one stopped.
 */
const founding = () => {
  const store = signedIn();
  // The user already has a team with the same name. The new one, id 5, must not be mistaken for it
  // when the list is read.
  store.dispatch(setTeams([{ id: 1, name: 'Orsa', user_id: 1 }]));
  let noted: Partial<TeamForm> & { progress: Progress } = { progress: { done: [] } };
  const note = (now: object) => {
    noted = { ...noted, ...now };
  };
  return (values = form) => {
    // What was noted wins over the form passed in: after one of two invitees is settled, the next
    // try gets only the other, even if `values` still names both.
    const { progress, ...changes } = noted;
    return store.dispatch(createWholeTeam({ ...values, ...changes }, progress, note));
  };
};

/**
 * Keeps the calls that change something, judged by method alone. Invitations are sent with GET, so
 * they don't show up in these lists.
 */
const makes = (calls: string[]) => calls.filter(call => !call.startsWith('GET '));

const photo = 'POST team/5/upload/photo';
const copy = 'POST geofences/create';
const connect = 'PUT team/connect/5/22';
const newTag = 'POST pois';

// Each row holds what fails, the faulty answers, the form, the part names told to the user and the
// changing calls expected of the second try.
it.each([
  ['nothing', {}, form, [], []],
  ['the photo', { [photo]: lost }, form, ['newTag.tagPhoto'], [photo]],
  ['the copy of a ground', { [copy]: { status: 400 } }, form, ['huntingGround.title'], [copy]],
  ['the drawn ground', { [connect]: lost }, form, ['huntingGround.title'], [connect]],
  ['the search for tags', { 'GET pois': lost }, form, ['mapFilter.tags'], [newTag, newTag]],
  ['each tag', { [newTag]: lost }, form, ['mapFilter.tags'], [newTag, newTag]],
  ['only the answer to each tag', { [newTag]: 'arrives' }, form, [], []],
  [
    'only the answer about the drawn ground',
    { [connect]: lost, 'GET geofences': [ground(22, 15)] },
    form,
    [],
    [],
  ],
  [
    'the ground of a file',
    { [copy]: lost },
    withFile,
    ['huntingGround.title'],
    [copy, newTag, newTag],
  ],
] as [string, Record<string, unknown>, TeamForm, string[], string[]][])(
  '%s fails: it is told, the rest is done, and the next try does no more than that',
  async (...row) => {
    const [, faults, values, told, again] = row;
    const create = founding();
    const healthy = playing();
    const arrives = (call: Call) => {
      // The backend stores the tag first and only then loses the answer, so the tag can be found
      // by reading the list.
      healthy[newTag](call);
      return lost;
    };
    const isHeard = faults[newTag] !== 'arrives';
    // The word 'arrives' only marks the row. The function that replaces it has to be spread last,
    // or the marker itself would serve as the answer.
    const first = answering({ ...healthy, ...faults, ...(!isHeard && { [newTag]: arrives }) });
    const { failed, isDone, invitations } = await create(values);
    expect(failed).toEqual(told);
    expect(isDone).toBe(again.length === 0);
    expect(invitations?.success).toHaveLength(1);
    // With a file only the copy is expected, because its failure in that row comes before any tag
    // is sent. Otherwise the chosen ground and its tag precede the drawn one and its tag.
    const whole = values.imported ? [copy] : [copy, newTag, connect, newTag];
    // When the search for tags fails, there is nothing to send, so both tag calls drop out.
    const expected = 'GET pois' in faults ? [copy, connect] : whole;
    expect(makes(first.asked())).toEqual(['POST team', photo, ...expected]);

    const second = answering(healthy);
    expect(await create(values)).toMatchObject({ failed: [], isDone: true });
    expect(makes(second.asked())).toEqual(again);
  },
);

it('invites again whoever got no answer, and nobody else', async () => {
  const create = founding();
  const invitees = ['karin', 'olle'].map(name => ({
    user_id: name,
    name,
    email: `${name}@example.com`,
  }));
  // A part without a value counts as done, which leaves the invitations as the only reason for
  // another try.
  const values = { ...form, photo: undefined, chosen: undefined, drawn: undefined, invitees };
  // Karin's 409 is a refusal, but still an answer, so she is settled. Olle's request gets none and
  // stays open. `failed` remains empty, as it names parts only.
  const invite = ({ query: { email } }: Call) =>
    email === 'olle@example.com' ? lost : { status: 409 };
  answering({ ...playing(), 'GET team/send-invite': invite });
  expect(await create(values)).toMatchObject({ isDone: false, failed: [] });

  const { requests } = answering(playing());
  expect(await create(values)).toMatchObject({ isDone: true });
  const invited = requests.filter(({ call }) => call === 'GET team/send-invite');
  expect(invited.map(({ query }) => query.email)).toEqual(['olle@example.com']);
});

it('never creates a second team when the answer got lost', async () => {
  const create = founding();
  answering({});
  expect(await create()).toMatchObject({ isDone: false, failed: [] });

  // Without an answer nobody can tell yet whether the team exists.
  const offline = answering({});
  // The name has changed, yet only reading is allowed: the first request may have created 'Orsa'.
  await create({ ...form, name: 'Orsa north' });
  expect(makes(offline.asked())).toEqual([]);

  // The list now shows team 5 under the first name, so it is taken over and renamed instead of
  // being created again.
  const { asked, requests } = answering({ ...playing(), 'PUT team/5': { status: 200 } });
  expect(await create({ ...form, name: 'Orsa north' })).toMatchObject({ isDone: true });
  expect(asked()).not.toContain('POST team');
  expect(requests.find(({ call }) => call === 'PUT team/5')?.body).toBe('name=Orsa%20north');
});
