import {
  getGeofences,
  getPois,
  hasGroundsReply,
  offerTagTypes,
  resetGeofences,
  resetPois,
} from '../annotations/actions';
import { closeTag } from '../annotations/tags/storedTag';
import { isObject, isStatus200Reply } from '../api/backendCall';
import { backendOutcome, sendAnswer, type Verdict } from '../api/backendOutcome';
import { backendRead } from '../api/backendRead';
import { asFormText, backendSend } from '../api/backendSend';
import { list, number } from '../api/record';
import type { PickedPhoto } from '../components/photos';
import { deletePhoto } from '../components/photos/deletePhoto';
import { uploadPhoto } from '../components/photos/uploadPhoto';
import type { Step } from '../store/types';
import { type TeamRecord, teamInviteRecord, teamMemberRecord, teamRecord } from './records';
import { isTeamLost } from './selectors';
import {
  setActiveTeam,
  setPendingMembers,
  setSharedTeams,
  setTeamInvites,
  setTeams,
  teamDeleted,
} from './setters';

/**
 * Stores a list of teams. The user may be a member now where he was a guest. The active team may be
 * missing from it, which `leaveLostTeam` looks into.
 */
const take =
  (store: typeof setTeams): ((teams: TeamRecord[]) => Step) =>
  teams =>
  (dispatch, getState) => {
    dispatch(store(teams));
    dispatch(offerTagTypes());
    if (isTeamLost(getState())) dispatch(leaveLostTeam());
  };

export const getTeams = () =>
  backendRead({
    method: 'getTeams',
    path: 'team',
    inSession: true,
    reply: list(teamRecord),
    into: take(setTeams),
  });

export const getSharedTeams = () =>
  backendRead({
    method: 'getSharedTeams',
    path: 'team/shared',
    inSession: true,
    reply: list(teamRecord),
    into: take(setSharedTeams),
  });

export const getTeamInvites = () =>
  backendRead({
    method: 'getTeamInvites',
    path: 'team/invites',
    inSession: true,
    reply: list(teamInviteRecord),
    into: setTeamInvites,
  });

/**
 * Gives a team's members without storing them: several rows of the team list ask at once, each for
 * its own team.
 */
export const getTeamMembers = (teamId: number) =>
  backendRead({
    method: 'getTeamMembers',
    path: `team/${teamId}/users`,
    reply: list(teamMemberRecord),
  });

/** Gives the members of a team, for somebody who was invited to it. */
export const getInvitingMembers = (teamId: number) =>
  backendRead({
    method: 'getTeamInfo HuntTeamInvation',
    path: `team/${teamId}/users`,
    isFresh: true,
    reply: list(teamMemberRecord),
  });

/** Reads who was invited to the team whose screen is open. */
export const getPendingMembers = (teamId: number) =>
  backendRead({
    method: 'getPendingMembers',
    path: ({ teamReducer: { currentTeam } }) =>
      currentTeam?.id === teamId && `team/pending/${teamId}`,
    reply: list(teamMemberRecord),
    into: setPendingMembers,
  });

/** Finds users of the app by e-mail address or phone number. */
export const findByAddress = (pattern: string) =>
  backendSend({
    method: 'searchUser ParticipantScreens',
    path: 'users/search',
    body: { pattern },
    pick: ({ data = [] }) => data,
    reply: list(teamMemberRecord),
  });

export const joinTeam = (teamId: string) => backendOutcome('joinTeam', `team/join/${teamId}`);

export const teamAcceptInvite = (inviteId: number) =>
  sendAnswer({
    method: 'teamAcceptInvite',
    verb: 'put',
    path: `team/accept-invite/${inviteId}`,
  });

/**
 * Ignores an invitation that the user has received. The leader of a team withdraws one that went to
 * a user of the app.
 */
export const teamDeleteInvite =
  (inviteId: number): Step<Promise<Verdict>> =>
  (dispatch, getState) => {
    const sent = sendAnswer({
      method: 'teamDeleteInvite',
      verb: 'delete',
      path: `team/invite/${inviteId}`,
      pick: body => body.data ?? getState().teamReducer.invites,
      reply: list(teamInviteRecord),
      into: setTeamInvites,
    });
    return dispatch(sent);
  };

/** Withdraws an invitation that went to an e-mail address or a phone number. */
export const teamDeleteEmailInvite = (inviteId: number) =>
  backendSend({
    method: 'teamDeleteEmailInvite',
    verb: 'delete',
    path: `team/email-invite/${inviteId}`,
    accepts: isStatus200Reply,
  });

/** Takes a member out of the team; `removed` is true when the leader sends him away. */
export const teamDeleteUser = (userId: number, teamId: number, removed = false) =>
  backendSend({
    method: 'teamDeleteUser',
    verb: 'delete',
    path: `team/${teamId}/user/${userId}`,
    body: { removed },
    accepts: isStatus200Reply,
  });

export const teamDelete =
  (teamId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const sent = backendSend({
      method: 'teamDelete',
      verb: 'delete',
      path: `team/${teamId}`,
      pick: body => body.data,
      reply: list(teamRecord),
      into: teamDeleted,
      options: { inSession: true },
    });
    return (await dispatch(sent)) !== false;
  };

/** Gives the team a hunting ground that exists already. */
export const connectTeamGeofence = (teamId: number, groundId: number) =>
  backendSend({
    method: 'connectTeamGeofence',
    verb: 'put',
    path: `team/connect/${teamId}/${groundId}`,
  });

/**
 * Puts a new team into the list at once, unless it is there: on a bad signal a fresh list takes its
 * time.
 */
const keepTeam =
  (team: Pick<TeamRecord, 'id' | 'name'>): Step =>
  (dispatch, getState) => {
    const { teamReducer, userReducer } = getState();
    if (teamReducer.teams.some(({ id }) => id === team.id)) return;
    const created = { ...team, user_id: userReducer.data.id ?? 0 };
    dispatch(setTeams([...teamReducer.teams, created]));
  };

/** Creates a team and gives its id. */
export const createTeam = (name: string) =>
  backendSend({
    method: 'createTeam',
    path: 'team',
    fields: { name },
    accepts: ({ data }) => isObject(data),
    pick: body => body.data,
    reply: number,
    into: id => keepTeam({ id, name }),
  });

export const renameTeam = (teamId: number, name: string) =>
  backendSend({
    method: 'handleChangeName',
    verb: 'put',
    path: `team/${teamId}`,
    ...asFormText({ name }),
    accepts: isStatus200Reply,
  });

export const uploadTeamPhoto = (teamId: number, photo: PickedPhoto) =>
  uploadPhoto({
    method: 'fetchTeamPhoto',
    owner: `team/${teamId}`,
    photo,
    accepts: isStatus200Reply,
  });

export const deleteTeamPhoto = (teamId: number) =>
  deletePhoto({ method: 'deleteTeamPhoto', owner: `team/${teamId}`, accepts: isStatus200Reply });

/** The answer with the hunting grounds of the team that was chosen last: false when it got lost. */
let groundsReply: Promise<unknown> = Promise.resolve(false);

/**
 * Lets the map show a team's tags and hunting ground, or the user's own. Those of the former team
 * go at once: nobody shall edit them by mistake. Gives the grounds when they have come, else false.
 */
export const chooseTeam =
  (teamId: number | null): Step<Promise<unknown>> =>
  (dispatch, getState) => {
    if (getState().teamReducer.activeTeam !== teamId) {
      dispatch(closeTag());
      dispatch(resetPois());
      dispatch(resetGeofences());
      dispatch(setActiveTeam(teamId));
      dispatch(offerTagTypes());
    }
    dispatch(getPois());
    groundsReply = dispatch(getGeofences());
    return groundsReply;
  };

let isAsking = false;

/**
 * Chooses no team when the active one is gone. Reads the lists first: a team just created or joined
 * is in none of the old ones.
 */
export const leaveLostTeam = (): Step<Promise<void>> => async (dispatch, getState) => {
  const { activeTeam } = getState().teamReducer;
  if (isAsking) return;
  isAsking = true;
  const lists = await Promise.all([dispatch(getTeams()), dispatch(getSharedTeams())]);
  isAsking = false;
  if (!lists.every(Boolean) || !isTeamLost(getState())) return;
  const isSame = getState().teamReducer.activeTeam === activeTeam;
  await dispatch(isSame ? chooseTeam(null) : leaveLostTeam());
};

/**
 * Waits for the hunting grounds that were asked for last, and asks again if they got lost. Gives
 * nothing when the grounds are there.
 */
export const awaitGrounds = (): Step<Promise<unknown> | undefined> => (dispatch, getState) => {
  if (hasGroundsReply(getState())) return;
  return groundsReply.then(async () => hasGroundsReply(getState()) || dispatch(getGeofences()));
};
