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

/** For whoever adds some: the map may show another team's. Zero stands for the user's own. */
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

/** Whether the shown grounds are all that there are. */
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

/** A guest leaves no towers and cabins behind: those types are for members. */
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
