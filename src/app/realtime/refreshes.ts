import { getDogGeofences, getGeofences, getPois } from '../../annotations/actions';
import { type Described, partial, text } from '../../api/record';
import { type Refresh, refreshAll } from '../../api/refreshAll';
import { getChatBadges } from '../../chat/actions';
import { chatSetTyping, setFetchNewPortion } from '../../chat/setters';
import { getContactRequests, getContacts } from '../../contacts/actions';
import { getContactGroupContacts, getContactGroups } from '../../contacts/groupActions';
import { getDogsOnRelease } from '../../devices/actions';
import {
  getHuntDeclinedUsers,
  getHunters,
  getHuntInvites,
  getHuntPendingUsers,
  getHunts,
  getNotSelectedTeams,
} from '../../hunts/actions';
import { setHuntRefreshTS } from '../../hunts/setters';
import { getNotifications } from '../../notifications/actions';
import { wait } from '../../resources/utils/wait';
import type { RootState, Step } from '../../store/types';
import {
  getPendingMembers,
  getSharedTeams,
  getTeamInvites,
  getTeamMembers,
  getTeams,
} from '../../teams/actions';
import { setTeamMembersUpdater } from '../../teams/setters';
import { wakeBackgroundLocation } from '../../tracking/backgroundLocation';

const realtimeMessage = partial({ event: text, action: text });
/**
 * A message of the realtime socket. It carries no data, but names what has changed on the backend.
 */
export type RealtimeMessage = Described<typeof realtimeMessage>;

/** Reads a message. Anything that is no message counts as an empty one. */
export const readMessage = (data: unknown): RealtimeMessage => {
  try {
    return realtimeMessage(JSON.parse(String(data))) ?? {};
  } catch {
    return {};
  }
};

/** What a message makes stale: a list, by the function that fetches it, or all that moves on the map. */
type Refresher = (() => Refresh) | 'devices';

/** Makes a refresher for lists that are fetched only for the open group, team or hunt. */
const ofOpen =
  (refreshes: (state: RootState) => Refresh[]): Refresher =>
  () =>
  (dispatch, getState) =>
    dispatch(refreshAll(refreshes(getState())));

const groupContacts = ofOpen(({ contactsReducer: { activeGroup } }) =>
  activeGroup?.id ? [getContactGroupContacts(activeGroup.id)] : [],
);
const teamMembers = ofOpen(({ teamReducer: { currentTeam } }) =>
  currentTeam ? [getTeamMembers(currentTeam.id)] : [],
);
const pendingMembers = ofOpen(({ teamReducer: { currentTeam } }) =>
  currentTeam ? [getPendingMembers(currentTeam.id)] : [],
);
const huntMembers = ofOpen(({ huntReducer: { activeHunt } }) =>
  activeHunt
    ? [getHunters(), getHuntPendingUsers(), getHuntDeclinedUsers()]
    : [setHuntRefreshTS(Date.now())],
);

/** Messages by their name, each with the lists that it makes stale. */
const lists: Record<string, Refresher[]> = {
  getNotifications: [getNotifications],
  getChatMessages: [setFetchNewPortion, getChatBadges],
  getChatBadges: [getChatBadges],
  dogsReleases: [getDogsOnRelease],
  getContactRequests: [getContactRequests],
  getContacts: [getContacts],
  getContactGroups: [getContactGroups],
  getContactGroupContacts: [groupContacts],
  getTeamInvites: [getTeamInvites],
  getTeams: [getTeams, getSharedTeams, getNotSelectedTeams],
  getTeamMembers: [setTeamMembersUpdater, teamMembers, pendingMembers, getTeams],
  getPendingMembers: [setTeamMembersUpdater, pendingMembers],
  getHuntInvites: [getHuntInvites],
  getHunts: [getHunts, getNotSelectedTeams, 'devices'],
  getHunt: [huntMembers],
  getAllForHunt: [getTeams, getSharedTeams, getPois, getHunts, getGeofences, 'devices'],
  resetPublicHunt: [
    getTeams,
    getHunts,
    getSharedTeams,
    'devices',
    getGeofences,
    getPois,
    getNotSelectedTeams,
  ],
  getPois: [getPois],
  getGeofences: [getGeofences],
  getDogGeofences: [getDogGeofences],
};

const NOTIFICATIONS_WAIT_MS = 250;

/** The list holds a notification only a moment after the message about it. */
const notificationsSoon = (): Step<Promise<unknown>> => async dispatch => {
  await wait(NOTIFICATIONS_WAIT_MS);
  return dispatch(getNotifications());
};

/** Messages about a passing moment. Once missed, they need no refresh afterwards. */
const moments: Record<string, Refresher[]> = {
  positions: ['devices'],
  sumulatePositions: ['devices'],
  getBarkingDevices: ['devices'],
  notifications: [notificationsSoon],
  kickTransistor: [wakeBackgroundLocation],
  userTyping: [() => chatSetTyping(true)],
};

const rows = new Map(Object.entries({ ...lists, ...moments }));

/**
 * What to fetch and set after a message, in this order. `refreshDevices` may hold back a refresh of the map
 * that is asked for too often.
 */
export const refreshesFor = ({ event = '', action = '' }: RealtimeMessage, refreshDevices: Step) =>
  [event, action]
    .flatMap(name => rows.get(name) ?? [])
    .map(refresher => (refresher === 'devices' ? refreshDevices : refresher()));

/** All lists, each once, for the time without the socket. The devices were refreshed meanwhile. */
export const missedRefreshes = () =>
  [...new Set(Object.values(lists).flat())].flatMap(refresher =>
    refresher === 'devices' ? [] : refresher(),
  );
