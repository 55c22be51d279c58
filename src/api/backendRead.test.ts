import { configureStore } from '@reduxjs/toolkit';
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { SET_USER } from '../account/records';
import { getGeofences, getPois, getTypeOfTags } from '../annotations/actions';
import { rootReducer } from '../app/rootReducer';
import { getChatBadges } from '../chat/actions';
import { getContactGroupContacts, getContacts } from '../contacts/actions';
import type { ContactGroupRecord } from '../contacts/records';
import { setActiveGroup } from '../contacts/setters';
import { getHunters, getHuntPendingUsers, getHunts } from '../hunts/actions';
import { setActiveHunt } from '../hunts/setters';
import { getNotifications, setNotificationSeen } from '../notifications/actions';
import { LOGOUT } from '../store/makeReducer';
import { getTeamMembers, getTeams } from '../teams/actions';
import { GET_TEAMS, type TeamRecord } from '../teams/records';
import { setActiveTeam } from '../teams/setters';
import { apiClient } from './client';
import { BASE_URL } from './config';

const NOW = 1_800_000_000_000;
jest.useFakeTimers({ now: NOW });

/** What the backend was asked, its log apart, and what it answers. */
const asked: string[] = [];
const logged: { method: string; payload: string; error: string }[] = [];
let answer: (config: InternalAxiosRequestConfig) => unknown;

apiClient.defaults.adapter = async config => {
  const path = String(config.url).slice(BASE_URL.length);
  if (path === 'log/error') logged.push(JSON.parse(config.data));
  else asked.push(`${config.method} ${path}`);
  const data = path === 'log/error' ? {} : await answer(config);
  return { config, data, status: 200, statusText: '', headers: {} };
};

const signedIn = () => {
  const store = configureStore({ reducer: rootReducer });
  store.dispatch({ type: SET_USER, payload: { id: 1, JSESSIONID: 'a b' } });
  return store;
};
const team = (id: number) => ({ id, name: `Team ${id}`, user_id: 1 }) as TeamRecord;
const group = (id: number) => ({ id, contacts: [] }) as unknown as ContactGroupRecord;

beforeEach(() => {
  asked.length = 0;
  logged.length = 0;
});

it('sends the session id with the older lists and keeps it out of the log', async () => {
  const store = signedIn();
  answer = () => 'Something broke';
  await store.dispatch(getPois());
  store.dispatch(setActiveTeam(7));
  await store.dispatch(getGeofences());
  expect(asked).toEqual([
    `get pois?JSESSIONID=a%20b&time=${NOW}&teamId=0`,
    `get geofences?JSESSIONID=a%20b&time=${NOW}&teamId=7`,
  ]);
  expect(logged).toMatchObject([
    {
      method: 'getPois',
      payload: JSON.stringify({ url: `${BASE_URL}pois?time=${NOW}&teamId=0` }),
      error: '"Something broke"',
    },
    { method: 'getGeofences' },
  ]);
});

it.each([
  ['getTeams', getTeams, [{}, { data: null }, { data: { id: 1 } }, 'text']],
  ['getContacts', getContacts, [{ contacts: [] }, { contacts: {}, ids: [] }]],
  ['getChatBadges', getChatBadges, [{ data: null }, { data: 4 }]],
  ['getNotifications', getNotifications, ['OK', { data: 'none' }]],
  ['getGeofences', getGeofences, [{ status: 500 }]],
  ['getTypeOfTags', getTypeOfTags, [{ data: {} }]],
])(
  '%s logs replies of the wrong kind and leaves the state alone',
  async (method, read, replies) => {
    const store = signedIn();
    const before = store.getState();
    for (const reply of replies) {
      answer = () => reply;
      await store.dispatch(read() as ReturnType<typeof getTeams>);
    }
    expect(store.getState()).toBe(before);
    expect(logged.map(record => record.method)).toEqual(replies.map(() => method));
  },
);

it('lets a failed request reach those who wait for it, except for hunts, tags and chat', async () => {
  const store = signedIn();
  store.dispatch(setActiveHunt(3));
  answer = () => Promise.reject(new AxiosError('timeout', 'ECONNABORTED'));
  for (const read of [getHunts, getHunters, getHuntPendingUsers, getPois, getChatBadges])
    await store.dispatch(read() as ReturnType<typeof getTeams>);
  expect(logged).toHaveLength(5);
  expect(logged[0].error).toBe('{"message":"timeout","code":"ECONNABORTED"}');
  await expect(store.dispatch(getTeams())).rejects.toThrow('timeout');
  expect(logged).toHaveLength(5);
  await expect(store.dispatch(getGeofences())).rejects.toThrow('timeout');
  expect(logged).toHaveLength(6);
});

it.each([
  ['the user signed out', getTeams, [{ id: 5 }], { type: LOGOUT }],
  ['another hunt was opened', getHunters, [{ id: 5 }], setActiveHunt(4)],
  ['another team was chosen', getPois, [{ id: 5 }], setActiveTeam(2)],
  [
    'another group was opened',
    () => getContactGroupContacts(1),
    [{ id: 5 }],
    setActiveGroup(group(2)),
  ],
])('drops a reply that comes after %s', async (_case, read, list, change) => {
  const store = signedIn();
  store.dispatch(setActiveHunt(3));
  store.dispatch(setActiveTeam(1));
  store.dispatch(setActiveGroup(group(1)));
  let after = store.getState();
  answer = () => {
    store.dispatch(change);
    after = store.getState();
    return { data: list, contacts: list };
  };
  await store.dispatch(read() as ReturnType<typeof getTeams>);
  expect(store.getState()).toBe(after);
});

it('offers the types of tag that the active team allows', async () => {
  const store = signedIn();
  const offered = async (activeTeam: number | null) => {
    store.dispatch(setActiveTeam(activeTeam));
    await store.dispatch(getTypeOfTags());
    const { typeOfTags, allTagTypes } = store.getState().tagReducer;
    expect(allTagTypes).toHaveLength(3);
    return typeOfTags.map(({ type }) => type);
  };
  answer = () => ({
    data: [{ type: 'hunting_tower' }, { type: 'den' }, { type: 'hunting_stand' }],
  });
  store.dispatch({ type: GET_TEAMS, payload: [team(1)] });
  const all = ['hunting_tower', 'den', 'hunting_stand'];
  expect(await offered(null)).toEqual(all);
  expect(await offered(1)).toEqual(all);
  expect(await offered(2)).toEqual(['den']);
});

it('fetches the notifications again once one is marked, also when the answer is empty', async () => {
  const store = signedIn();
  answer = ({ method }) => (method === 'put' ? '' : {});
  await store.dispatch(setNotificationSeen(4));
  expect(asked).toEqual(['put user/notifications/seen/4', 'get user/notifications']);
});

it('gives an empty list of members when the backend refuses', async () => {
  answer = () => 'no';
  expect(await signedIn().dispatch(getTeamMembers(2))).toEqual([]);
});
