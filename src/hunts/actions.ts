import { isStatus200Reply } from '../api/backendCall';
import { backendRead, type ReadInto } from '../api/backendRead';
import type { Step } from '../store/types';
import * as set from './setters';

export const getHunts = () =>
  backendRead({
    method: 'getHunts',
    path: 'hunts',
    inSession: true,
    onFailure: 'log',
    into: set.setHunts,
  });

export const getHuntInvites = () =>
  backendRead({
    method: 'getHuntInvites',
    path: 'hunts/invites',
    inSession: true,
    onFailure: 'log',
    into: set.setHuntInvites,
  });

/** The ongoing hunts of teams that the user hasn't chosen on the map. */
export const getNotSelectedTeams = () =>
  backendRead({
    method: 'getNotSelectedTeam',
    path: 'hunt/team/check',
    onFailure: 'log',
    into: set.setUnselectedHuntTeams,
  });

/** People of the active hunt. They come too late when another hunt was opened meanwhile. */
const readPeople =
  <People>({ into, path, ...call }: ReadInto<People>): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { activeHunt } = getState().huntReducer;
    if (!activeHunt) return;
    const people = await dispatch(
      backendRead<People>({ ...call, path: `${path}/${activeHunt}`, onFailure: 'log' }),
    );
    if (people && getState().huntReducer.activeHunt === activeHunt) dispatch(into(people));
  };

export const getHunters = () =>
  readPeople({ method: 'getHunters', path: 'hunts/users', into: set.setHuntMembers });

export const getHuntPendingUsers = () =>
  readPeople({
    method: 'getHuntPendingUsers',
    path: 'hunts/pending',
    accepts: isStatus200Reply,
    into: set.setHuntPendingUsers,
  });

export const getHuntDeclinedUsers = () =>
  readPeople({
    method: 'getHuntDeclinedUsers',
    path: 'hunts/declined',
    accepts: isStatus200Reply,
    into: set.setHuntDeclinedUsers,
  });
