import { backendRead } from '../api/backendRead';
import { list } from '../api/record';
import { setLastUpdates } from '../settings/setters';
import type { RootState, Step } from '../store/types';
import {
  animalTypeRecord,
  type GeofenceRecord,
  geofenceRecord,
  type TagTypeRecord,
  tagRecord,
  tagTypeRecord,
} from './records';
import * as set from './setters';
import { ownTeamTypes } from './tagTypes';

const wholeBody = (body: unknown) => body;

/** The map shows the tags and hunting grounds of the active team alone. */
const ofTeam =
  (path: string) =>
  ({ teamReducer }: RootState) =>
    `${path}?teamId=${teamReducer.activeTeam ?? 0}`;

export const getPois = () =>
  backendRead({
    method: 'getPois',
    path: ofTeam('pois'),
    inSession: true,
    reply: list(tagRecord),
    into: set.setPois,
  });

/**
 * Reads a team's tags for a caller that adds some: the map may show another team's. Team 0 stands
 * for the user's own tags.
 */
export const getTagsOfTeam = (teamId = 0) =>
  backendRead({
    method: 'getTagsOfTeam',
    path: `pois?teamId=${teamId}`,
    inSession: true,
    reply: list(tagRecord),
  });

export const resetPois = () => set.setPois([]);

const storeGeofences =
  (grounds: GeofenceRecord[]): Step =>
  dispatch => {
    dispatch(set.setGeofences(grounds));
    dispatch(setLastUpdates('geofences', Date.now()));
  };

export const getGeofences = () =>
  backendRead({
    method: 'getGeofences',
    path: ofTeam('geofences'),
    inSession: true,
    pick: wholeBody,
    reply: list(geofenceRecord),
    into: storeGeofences,
  });

/** Empties the list, and marks it as not fetched yet. */
export const resetGeofences = (): Step => dispatch => {
  dispatch(set.setGeofences([]));
  dispatch(setLastUpdates('geofences', 0));
};

/**
 * True once the hunting grounds were read. Before that an empty list doesn't mean that there are
 * none.
 */
export const hasGroundsReply = ({ settingsReducer, userReducer }: RootState) =>
  userReducer.geofences.length > 0 || Boolean(settingsReducer.lastUpdates.geofences);

export const getDogGeofences = () =>
  backendRead({
    method: 'getDogGeofences',
    path: 'geofences/dogs',
    pick: wholeBody,
    reply: list(geofenceRecord),
    into: set.setDogsGeofences,
  });

/**
 * Offers the tag types that the user may choose. Those for towers, stands and cabins are for
 * members of the team, not for its guests.
 */
export const offerTagTypes = (): Step => (dispatch, getState) => {
  const { activeTeam, teams } = getState().teamReducer;
  const { allTagTypes } = getState().tagReducer;
  const isGuest = activeTeam !== null && !teams.some(({ id }) => id === activeTeam);
  const isOffered = ({ type }: TagTypeRecord) => !isGuest || !ownTeamTypes.includes(type);
  dispatch(set.setTypeOfTags(allTagTypes.filter(isOffered)));
};

const storeTagTypes =
  (types: TagTypeRecord[]): Step =>
  dispatch => {
    dispatch(set.setAllTagTypes(types));
    dispatch(offerTagTypes());
  };

export const getTypeOfTags = () =>
  backendRead({
    method: 'getTypeOfTags',
    path: 'pois/types-v2',
    reply: list(tagTypeRecord),
    into: storeTagTypes,
  });

export const getTypeOfBirds = () =>
  backendRead({
    method: 'getTypeOfBirds',
    path: 'pois/types/bird',
    reply: list(animalTypeRecord),
    into: set.setTypeOfBirds,
  });

export const getTypeOfMammals = () =>
  backendRead({
    method: 'getTypeOfMammals',
    path: 'pois/types/mammal',
    reply: list(animalTypeRecord),
    into: set.setTypeOfMammals,
  });
