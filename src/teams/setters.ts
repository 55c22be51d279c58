import { createAction } from '@reduxjs/toolkit';
import { navigate } from '../resources/navigation';
import * as type from './records';

export const setTeams = createAction<type.TeamRecord[]>(type.GET_TEAMS);
export const setSharedTeams = createAction<type.TeamRecord[]>(type.GET_SHARED_TEAMS);
/** Takes the teams that remain after one was deleted. */
export const teamDeleted = createAction<type.TeamRecord[]>(type.TEAM_DELETE);
export const setTeamInvites = createAction<type.TeamInviteRecord[]>(type.GET_TEAM_INVITES);
export const setActiveTeam = createAction<number | null>(type.SET_ACTIVE_TEAM);
export const setTeamPanelVisible = createAction<boolean>(type.TEAM_PANEL_VISIBLE);
export const setCurrentTeam = createAction<type.TeamRecord | null>(type.SET_CURRENT_TEAM);
export const setPendingMembers = createAction<type.TeamMemberRecord[]>(type.SET_PENDING_MEMBERS);

/** Makes the screens that show members load them again. */
export const setTeamMembersUpdater = createAction(type.SET_TEAM_MEMBERS_UPDATER, () => ({
  payload: Math.random(),
}));

/** Shows the map, which then moves to this member. */
export const setSelectedTeamMember = createAction(
  type.SET_SELECTED_TEAM_MEMBER,
  (userId: number) => {
    navigate('Map');
    return { payload: userId };
  },
);
