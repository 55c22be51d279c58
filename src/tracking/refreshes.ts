/*
 * Turns realtime messages into the actions that bring the store up to date. readMessage parses the
 * text, refreshesFor looks its event and action up in two tables, and the entries found build a
 * list from the state they are given. missedRefreshes builds a longer list for a socket that was
 * away and reuses some of the same entries. The lists are only built here; the caller dispatches
 * them.
 */
import { getDogGeofences, getGeofences, getPois } from '../annotations/actions';
import { type Described, partial, text } from '../api/record';
import { getChatBadges } from '../chat/actions';
import { chatSetTyping, setFetchNewPortion } from '../chat/setters';
import { getContactRequests, getContacts } from '../contacts/actions';
import { getContactGroupContacts, getContactGroups } from '../contacts/groupActions';
import { getDogsOnRelease } from '../devices/actions';
import {
  getHuntDeclinedUsers,
  getHunters,
  getHuntInvites,
  getHuntPendingUsers,
  getHunts,
  getNotSelectedTeams,
} from '../hunts/actions';
import { setHuntRefreshTS } from '../hunts/setters';
import { getNotifications } from '../notifications/actions';
import type { RootState, Step } from '../store/types';
import {
  chooseTeam,
  getPendingMembers,
  getSharedTeams,
  getTeamInvites,
  getTeamMembers,
  getTeams,
} from '../teams/actions';
import { setTeamMembersUpdater } from '../teams/setters';
import { wakeBackgroundLocation } from './backgroundLocation';
import type { Refresh } from './refreshAll';

const realtimeMessage = partial({ event: text, action: text });
/** Carries nothing itself: it names what has changed on the backend. */
export type RealtimeMessage = Described<typeof realtimeMessage>;

/** Whatever else comes in says nothing. */
export const readMessage = (data: unknown): RealtimeMessage => {
  // Text that isn't JSON makes JSON.parse throw; the empty message returned then matches no entry,
  // so nothing is refreshed.
  try {
    return realtimeMessage(JSON.parse(String(data))) ?? {};
  } catch {
    return {};
  }
};

/** `devices` refreshes what moves on the map, as often as is good. */
type Entry = (devices: Step, state: RootState) => Refresh[];

const NOTIFICATIONS_WAIT = 250;

/** The list holds a notification only a moment after the message about it. */
const getNotificationsSoon = (): Step<Promise<unknown>> => async dispatch => {
  // Only this refresh waits: refreshAll dispatches the rest of the list without awaiting it.
  await new Promise(resolve => setTimeout(resolve, NOTIFICATIONS_WAIT));
  return dispatch(getNotifications());
};

/**
 * Event and action are looked up separately and their lists joined: event `positions` with action
 * `getHunts` gives devices, getHunts, getNotSelectedTeams and devices again.
 */
const events: Record<string, Entry> = {
  positions: devices => [devices],
  notifications: () => [getNotificationsSoon()],
};

const actions: Record<string, Entry> = {
  sumulatePositions: devices => [devices],
  getBarkingDevices: devices => [devices],
  dogsReleases: () => [getDogsOnRelease()],
  kickTransistor: () => [wakeBackgroundLocation()],
  getNotifications: () => [getNotifications()],
  getChatMessages: () => [setFetchNewPortion(), getChatBadges()],
  getChatBadges: () => [getChatBadges()],
  userTyping: () => [chatSetTyping(true)],
  getContactRequests: () => [getContactRequests()],
  getContacts: () => [getContacts()],
  getContactGroups: () => [getContactGroups()],
  // Without an active group there is no id to fetch for, so the list stays empty.
  getContactGroupContacts: (_, { contactsReducer: { activeGroup } }) =>
    activeGroup?.id ? [getContactGroupContacts(activeGroup.id)] : [],
  getTeamInvites: () => [getTeamInvites()],
  getTeams: () => [getTeams(), getSharedTeams(), getNotSelectedTeams()],
  // The updater is set even without a current team; the fetches by team id need one.
  getTeamMembers: (_, { teamReducer: { currentTeam } }) => [
    setTeamMembersUpdater(),
    ...(currentTeam ? [getTeamMembers(currentTeam.id), getPendingMembers(currentTeam.id)] : []),
    getTeams(),
  ],
  getPendingMembers: (_, { teamReducer: { currentTeam } }) => [
    setTeamMembersUpdater(),
    ...(currentTeam ? [getPendingMembers(currentTeam.id)] : []),
  ],
  getHuntInvites: () => [getHuntInvites()],
  getHunts: devices => [getHunts(), getNotSelectedTeams(), devices],
  // With no active hunt only the timestamp is set, and no list is fetched.
  getHunt: (_, { huntReducer: { activeHunt } }) =>
    activeHunt
      ? [getHunters(), getHuntPendingUsers(), getHuntDeclinedUsers()]
      : [setHuntRefreshTS(Date.now())],
  getAllForHunt: devices => [
    getTeams(),
    getSharedTeams(),
    getPois(),
    getHunts(),
    getGeofences(),
    devices,
  ],
  // chooseTeam(null) has to stay first: the order of this list is the order of dispatch, so it
  // goes out before the fetches.
  resetPublicHunt: devices => [
    chooseTeam(null),
    getTeams(),
    getHunts(),
    getSharedTeams(),
    devices,
    getNotSelectedTeams(),
  ],
  getPois: () => [getPois()],
  getGeofences: () => [getGeofences()],
  getDogGeofences: () => [getDogGeofences()],
};

/**
 * Takes the place of `devices` in missedRefreshes. The four entries reused there don't call it;
 * one that did would silently refresh no devices.
 */
const nothing: Step = () => undefined;

/**
 * The check for an own key keeps a name such as `toString` from finding a method that objects
 * inherit. A name that the table lacks gives an empty list, so unknown messages do nothing.
 */
const find = (table: Record<string, Entry>, name = '') =>
  Object.hasOwn(table, name) ? table[name] : () => [];

/** What to fetch and set after a message, in this order. */
export const refreshesFor = ({ event, action }: RealtimeMessage, devices: Step, state: RootState) =>
  [find(events, event), find(actions, action)].flatMap(entry => entry(devices, state));

/**
 * What the messages that came while the socket was away would have fetched, each list once. The
 * devices are refreshed without the socket, too.
 */
export const missedRefreshes = (state: RootState): Refresh[] => [
  getNotifications(),
  ...actions.getChatMessages(nothing, state),
  getDogsOnRelease(),
  getContactRequests(),
  getContacts(),
  getContactGroups(),
  ...actions.getContactGroupContacts(nothing, state),
  getTeamInvites(),
  getSharedTeams(),
  ...actions.getTeamMembers(nothing, state),
  getHuntInvites(),
  getHunts(),
  getNotSelectedTeams(),
  ...actions.getHunt(nothing, state),
  getPois(),
  getGeofences(),
  getDogGeofences(),
];
