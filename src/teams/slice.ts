import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh } from '../store/refresh';
import * as type from './records';

const initial: type.TeamState = {
  teams: [],
  sharedTeams: [],
  activeTeam: null,
  currentTeam: null,
  selectedTeamMember: null,
  invites: [],
  pendingMembers: [],
  teamMembersUpdater: 0,
  teamPanelVisible: false,
};

export const teamReducer = makeReducer<type.TeamState>(initial, {
  [type.GET_TEAMS]: refresh('teams'),
  [type.GET_SHARED_TEAMS]: refresh('sharedTeams'),
  [type.TEAM_DELETE]: refresh('teams'),
  [type.GET_TEAM_INVITES]: refresh('invites'),
  [type.SET_PENDING_MEMBERS]: refresh('pendingMembers'),
  [type.SET_TEAM_MEMBERS_UPDATER]: put('teamMembersUpdater'),
  [type.SET_ACTIVE_TEAM]: put('activeTeam'),
  [type.SET_CURRENT_TEAM]: put('currentTeam'),
  [type.SET_SELECTED_TEAM_MEMBER]: put('selectedTeamMember'),
  [type.TEAM_PANEL_VISIBLE]: put('teamPanelVisible'),
  [LOGOUT]: () => initial,
});
