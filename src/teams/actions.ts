import { backendRead } from '../api/backendRead';
import type { Step } from '../store/types';
import {
  GET_SHARED_TEAMS,
  GET_TEAM_INVITES,
  GET_TEAMS,
  SET_PENDING_MEMBERS,
  type TeamInviteRecord,
  type TeamMemberRecord,
  type TeamRecord,
} from './records';

export const getTeams = () =>
  backendRead<TeamRecord[]>({ method: 'getTeams', path: 'team', inSession: true, into: GET_TEAMS });

export const getSharedTeams = () =>
  backendRead<TeamRecord[]>({
    method: 'getSharedTeams',
    path: 'team/shared',
    inSession: true,
    into: GET_SHARED_TEAMS,
  });

export const getTeamInvites = () =>
  backendRead<TeamInviteRecord[]>({
    method: 'getTeamInvites',
    path: 'team/invites',
    inSession: true,
    into: GET_TEAM_INVITES,
  });

/** Stores nothing: several rows of the team list ask at once, each for its own team. */
export const getTeamMembers =
  (teamId: number): Step<Promise<TeamMemberRecord[]>> =>
  async dispatch => {
    const read = backendRead<TeamMemberRecord[]>({
      method: 'getTeamMembers',
      path: `team/${teamId}/users`,
    });
    return (await dispatch(read)) || [];
  };

export const getPendingMembers = (teamId: number) =>
  backendRead<TeamMemberRecord[]>({
    method: 'getPendingMembers',
    path: `team/pending/${teamId}`,
    into: SET_PENDING_MEMBERS,
  });
