/*
 * Checks which requests a realtime message leads to, and in which order. A message goes as text
 * through `readMessage`, `refreshesFor` and `refreshAll` into a signed-in store, while a fake
 * backend notes the calls. The table of cases serves two tests: one takes it message by message,
 * the other gathers from it the lists that have to be fetched after a gap. Time is faked, so
 * delayed fetches need `settle` before anything can be compared.
 */
import { refreshAll } from '../../api/refreshAll';
import type { ContactGroupRecord } from '../../contacts/records';
import { setActiveGroup } from '../../contacts/setters';
import { setActiveHunt } from '../../hunts/setters';
import { backgroundLocation } from '../../platform/backgroundLocation';
import type { TeamRecord } from '../../teams/records';
import { setActiveTeam, setCurrentTeam } from '../../teams/setters';
import { answering, signedIn } from '../testKit';
import { missedRefreshes, readMessage, refreshesFor } from './refreshes';

jest.mock('../../platform/backgroundLocation');
jest.useFakeTimers();

const open = (opened: object[]) => {
  const store = signedIn();
  for (const action of opened) store.dispatch(action as never);
  return store;
};

/** Waits for the requests and gives what the app asked the backend for, in order. */
const settle = async ({ requests }: ReturnType<typeof answering>) => {
  // Just as long as the pause before notifications are fetched. With less, the case of the event
  // "notifications" would see no request.
  await jest.advanceTimersByTimeAsync(250);
  return requests.map(({ call, query: { teamId } }) => {
    const path = call.replace('GET ', '');
    // Shows for which team a list was asked. The text "0" is kept as a team, while the number 0
    // would be dropped here.
    return teamId ? `${path}&teamId=${teamId}` : path;
  });
};

/** Everything that a message makes the app fetch; "devices" is the live refresh. */
const fetchesAfter = async (message: unknown, opened: object[] = []) => {
  const store = open(opened);
  const backend = answering({});
  const devices = () => {
    // Goes into the same list as the requests, so that its place and number show. It is noted at
    // once, which is why "devices" stands first in the expectations even where `getHunts` names it
    // last.
    backend.requests.push({ call: 'devices', query: {}, body: undefined });
  };
  // Text passes unchanged, so that broken JSON can be tried as well.
  const text = typeof message === 'string' ? message : JSON.stringify(message);
  // The rate limit of the listener is left out here, so a message that names the devices twice
  // gives "devices devices".
  store.dispatch(refreshAll(refreshesFor(readMessage(text), devices)));
  return { asked: (await settle(backend)).join(' '), state: store.getState() };
};

const openTeam = setCurrentTeam({ id: 5, name: 'Team' } as TeamRecord);
const openGroup = setActiveGroup({ id: 3, contacts: [] } as unknown as ContactGroupRecord);

/**
 * Without a third item nothing is open, and lists of an open group, team or hunt are skipped:
 * `getTeamMembers` then fetches "team" alone, but with team 5 open also its users and pending
 * members. The name "constructor" must find nothing, as it would in a plain object, which inherits
 * a property of that name.
 */
const cases: [message: object, fetches: string, opened?: object[]][] = [
  [{ event: 'positions' }, 'devices'],
  [{ event: 'notifications' }, 'user/notifications'],
  [{ action: 'sumulatePositions' }, 'devices'],
  [{ action: 'getBarkingDevices' }, 'devices'],
  [{ action: 'dogsReleases' }, 'devices/on-release'],
  [{ action: 'getNotifications' }, 'user/notifications'],
  [{ action: 'getChatMessages' }, 'chat/badges'],
  [{ action: 'getChatBadges' }, 'chat/badges'],
  [{ action: 'getContactRequests' }, 'contacts/requests'],
  [{ action: 'getContacts' }, 'contacts'],
  [{ action: 'getContactGroups' }, 'contacts/groups'],
  [{ action: 'getContactGroupContacts' }, ''],
  [{ action: 'getContactGroupContacts' }, 'contacts/group/contacts/3', [openGroup]],
  [{ action: 'getTeamInvites' }, 'team/invites'],
  [{ action: 'getTeams' }, 'team team/shared hunt/team/check'],
  [{ action: 'getTeamMembers' }, 'team'],
  [{ action: 'getTeamMembers' }, 'team/5/users team/pending/5 team', [openTeam]],
  [{ action: 'getPendingMembers' }, ''],
  [{ action: 'getPendingMembers' }, 'team/pending/5', [openTeam]],
  [{ action: 'getHuntInvites' }, 'hunts/invites'],
  [{ action: 'getHunts' }, 'devices hunts hunt/team/check'],
  [{ action: 'getHunt' }, ''],
  [{ action: 'getHunt' }, 'hunts/users/8 hunts/pending/8 hunts/declined/8', [setActiveHunt(8)]],
  [
    { action: 'getAllForHunt' },
    'devices team team/shared pois&teamId=6 hunts geofences&teamId=6',
    [setActiveTeam(6)],
  ],
  [
    { action: 'resetPublicHunt' },
    'devices team hunts team/shared geofences&teamId=6 pois&teamId=6 hunt/team/check',
    [setActiveTeam(6)],
  ],
  [{ action: 'getPois' }, 'pois&teamId=0'],
  [{ action: 'getGeofences' }, 'geofences&teamId=0'],
  [{ action: 'getDogGeofences' }, 'geofences/dogs'],
  [{ event: 'positions', action: 'getHunts' }, 'devices devices hunts hunt/team/check'],
  [{ event: 'other', action: 'constructor' }, ''],
  [{ action: ['getPois'] }, ''],
];

it.each(cases.map(([message, fetches, opened = []]) => ({ message, fetches, opened })))(
  '$message fetches: $fetches',
  async ({ message, fetches, opened }) => {
    expect((await fetchesAfter(message, opened)).asked).toBe(fetches);
  },
);

it('fetches each list once that messages would have named while the socket was away', async () => {
  // With a group, a team and a hunt open, none of the lists that depend on them is skipped.
  const store = open([openTeam, openGroup, setActiveHunt(8)]);
  const backend = answering({});
  store.dispatch(refreshAll(missedRefreshes()));
  const asked = await settle(backend);
  // A set drops duplicates, so equal sizes mean that no list was asked for twice.
  expect(new Set(asked).size).toBe(asked.length);
  // The team is cut off because the cases use teams 0 and 6 for the same list: "pois&teamId=0" and
  // "pois&teamId=6" both become "pois".
  const named = cases.flatMap(([, fetches]) => fetches.replace(/&teamId=\d/g, '').split(' '));
  const lists = new Set(named.filter(name => name && name !== 'devices'));
  // Sorted, as the order does not matter here. A list that is fetched after a gap but has no case
  // in the table makes this fail.
  expect(asked.map(name => name.replace(/&.*/, '')).sort()).toEqual([...lists].sort());
});

// Some of these are not JSON at all; the others can be parsed, but hold neither an event nor an
// action.
it.each(['', 'positions', 'null', '7', '["positions"]', '"positions"', '{"event":'])(
  'ignores the text %j',
  async text => {
    expect((await fetchesAfter(text)).asked).toBe('');
  },
);

it('sets what open screens wait for', async () => {
  expect((await fetchesAfter({ action: 'userTyping' })).state.chatReducer.typing).toBe(true);
});

it('wakes the tracking of the phone only while there is any', async () => {
  const service = jest.mocked(backgroundLocation);
  service.wake.mockRejectedValue(new Error('asleep'));
  // False has to come first: the calls add up over both rounds, so after a round with tracking the
  // count could not be 0 any more.
  for (const isEnabled of [false, true]) {
    service.isEnabled.mockResolvedValue(isEnabled);
    await fetchesAfter({ action: 'kickTransistor' });
    expect(service.wake).toHaveBeenCalledTimes(isEnabled ? 1 : 0);
  }
});
