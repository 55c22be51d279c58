/*
 * Holds the state of the teams and ties each setter to the one field it fills, so that the payload
 * is the field's next value.
 */
import { makeReducer, on, put, refresh, signedOut } from '../store/makeReducer';
import type { TeamState } from './records';
import * as set from './setters';

const initial: TeamState = {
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

/**
 * `teamDeleted` fills the same field as `setTeams`, so its payload must be the whole remaining
 * list, not the deleted team. Signing out restores every field, so nothing carries over to the
 * next user.
 */
export const teamReducer = makeReducer<TeamState>(initial, [
  on(set.setTeams, refresh('teams')),
  on(set.setSharedTeams, refresh('sharedTeams')),
  on(set.teamDeleted, refresh('teams')),
  on(set.setTeamInvites, refresh('invites')),
  on(set.setPendingMembers, refresh('pendingMembers')),
  on(set.setTeamMembersUpdater, put('teamMembersUpdater')),
  on(set.setActiveTeam, put('activeTeam')),
  on(set.setCurrentTeam, put('currentTeam')),
  on(set.setSelectedTeamMember, put('selectedTeamMember')),
  on(set.setTeamPanelVisible, put('teamPanelVisible')),
  on(signedOut, () => initial),
]);
