import { isObjectReply, isStatus200Reply, isTakenReply } from '../api/backendCall';
import { backendOutcome, sendAnswer, type Verdict } from '../api/backendOutcome';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { list } from '../api/record';
import type { RootState, Step } from '../store/types';
import {
  type HuntRecord,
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

/** Ids from links, codes and push messages are text from outside: only digits may enter a path. */
const isId = (id: number | string) => /^\d+$/.test(String(id));

const answerInvite =
  (method: string, answer: 'accept' | 'decline') =>
  (inviteId: number | string): Step<Promise<Verdict>> =>
  async (dispatch, getState) => {
    if (!isId(inviteId)) return false;
    const others = () =>
      getState().huntReducer.invites.filter(({ id }) => String(id) !== String(inviteId));
    const drop = () => set.huntInviteResolved(others());
    const sent = sendAnswer({
      method,
      verb: 'put',
      path: `hunts/${answer}-invite/${inviteId}`,
      options: { inSession: true },
      accepts: reply => {
        // One that the backend no longer knows leaves the list, too.
        if (isObjectReply(reply) && reply.data.status === 404) dispatch(drop());
        return isTakenReply(reply);
      },
      into: drop,
    });
    return dispatch(sent);
  };

export const huntAcceptInvite = answerInvite('huntAcceptInvite', 'accept');
export const huntDeclineInvite = answerInvite('huntDeclineInvite', 'decline');

/** The ongoing hunts of teams that the user hasn't chosen on the map. */
export const getNotSelectedTeams = () =>
  backendRead({
    method: 'getNotSelectedTeam',
    path: 'hunt/team/check',
    reply: list(ongoingHuntTeamRecord),
    into: set.setUnselectedHuntTeams,
  });

/**
 * The user has seen the prompt for this ongoing hunt. It doesn't show again on this phone, even when
 * the request fails, and on his other phones once the backend knows.
 */
export const setSelectedHuntTeam =
  (huntId: number): Step<Promise<boolean>> =>
  dispatch => {
    dispatch(set.huntTeamSelected(huntId));
    const path = `hunt/team/check/${huntId}`;
    return dispatch(backendSend({ method: 'setSelectedHuntTeam', verb: 'put', path }));
  };

const ofActiveHunt =
  (path: string) =>
  ({ huntReducer: { activeHunt } }: RootState) =>
    activeHunt ? `${path}/${activeHunt}` : false;

const members = { method: 'getHunters', reply: list(huntMemberRecord) };

export const getHunters = () =>
  backendRead({ ...members, path: ofActiveHunt('hunts/users'), into: set.setHuntMembers });

/** Gives the members of a hunt, whichever hunt is open. */
export const readHunters = (huntId: number) =>
  backendRead({ ...members, path: `hunts/users/${huntId}` });

/**
 * Fetches a hunt's members. The members of the hunt that was open before leave the store at once.
 */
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

/** As `openHunt`, and fetches who was invited and who has declined. */
export const openHuntWithInvites =
  (huntId: number): Step<Promise<unknown>> =>
  dispatch =>
    Promise.all([
      dispatch(openHunt(huntId)),
      dispatch(getHuntPendingUsers()),
      dispatch(getHuntDeclinedUsers()),
    ]);

/** Sends a member away from the active hunt. */
export const deleteHuntUser =
  (userId: number): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { activeHunt } = getState().huntReducer;
    if (!activeHunt) return false;
    const isStillOpen = () => getState().huntReducer.activeHunt === activeHunt;
    const sent = backendSend({
      method: 'deleteHuntUser',
      verb: 'delete',
      path: `hunts/${activeHunt}/users/${userId}`,
      accepts: isStatus200Reply,
      pick: body => body.data,
      reply: list(huntMemberRecord),
    });
    const left = await dispatch(sent);
    if (left && isStillOpen()) dispatch(set.huntMemberDeleted(left));
    return left !== false;
  };

const withdrawInvite = (method: string, path: string) => (inviteId: number) =>
  backendSend({
    method,
    verb: 'delete',
    path: `${path}/${inviteId}`,
    accepts: isStatus200Reply,
  });

/** Withdraws an invitation that went to a user of the app. */
export const deleteHuntInvite = withdrawInvite('deleteHuntInvite', 'hunts/invites');

/** Withdraws an invitation that went to an e-mail address or a phone number. */
export const deleteHuntGuestInvite = withdrawInvite('deleteHuntGuestInvite', 'hunts/invites/guest');

const join = (method: string, huntId: string, path: string): Step<Promise<number | undefined>> =>
  isId(huntId) ? backendOutcome(method, path) : async () => 400;

export const joinPrivateHunt = (huntId: string) =>
  join('joinPrivateHunt', huntId, `hunts/join/${huntId}`);

/** Joins a public hunt as a spectator. */
export const joinPublicHunt =
  (huntId: string): Step<Promise<number | undefined>> =>
  (dispatch, getState) => {
    const { id } = getState().userReducer.data;
    return dispatch(join('joinPublicHunt', huntId, `hunt/${huntId}?userId=${id}`));
  };

/** Here the `status` in the body is optional. */
const isDoneReply: typeof isObjectReply = reply =>
  isObjectReply(reply) && (reply.data.status ?? 200) === 200;

const quit = (method: string, verb: 'put' | 'delete', path: string) => (huntId: number) =>
  backendSend({
    method,
    verb,
    path: `${path}/${huntId}`,
    accepts: isDoneReply,
    into: () => set.huntQuit(huntId),
  });

export const leaveHunt = quit('leaveHunt', 'put', 'hunts/leave');
export const cancelHunt = quit('cancelHunt', 'delete', 'hunts/cancel');

/** Leaves the hunt. Without a good answer the list of hunts tells whether the user has left. */
export const quitForSure =
  (way: typeof leaveHunt, huntId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const isDone = await dispatch(way(huntId));
    const listing = dispatch(getHunts());
    if (isDone) return true;
    const hunts = await listing;
    const isThere = ({ id, canceled }: HuntRecord) => id === huntId && canceled !== 1;
    return hunts !== false && !hunts.some(isThere);
  };

/** All hunts of a team, or only a user's part in them. */
export const cancelTeamHunts = (teamId: number, userId?: number) =>
  backendSend({
    method: 'cancelTeamHunts',
    verb: 'delete',
    path: `hunts/cancel/team/${teamId}`,
    options: { params: userId && { userId } },
  });
