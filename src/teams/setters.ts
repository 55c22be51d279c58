import { navigate } from '../resources/navigation';
import { setter } from '../store/setter';
import {
  SET_ACTIVE_TEAM,
  SET_CURRENT_TEAM,
  SET_PENDING_MEMBERS,
  SET_SELECTED_TEAM_MEMBER,
  SET_TEAM_MEMBERS_UPDATER,
  TEAM_PANEL_VISIBLE,
  type TeamMemberRecord,
  type TeamRecord,
} from './records';

export const setActiveTeam = setter<number | null>(SET_ACTIVE_TEAM);
export const setTeamPanelVisible = setter<boolean>(TEAM_PANEL_VISIBLE);
export const setCurrentTeam = setter<TeamRecord | null>(SET_CURRENT_TEAM);
export const setPendingMembers = setter<TeamMemberRecord[]>(SET_PENDING_MEMBERS);

/** Makes the screens that show members load them again. */
export const setTeamMembersUpdater = () => ({
  type: SET_TEAM_MEMBERS_UPDATER,
  payload: Math.random(),
});

/** Shows the map, which then moves to this member. */
export const setSelectedTeamMember = (userId: number) => {
  navigate('Map');
  return { type: SET_SELECTED_TEAM_MEMBER, payload: userId };
};
