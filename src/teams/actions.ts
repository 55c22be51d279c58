import { backendRead } from '../api/backendRead';
import type { Step } from '../store/types';
import type { TeamMemberRecord } from './records';
import { setPendingMembers, setSharedTeams, setTeamInvites, setTeams } from './setters';

export const getTeams = () =>
  backendRead({ method: 'getTeams', path: 'team', inSession: true, into: setTeams });

export const getSharedTeams = () =>
  backendRead({
    method: 'getSharedTeams',
    path: 'team/shared',
    inSession: true,
    into: setSharedTeams,
  });

export const getTeamInvites = () =>
  backendRead({
    method: 'getTeamInvites',
    path: 'team/invites',
    inSession: true,
    into: setTeamInvites,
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
  backendRead({
    method: 'getPendingMembers',
    path: `team/pending/${teamId}`,
    into: setPendingMembers,
  });
