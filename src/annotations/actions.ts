import { backendRead, type ReadInto } from '../api/backendRead';
import { setLastUpdates } from '../settings/setters';
import type { Step } from '../store/types';
import type { GeofenceRecord } from './records';
import * as set from './setters';
import { ownTeamTypes } from './tagTypes';

/**
 * Tags and hunting grounds are those of the active team. They come too late when another team was
 * chosen meanwhile: its map must not show the grounds of the one before.
 */
const readOfTeam =
  <List>({ into, ...call }: ReadInto<List>): Step<Promise<List | false>> =>
  async (dispatch, getState) => {
    const { activeTeam } = getState().teamReducer;
    const list = await dispatch(
      backendRead<List>({ ...call, inSession: true, query: `&teamId=${activeTeam ?? 0}` }),
    );
    if (list && getState().teamReducer.activeTeam === activeTeam) dispatch(into(list));
    return list;
  };

export const getPois = () =>
  readOfTeam({ method: 'getPois', path: 'pois', onFailure: 'log', into: set.setPois });

export const resetPois = () => set.setPois([]);

export const getGeofences = (): Step<Promise<GeofenceRecord[] | false>> => async dispatch => {
  const read = readOfTeam({
    method: 'getGeofences',
    path: 'geofences',
    pick: body => body,
    onFailure: 'logAndReject',
    into: set.setGeofences,
  });
  const grounds = await dispatch(read);
  if (grounds) dispatch(setLastUpdates('geofences', Date.now()));
  return grounds;
};

export const resetGeofences = () => set.setGeofences([]);

export const getDogGeofences = () =>
  backendRead({
    method: 'getDogGeofences',
    path: 'geofences/dogs',
    pick: body => body,
    onFailure: 'logAndReject',
    into: set.setDogsGeofences,
  });

/** All types, and those that the user may choose for a tag of the active team. */
export const getTypeOfTags = (): Step<Promise<void>> => async (dispatch, getState) => {
  const types = await dispatch(
    backendRead({
      method: 'getTypeOfTags',
      path: 'pois/types-v2',
      onFailure: 'log',
      into: set.setAllTagTypes,
    }),
  );
  if (!types) return;
  const { activeTeam, teams } = getState().teamReducer;
  const isGuest = activeTeam !== null && !teams.some(({ id }) => id === activeTeam);
  const allowed = isGuest ? types.filter(({ type }) => !ownTeamTypes.includes(type)) : types;
  dispatch(set.setTypeOfTags(allowed));
};

export const getTypeOfBirds = () =>
  backendRead({
    method: 'getTypeOfBirds',
    path: 'pois/types/bird',
    onFailure: 'log',
    into: set.setTypeOfBirds,
  });

export const getTypeOfMammals = () =>
  backendRead({
    method: 'getTypeOfMammals',
    path: 'pois/types/mammal',
    onFailure: 'log',
    into: set.setTypeOfMammals,
  });
