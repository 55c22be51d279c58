import { isStatus200Reply } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import type { Step } from '../store/types';
import {
  GET_HUNT_DECLINED_USERS,
  GET_HUNT_INVITES,
  GET_HUNT_PENDING_USERS,
  GET_HUNTS,
  HUNT_GET_HUNTERS,
  type HuntInviteRecord,
  type HuntRecord,
  ONGOING_NOT_SELECTED,
  type OngoingHuntTeamRecord,
} from './records';

type Read = Parameters<typeof backendRead>[0];

export const getHunts = () =>
  backendRead<HuntRecord[]>({
    method: 'getHunts',
    path: 'hunts',
    inSession: true,
    onFailure: 'log',
    into: GET_HUNTS,
  });

export const getHuntInvites = () =>
  backendRead<HuntInviteRecord[]>({
    method: 'getHuntInvites',
    path: 'hunts/invites',
    inSession: true,
    onFailure: 'log',
    into: GET_HUNT_INVITES,
  });

/** The ongoing hunts of teams that the user hasn't chosen on the map. */
export const getNotSelectedTeams = () =>
  backendRead<OngoingHuntTeamRecord[]>({
    method: 'getNotSelectedTeam',
    path: 'hunt/team/check',
    onFailure: 'log',
    into: ONGOING_NOT_SELECTED,
  });

/** People of the active hunt. They come too late when another hunt was opened meanwhile. */
const readPeople =
  ({ into, path, ...call }: Read & { into: string }): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { activeHunt } = getState().huntReducer;
    if (!activeHunt) return;
    const people = await dispatch(
      backendRead({ ...call, path: `${path}/${activeHunt}`, onFailure: 'log' }),
    );
    if (people && getState().huntReducer.activeHunt === activeHunt)
      dispatch({ type: into, payload: people });
  };

export const getHunters = () =>
  readPeople({ method: 'getHunters', path: 'hunts/users', into: HUNT_GET_HUNTERS });

export const getHuntPendingUsers = () =>
  readPeople({
    method: 'getHuntPendingUsers',
    path: 'hunts/pending',
    accepts: isStatus200Reply,
    into: GET_HUNT_PENDING_USERS,
  });

export const getHuntDeclinedUsers = () =>
  readPeople({
    method: 'getHuntDeclinedUsers',
    path: 'hunts/declined',
    accepts: isStatus200Reply,
    into: GET_HUNT_DECLINED_USERS,
  });
