import { keepIdentity } from '../store/keepIdentity';
import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh } from '../store/refresh';
import * as type from './records';

const initial: type.HuntState = {
  hunts: [],
  invites: [],
  activeHunt: undefined,
  team: [],
  pendingUsers: [],
  declinedUsers: [],
  unselectedHuntTeams: [],
  refreshTS: null,
};

export const huntReducer = makeReducer<type.HuntState>(initial, {
  // Always a new list: the order in which hunts are shown depends on the time of each fetch.
  [type.GET_HUNTS]: (state, hunts: type.HuntRecord[]) => ({
    ...state,
    hunts: [...keepIdentity(state.hunts, hunts)],
  }),
  [type.GET_HUNT_INVITES]: refresh('invites'),
  [type.HUNT_RESOLVE_INVITE]: refresh('invites'),
  [type.UPDATE_HUNTS]: (state, cancelled: number) => ({
    ...state,
    hunts: state.hunts.filter(({ id }) => id !== cancelled),
  }),
  [type.HUNT_GET_HUNTERS]: refresh('team'),
  [type.DELETE_HUNT_USER]: refresh('team'),
  [type.GET_HUNT_PENDING_USERS]: refresh('pendingUsers'),
  [type.GET_HUNT_DECLINED_USERS]: refresh('declinedUsers'),
  [type.RESET_PENDING_DECLINED_USERS]: state => ({
    ...state,
    pendingUsers: [],
    declinedUsers: [],
  }),
  [type.SET_ACTIVE_HUNT]: put('activeHunt'),
  [type.SET_HUNT_REFRESH_TS]: put('refreshTS'),
  [type.ONGOING_NOT_SELECTED]: refresh('unselectedHuntTeams'),
  [type.SET_SELECTED_HUNT_TEAM]: (state, selected: number) => ({
    ...state,
    unselectedHuntTeams: state.unselectedHuntTeams.filter(({ hunt_id }) => hunt_id !== selected),
  }),
  [LOGOUT]: () => initial,
});
