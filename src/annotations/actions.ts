import { GET_DOGS_GEOFENCES, GET_GEOFENCES, GET_POIS } from '../account/records';
import { backendRead } from '../api/backendRead';
import { setLastUpdates } from '../settings/setters';
import type { Step } from '../store/types';
import {
  type AnimalTypeRecord,
  type GeofenceRecord,
  type TagRecord,
  type TagTypeRecord,
  tagsActionType,
} from './records';
import { ownTeamTypes } from './tagTypes';

type Read = Parameters<typeof backendRead>[0];

/**
 * Tags and hunting grounds are those of the active team. They come too late when another team was
 * chosen meanwhile: its map must not show the grounds of the one before.
 */
const readOfTeam =
  <Item>({ into, ...call }: Read & { into: string }): Step<Promise<Item[] | false>> =>
  async (dispatch, getState) => {
    const { activeTeam } = getState().teamReducer;
    const list = await dispatch(
      backendRead<Item[]>({ ...call, inSession: true, query: `&teamId=${activeTeam ?? 0}` }),
    );
    if (list && getState().teamReducer.activeTeam === activeTeam)
      dispatch({ type: into, payload: list });
    return list;
  };

export const getPois = () =>
  readOfTeam<TagRecord>({ method: 'getPois', path: 'pois', onFailure: 'log', into: GET_POIS });

export const resetPois = () => ({ type: GET_POIS, payload: [] });

export const getGeofences = (): Step<Promise<GeofenceRecord[] | false>> => async dispatch => {
  const read = readOfTeam<GeofenceRecord>({
    method: 'getGeofences',
    path: 'geofences',
    pick: body => body,
    onFailure: 'logAndReject',
    into: GET_GEOFENCES,
  });
  const grounds = await dispatch(read);
  if (grounds) dispatch(setLastUpdates('geofences', Date.now()));
  return grounds;
};

export const resetGeofences = () => ({ type: GET_GEOFENCES, payload: [] });

export const getDogGeofences = () =>
  backendRead<GeofenceRecord[]>({
    method: 'getDogGeofences',
    path: 'geofences/dogs',
    pick: body => body,
    onFailure: 'logAndReject',
    into: GET_DOGS_GEOFENCES,
  });

/** All types, and those that the user may choose for a tag of the active team. */
export const getTypeOfTags = (): Step<Promise<void>> => async (dispatch, getState) => {
  const types = await dispatch(
    backendRead<TagTypeRecord[]>({
      method: 'getTypeOfTags',
      path: 'pois/types-v2',
      onFailure: 'log',
      into: tagsActionType.setAllTagTypes,
    }),
  );
  if (!types) return;
  const { activeTeam, teams } = getState().teamReducer;
  const isGuest = activeTeam !== null && !teams.some(({ id }) => id === activeTeam);
  dispatch({
    type: tagsActionType.setTypeOfTags,
    payload: isGuest ? types.filter(({ type }) => !ownTeamTypes.includes(type)) : types,
  });
};

export const getTypeOfBirds = () =>
  backendRead<AnimalTypeRecord[]>({
    method: 'getTypeOfBirds',
    path: 'pois/types/bird',
    onFailure: 'log',
    into: tagsActionType.setTypeOfBirds,
  });

export const getTypeOfMammals = () =>
  backendRead<AnimalTypeRecord[]>({
    method: 'getTypeOfMammals',
    path: 'pois/types/mammal',
    onFailure: 'log',
    into: tagsActionType.setTypeOfMammals,
  });
