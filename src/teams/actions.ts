import { backendJoin } from '../api/backendJoin';
import { backendRead } from '../api/backendRead';
import { list } from '../api/record';
import type { Step } from '../store/types';
import { type TeamMemberRecord, teamInviteRecord, teamMemberRecord, teamRecord } from './records';
import { setPendingMembers, setSharedTeams, setTeamInvites, setTeams } from './setters';

export const getTeams = () =>
  backendRead({
    method: 'getTeams',
    path: 'team',
    inSession: true,
    reply: list(teamRecord),
    into: setTeams,
  });

export const getSharedTeams = () =>
  backendRead({
    method: 'getSharedTeams',
    path: 'team/shared',
    inSession: true,
    reply: list(teamRecord),
    into: setSharedTeams,
  });

export const getTeamInvites = () =>
  backendRead({
    method: 'getTeamInvites',
    path: 'team/invites',
    inSession: true,
    reply: list(teamInviteRecord),
    into: setTeamInvites,
  });

/** Stores nothing: several rows of the team list ask at once, each for its own team. */
export const getTeamMembers =
  (teamId: number): Step<Promise<TeamMemberRecord[]>> =>
  async dispatch => {
    const read = backendRead({
      method: 'getTeamMembers',
      path: `team/${teamId}/users`,
      reply: list(teamMemberRecord),
    });
    return (await dispatch(read)) || [];
  };

export const getPendingMembers = (teamId: number) =>
  backendRead({
    method: 'getPendingMembers',
    path: `team/pending/${teamId}`,
    reply: list(teamMemberRecord),
    into: setPendingMembers,
  });

export const joinTeam = (teamId: string) => backendJoin('joinTeam', `team/join/${teamId}`);
