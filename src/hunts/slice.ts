import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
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
  [type.GET_HUNTS]: put('hunts'),
  [type.GET_HUNT_INVITES]: put('invites'),
  [type.HUNT_RESOLVE_INVITE]: put('invites'),
  [type.UPDATE_HUNTS]: (state, cancelled: number) => ({
    ...state,
    hunts: state.hunts.filter(({ id }) => id !== cancelled),
  }),
  [type.HUNT_GET_HUNTERS]: put('team'),
  [type.DELETE_HUNT_USER]: put('team'),
  [type.GET_HUNT_PENDING_USERS]: put('pendingUsers'),
  [type.GET_HUNT_DECLINED_USERS]: put('declinedUsers'),
  [type.RESET_PENDING_DECLINED_USERS]: state => ({
    ...state,
    pendingUsers: [],
    declinedUsers: [],
  }),
  [type.SET_ACTIVE_HUNT]: put('activeHunt'),
  [type.SET_HUNT_REFRESH_TS]: put('refreshTS'),
  [type.ONGOING_NOT_SELECTED]: put('unselectedHuntTeams'),
  [type.SET_SELECTED_HUNT_TEAM]: (state, selected: number) => ({
    ...state,
    unselectedHuntTeams: state.unselectedHuntTeams.filter(({ hunt_id }) => hunt_id !== selected),
  }),
  [LOGOUT]: () => initial,
});
