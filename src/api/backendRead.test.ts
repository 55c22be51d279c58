/*
 * Checks how reads and sends deal with the backend: what gets logged, which replies count as
 * refused, how overlapping reads are merged and limited, and which late replies are dropped. Tests
 * stub the answers with `answering`, dispatch actions on a signed-in store and then look at the
 * result, the state, the requests or the log. Several hold answers back on purpose, since merging
 * and dropping only show while a request is under way.
 */
import { AxiosError } from 'axios';
import { getUser, updateUserSetting } from '../account/actions';
import { getGeofences, getPois, getTypeOfTags } from '../annotations/actions';
import { deletePoi } from '../annotations/tags/storedTag';
import { answering, signedIn } from '../app/testKit';
import { getChatBadges } from '../chat/actions';
import { deleteContact, getContacts } from '../contacts/actions';
import { getContactGroupContacts, getContactsForGroup } from '../contacts/groupActions';
import type { ContactGroupRecord } from '../contacts/records';
import { setActiveGroup } from '../contacts/setters';
import { getAllCommands } from '../devices/actions';
import { getHunters, getHunts } from '../hunts/actions';
import { setActiveHunt } from '../hunts/setters';
import { getNotifications, setNotificationSeen } from '../notifications/actions';
import { signedOut } from '../store/makeReducer';
import { getSharedTeams, getTeamInvites, getTeamMembers, getTeams } from '../teams/actions';
import type { TeamRecord } from '../teams/records';
import { setActiveTeam, setTeams } from '../teams/setters';
import { startPositionSharing } from '../tracking/sharing';
import { backendSend } from './backendSend';
import { apiClient } from './client';
import { BASE_URL } from './config';
import { refreshAll } from './refreshAll';

const NOW = 1_800_000_000_000;
// The fixed clock makes the `time` sent with a read exactly NOW. It also means that nothing
// waiting on a timer moves until a test advances it.
jest.useFakeTimers({ now: NOW });

const team = (id: number): TeamRecord => ({ id, name: `Team ${id}`, user_id: 1 });
const group = (id: number) => ({ id, contacts: [] }) as unknown as ContactGroupRecord;

it('sends the session id with the older lists and keeps it out of the log', async () => {
  const store = signedIn({ id: 1, JSESSIONID: 'a b' });
  const backend = answering({ 'GET pois': 'Something broke', 'GET geofences': 'Something broke' });
  await store.dispatch(getPois());
  store.dispatch(setActiveTeam(7));
  await store.dispatch(getGeofences());
  // Expected in the requests only: the logged address below has `time` and `teamId` but no session
  // id. Without an active team, `teamId` is 0.
  const sent = { JSESSIONID: 'a b', time: `${NOW}` };
  expect(backend.requests).toMatchObject([
    { call: 'GET pois', query: { ...sent, teamId: '0' } },
    { call: 'GET geofences', query: { ...sent, teamId: '7' } },
  ]);
  expect(backend.logged).toMatchObject([
    {
      method: 'getPois',
      payload: JSON.stringify({ url: `${BASE_URL}pois?time=${NOW}&teamId=0` }),
      error: '"Something broke"',
    },
    { method: 'getGeofences' },
  ]);
});

it('logs what was refused, but no secret and no words that somebody searched for', async () => {
  const store = signedIn();
  store.dispatch(setActiveGroup(group(7)));
  // A bare text is never an accepted answer by default, so both calls fail and are logged.
  const { logged } = answering({ 'POST any': 'no', 'GET contacts/for-group/7': 'no' });
  const body = { id: 4, password: 'Forest-12' };
  await store.dispatch(backendSend({ method: 'any', path: 'any', body, logsBody: true }));
  await store.dispatch(getContactsForGroup(7, 'Karin'));
  // The id stays readable while the password is masked. The second entry has no `data`, because
  // JSON.stringify drops a member that is undefined.
  expect(logged.map(({ payload }) => JSON.parse(payload))).toEqual([
    { url: `${BASE_URL}any`, data: { id: 4, password: '***' } },
    { url: `${BASE_URL}contacts/for-group/7` },
  ]);
});

it.each([
  ['getTeams', getTeams, 'team', [{}, { data: null }, { data: { id: 1 } }, 'text']],
  ['getContacts', getContacts, 'contacts', [{ contacts: [] }, { contacts: {}, ids: [] }]],
  ['getChatBadges', getChatBadges, 'chat/badges', [{ data: null }, { data: 4 }]],
  ['getNotifications', getNotifications, 'user/notifications', ['OK', { data: 'none' }]],
  ['getGeofences', getGeofences, 'geofences', [{ status: 500 }]],
  ['getTypeOfTags', getTypeOfTags, 'pois/types-v2', [{ data: {} }]],
  ['getUser', getUser, 'users/profile', [{}, { id: 0 }, { id: null, name: null }, 'Busy', []]],
])(
  '%s logs replies of the wrong kind and leaves the state alone',
  async (method, read, path, replies) => {
    const store = signedIn();
    const before = store.getState();
    for (const reply of replies) {
      // Stubbing anew for each reply starts a new log, so exactly one entry is expected each time.
      const { logged } = answering({ [`GET ${path}`]: reply });
      await store.dispatch(read() as ReturnType<typeof getTeams>);
      expect(logged).toMatchObject([{ method, error: JSON.stringify(reply) }]);
    }
    // Compares identity, not content: even an equal copy of the state would fail, so a bad reply
    // must not change anything on its way through the reducers.
    expect(store.getState()).toBe(before);
  },
);

it('logs no more than the beginning of a reply that cannot be read', async () => {
  const { logged } = answering({ 'GET team': 'x'.repeat(1_000_000) });
  await signedIn().dispatch(getTeams());
  // A million characters came in; the log entry is cut at 4000.
  expect(logged[0].error).toHaveLength(4000);
});

it('leaves out entries that are no records of their type, and logs that once', async () => {
  const store = signedIn();
  const command = { id: 1, command_type: 'reboot', value: 0, model_name: 'Vinto' };
  // Only `command` is complete. The null, the object with nothing but an id and the text are left
  // out, which gives a count of 3 with null as the first.
  const data = [null, command, { id: 2 }, 'reboot'];
  const { logged } = answering({ 'GET devices/commands': { data } });
  await store.dispatch(getAllCommands());
  // The second read leaves out the same three entries, but the method's name is already
  // remembered, so the log stays at one. That memory belongs to the module and outlives a single
  // test.
  await store.dispatch(getAllCommands());
  const [kept, ...others] = store.getState().hunterInfoReducer.allCommands;
  expect([kept.id, others]).toEqual([1, []]);
  expect(logged).toMatchObject([{ method: 'getAllCommands', error: '{"leftOut":3,"first":null}' }]);
});

it('gives false and logs when a request fails', async () => {
  const { logged } = answering({ 'GET team': new AxiosError('timeout', 'ECONNABORTED') });
  expect(await signedIn().dispatch(getTeams())).toBe(false);
  expect(logged).toMatchObject([{ error: '{"message":"timeout","code":"ECONNABORTED"}' }]);
});

describe('one request at a time', () => {
  /** Holds each answer back until the test gives it. */
  const slowly = (call: string) => {
    // Requests that wait for their answer, oldest first. Answering one removes it, so the places
    // of the later ones move up.
    const waiting: ((answer: unknown) => void)[] = [];
    const backend = answering({ [call]: () => new Promise(answer => waiting.push(answer)) });
    const answer = async (data: unknown, which = 0) => {
      // The first advance lets a request dispatched just before get as far as waiting here. The
      // one after the answer lets the reply reach the state and a follow-up request go out.
      await jest.advanceTimersByTimeAsync(0);
      waiting.splice(which, 1)[0]?.(data);
      await jest.advanceTimersByTimeAsync(0);
    };
    return { ...backend, answer };
  };

  it('answers a burst of 300 with two requests', async () => {
    const store = signedIn();
    const { asked, answer } = slowly('GET team');
    // All 300 are dispatched before any answer. The first starts a request; the other 299 cannot
    // rely on it, since it began before they asked, and share one follow-up.
    const given = Array.from({ length: 300 }, () => store.dispatch(getTeams()));
    await answer({ data: [team(1)] });
    await answer({ data: [team(1), team(2)] });
    expect(asked()).toEqual(['GET team', 'GET team']);
    const lengths = (await Promise.all(given)).map(teams => (teams || []).length);
    // The first caller gets the one team of the first answer, the others the two teams of the
    // second.
    expect(lengths).toEqual([1, ...Array(299).fill(2)]);

    // After the burst a new read sends a request of its own again, the third in all.
    store.dispatch(getTeams());
    await answer('later');
    expect(asked()).toHaveLength(3);
  });

  it('goes on after a failure', async () => {
    const store = signedIn();
    const { answer } = slowly('GET team');
    const [first, second] = [store.dispatch(getTeams()), store.dispatch(getTeams())];
    // The read waiting behind the failed one must still be sent: the first gives false, the second
    // its one team.
    await answer(new Error('lost'));
    await answer({ data: [team(1)] });
    expect(await first).toBe(false);
    expect(await second).toHaveLength(1);
  });

  it('does not wait for ever for an answer, which then comes too late', async () => {
    const store = signedIn();
    const { asked, answer } = slowly('GET team');
    const first = store.dispatch(getTeams());
    // By now the first request has been given up, so the second read gets its own request instead
    // of waiting behind it.
    await jest.advanceTimersByTimeAsync(20_000);
    const second = store.dispatch(getTeams());
    // The first request's answer function still stands at place 0, so the second request is at
    // place 1.
    await answer({ data: [team(2)] }, 1);
    expect(await second).toHaveLength(1);
    // The first answer arrives at last, with an empty list. It must not replace team 2, which came
    // from the newer request.
    await answer({ data: [] });
    expect(await first).toBe(false);
    expect(store.getState().teamReducer.teams).toMatchObject([{ id: 2 }]);
    expect(asked()).toHaveLength(2);
  });

  it('has no more than two under way where no answer ever comes', async () => {
    const store = signedIn();
    const signals: AbortSignal[] = [];
    // Replaces the adapter itself, because the test needs the abort signals and answers that never
    // come.
    apiClient.defaults.adapter = ({ signal }) => {
      signals.push(signal as AbortSignal);
      return new Promise(() => undefined);
    };
    // Asks every 5 seconds for two minutes, which makes 24 reads. Only three become requests, and
    // at no time are more than two of them not aborted.
    for (let seconds = 0; seconds < 120; seconds += 5) {
      store.dispatch(getChatBadges());
      await jest.advanceTimersByTimeAsync(5000);
      expect(signals.filter(({ aborted }) => !aborted).length).toBeLessThanOrEqual(2);
    }
    expect(signals).toHaveLength(3);
  });

  it('does not let another team wait for the last one, whose answer changes nothing', async () => {
    const store = signedIn();
    const { requests, logged, answer } = slowly('GET pois');
    const tag = (id: number) => ({ id, type: 'den', latitude: 61, longitude: 15 });
    const first = store.dispatch(getPois());
    // Lets the first request leave with team 0 before the team changes.
    await jest.advanceTimersByTimeAsync(0);
    store.dispatch(setActiveTeam(7));
    const second = store.dispatch(getPois());
    // The oldest answer goes first, which is the one for team 0. It is outdated by now, so its
    // read gives false and tag 1 never reaches the state.
    await answer({ data: [tag(1)] });
    await answer({ data: [tag(2)] });
    expect(requests.map(({ query }) => query.teamId)).toEqual(['0', '7']);
    expect(await first).toBe(false);
    expect(await second).toMatchObject([{ id: 2 }]);
    expect(store.getState().userReducer.pois).toMatchObject([{ id: 2 }]);
    // Being outdated is no error, so the log stays empty.
    expect(logged).toEqual([]);
  });

  it('leaves connections for the user while a whole map is refreshed', async () => {
    const store = signedIn();
    const answers: (() => void)[] = [];
    const slow = () => new Promise(answer => answers.push(() => answer({ data: [] })));
    const paths = ['team', 'pois', 'hunts', 'team/shared', 'chat/badges', 'team/invites'];
    const { asked } = answering(Object.fromEntries(paths.map(path => [`GET ${path}`, slow])));
    const next = async () => {
      answers.shift()?.();
      await jest.advanceTimersByTimeAsync(0);
    };
    const map = [getTeams(), getPois(), getHunts(), getSharedTeams(), getTeamInvites()];
    // Nine refreshes of five lists ask for 45 reads at once, yet only two requests may be under
    // way.
    for (let message = 0; message < 9; message++) store.dispatch(refreshAll(map));
    await jest.advanceTimersByTimeAsync(0);
    expect(asked()).toEqual(['GET team', 'GET pois']);

    // What the user opens is asked for at once, and not a second time when its turn comes.
    store.dispatch(getSharedTeams());
    await jest.advanceTimersByTimeAsync(0);
    expect(asked().slice(2)).toEqual(['GET team/shared']);
    // Finishes the team and tag lists. Their two places go to the hunts and the invites; the
    // shared teams, which the user has already asked for, are passed over.
    await next();
    await next();
    expect(asked().slice(3)).toEqual(['GET hunts', 'GET team/invites']);

    // The badges are still waiting for their turn when the user signs out, so they must never be
    // asked for. That leaves five requests: teams, tags, shared teams, hunts and invites.
    store.dispatch(refreshAll([getChatBadges()]));
    store.dispatch(signedOut());
    while (answers.length) await next();
    expect(asked()).toHaveLength(5);
  });

  it('keeps rows apart that ask for themselves', async () => {
    const store = signedIn();
    const member = (id: number) => ({ data: [{ id, name: 'Eva' }] });
    answering({ 'GET team/2/users': member(2), 'GET team/3/users': member(3) });
    // Three reads of the same kind run side by side without being merged or dropping each other,
    // as they differ in the team. Team 4 has no answer here, so its read alone gives false.
    const rows = [2, 3, 4].map(id => store.dispatch(getTeamMembers(id)));
    expect(await Promise.all(rows)).toEqual([member(2).data, member(3).data, false]);
  });
});

it.each([
  ['the user signed out', getTeams, signedOut()],
  ['another hunt was opened', getHunters, setActiveHunt(4)],
  ['another team was chosen', getPois, setActiveTeam(2)],
  ['another group was opened', () => getContactGroupContacts(1), setActiveGroup(group(2))],
])('drops a reply that comes after %s', async (_case, read, change) => {
  const store = signedIn();
  // Starts from hunt 3, team 1 and group 1, so that the changes in the table really switch to
  // something else.
  store.dispatch(setActiveHunt(3));
  store.dispatch(setActiveTeam(1));
  store.dispatch(setActiveGroup(group(1)));
  let after = store.getState();
  const answer = () => {
    // The change happens after the request has left and before its reply is given, which is the
    // moment under test. The state right after it is what must remain.
    store.dispatch(change);
    after = store.getState();
    // One entry with the members that all four reads need. Were its shape wrong, the reply would
    // be dropped for that reason and the test would prove nothing.
    const list = [{ id: 5, user_id: 5, type: 'den', latitude: 61, longitude: 15 }];
    return { data: list, contacts: list };
  };
  const calls = ['team', 'hunts/users/3', 'pois', 'contacts/group/contacts/1'];
  const { asked } = answering(Object.fromEntries(calls.map(path => [`GET ${path}`, answer])));
  await store.dispatch(read() as ReturnType<typeof getTeams>);
  expect(asked()).toHaveLength(1);
  expect(store.getState()).toBe(after);
});

it('offers the types of tag that the active team allows', async () => {
  const store = signedIn();
  const all = ['hunting_tower', 'den', 'hunting_stand'];
  answering({ 'GET pois/types-v2': { data: all.map(type => ({ type })) } });
  const offered = async (activeTeam: number | null) => {
    store.dispatch(setActiveTeam(activeTeam));
    await store.dispatch(getTypeOfTags());
    const { typeOfTags, allTagTypes } = store.getState().tagReducer;
    // The full list keeps its three types whichever team is active; only `typeOfTags` is narrowed.
    expect(allTagTypes).toHaveLength(3);
    return typeOfTags.map(({ type }) => type);
  };
  store.dispatch(setTeams([team(1)]));
  expect(await offered(null)).toEqual(all);
  expect(await offered(1)).toEqual(all);
  // The user's teams hold only team 1, so in team 2 the user counts as a guest and is offered just
  // the den.
  expect(await offered(2)).toEqual(['den']);

  // The guest has become a member.
  answering({ 'GET team': { data: [team(1), team(2)] } });
  // Only the teams are read again. The offered types must follow from the new membership without
  // another request for them.
  await store.dispatch(getTeams());
  expect(store.getState().tagReducer.typeOfTags).toHaveLength(3);
});

it('fetches the notifications again once one is marked, also when the answer is empty', async () => {
  const { asked } = answering({
    'PUT user/notifications/seen/4': '',
    'GET user/notifications': {},
  });
  await signedIn().dispatch(setNotificationSeen(4));
  // An empty text is not a refusal for this call, so the list is still read, and only after the
  // marking.
  expect(asked()).toEqual(['PUT user/notifications/seen/4', 'GET user/notifications']);
});

it('tells a refused list of members from an empty one', async () => {
  answering({ 'GET team/2/users': 'no' });
  // An empty list would look like a team without members, so callers need false to see that the
  // read failed.
  expect(await signedIn().dispatch(getTeamMembers(2))).toBe(false);
});

/**
 * What a public network may answer in place of the backend. It is recognised by the "<" at its
 * beginning.
 */
const webPage = '<!DOCTYPE html><h1>Welcome to our Wi-Fi</h1>';

it.each([
  ['a contact', () => deleteContact(2), 'DELETE contacts/2', [webPage, { status: 500 }]],
  ['a tag', () => deletePoi(2), 'DELETE pois/2', [webPage, { status: 403, message: 'Not yours' }]],
  [
    'a position',
    () => startPositionSharing({ id: 2 }),
    'GET sharing/device/start/2',
    [{ status: 500 }],
  ],
  [
    // The answer of this call may be anything.
    'a setting',
    () => updateUserSetting('language', 'sv'),
    'PUT users/update-setting',
    [webPage, { status: 400 }, 'HTTP 401 Unauthorized - WebApplicationException'],
  ],
])('does not take a refusal for success: %s', async (_what, send, call, refusals) => {
  // The refusals are told by their content: a page, a `status` of 400 or more in the body, or a
  // text that names an exception.
  for (const refusal of refusals) {
    answering({ [call]: refusal });
    expect(await signedIn().dispatch(send())).toBe(false);
  }
  // The counterpart: the same call must give true for a good answer, so a send that gave false for
  // everything would not pass.
  answering({ [call]: { status: 200 } });
  expect(await signedIn().dispatch(send())).toBe(true);
});
