import { isStatus200Reply } from '../api/backendCall';
import { backendOutcome } from '../api/backendOutcome';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { list } from '../api/record';
import type { RootState, Step } from '../store/types';
import {
  huntInviteeRecord,
  huntInviteRecord,
  huntMemberRecord,
  huntRecord,
  ongoingHuntTeamRecord,
} from './records';
import * as set from './setters';

export const getHunts = () =>
  backendRead({
    method: 'getHunts',
    path: 'hunts',
    inSession: true,
    reply: list(huntRecord),
    into: set.setHunts,
  });

export const getHuntInvites = () =>
  backendRead({
    method: 'getHuntInvites',
    path: 'hunts/invites',
    inSession: true,
    reply: list(huntInviteRecord),
    into: set.setHuntInvites,
  });

/** The ongoing hunts of teams that the user hasn't chosen on the map. */
export const getNotSelectedTeams = () =>
  backendRead({
    method: 'getNotSelectedTeam',
    path: 'hunt/team/check',
    reply: list(ongoingHuntTeamRecord),
    into: set.setUnselectedHuntTeams,
  });

const ofActiveHunt =
  (path: string) =>
  ({ huntReducer: { activeHunt } }: RootState) =>
    activeHunt ? `${path}/${activeHunt}` : false;

export const getHunters = () =>
  backendRead({
    method: 'getHunters',
    path: ofActiveHunt('hunts/users'),
    reply: list(huntMemberRecord),
    into: set.setHuntMembers,
  });

/** Fetches a hunt's members. Those of the hunt that was looked at before go at once. */
export const openHunt =
  (huntId: number): Step<Promise<unknown>> =>
  (dispatch, getState) => {
    if (getState().huntReducer.activeHunt !== huntId) {
      dispatch(set.setHuntMembers([]));
      dispatch(set.resetPendingAndDeclined());
      dispatch(set.setActiveHunt(huntId));
    }
    return dispatch(getHunters());
  };

export const getHuntPendingUsers = () =>
  backendRead({
    method: 'getHuntPendingUsers',
    path: ofActiveHunt('hunts/pending'),
    accepts: isStatus200Reply,
    reply: list(huntInviteeRecord),
    into: set.setHuntPendingUsers,
  });

export const getHuntDeclinedUsers = () =>
  backendRead({
    method: 'getHuntDeclinedUsers',
    path: ofActiveHunt('hunts/declined'),
    accepts: isStatus200Reply,
    reply: list(huntInviteeRecord),
    into: set.setHuntDeclinedUsers,
  });

export const joinPrivateHunt = (huntId: string) =>
  backendOutcome('joinPrivateHunt', `hunts/join/${huntId}`);

/** As a spectator. */
export const joinPublicHunt =
  (huntId: string): Step<Promise<number | undefined>> =>
  (dispatch, getState) => {
    const { id } = getState().userReducer.data;
    return dispatch(backendOutcome('joinPublicHunt', `hunt/${huntId}?userId=${id}`));
  };

/** All hunts of a team, or only a user's part in them. */
export const cancelTeamHunts = (teamId: number, userId?: number) =>
  backendSend({
    method: 'cancelTeamHunts',
    verb: 'delete',
    path: `hunts/cancel/team/${teamId}`,
    options: { params: userId && { userId } },
  });
