/*
 * Holds the hunts, their invitations and people, and the teams of ongoing hunts that the user may
 * still be asked about. A choice made by huntTeamSelected is remembered in askedHunts, and each
 * later list of unselected teams is filtered by it, so a hunt already answered doesn't come back
 * with the next fetch.
 */
import { keepIdentity } from '../store/keepIdentity';
import { makeReducer, on, put, refresh, signedOut } from '../store/makeReducer';
import type { HuntState } from './records';
import * as set from './setters';

/**
 * Also the state after signing out, which is what empties askedHunts: the next user is asked
 * afresh.
 */
const initial: HuntState = {
  hunts: [],
  invites: [],
  activeHunt: undefined,
  team: [],
  pendingUsers: [],
  declinedUsers: [],
  unselectedHuntTeams: [],
  askedHunts: [],
  refreshTS: null,
};

/**
 * huntQuit and huntTeamSelected take a hunt's id, whereas huntInviteResolved and huntMemberDeleted
 * bring the whole list that is left.
 */
export const huntReducer = makeReducer<HuntState>(initial, [
  // Always a new list: the order in which hunts are shown depends on the time of each fetch.
  on(set.setHunts, (state, hunts) => ({ ...state, hunts: [...keepIdentity(state.hunts, hunts)] })),
  on(set.setHuntInvites, refresh('invites')),
  on(set.huntInviteResolved, refresh('invites')),
  on(set.huntQuit, (state, quit) => ({
    ...state,
    hunts: state.hunts.filter(({ id }) => id !== quit),
  })),
  on(set.setHuntMembers, refresh('team')),
  on(set.huntMemberDeleted, refresh('team')),
  on(set.setHuntPendingUsers, refresh('pendingUsers')),
  on(set.setHuntDeclinedUsers, refresh('declinedUsers')),
  on(set.resetPendingAndDeclined, state => ({ ...state, pendingUsers: [], declinedUsers: [] })),
  on(set.setActiveHunt, put('activeHunt')),
  on(set.setHuntRefreshTS, put('refreshTS')),
  on(set.setUnselectedHuntTeams, (state, hunts) =>
    refresh<HuntState, 'unselectedHuntTeams'>('unselectedHuntTeams')(
      state,
      hunts.filter(({ hunt_id }) => !state.askedHunts.includes(hunt_id)),
    ),
  ),
  on(set.huntTeamSelected, (state, selected) => ({
    ...state,
    askedHunts: [...state.askedHunts, selected],
    unselectedHuntTeams: state.unselectedHuntTeams.filter(({ hunt_id }) => hunt_id !== selected),
  })),
  on(signedOut, () => initial),
]);
