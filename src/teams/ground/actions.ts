import { getGeofences, getPois, getTagsOfTeam } from '../../annotations/actions';
import { isSameOutline, mayDraw, startOutline } from '../../annotations/areas/outline';
import {
  type EditingGeofence,
  foundTag,
  GEO_MODES,
  type GeofenceRecord,
  geofenceRecord,
  type TagRecord,
} from '../../annotations/records';
import { editingGeoFence$ } from '../../annotations/selectors';
import { isObject } from '../../api/backendCall';
import { backendRead } from '../../api/backendRead';
import { backendSend } from '../../api/backendSend';
import { createOnce } from '../../api/lostAnswers';
import { list, number } from '../../api/record';
import { setMapActiveTracking } from '../../map/setters';
import { navigate } from '../../resources/navigation';
import { type Point, readCorners } from '../../resources/utils/geometry';
import type { Step } from '../../store/types';
import { chooseTeam } from '../actions';
import { giveMissing } from './giveMissing';
import type { GpxArea, GpxContent } from './gpx';

const getGrounds = (method: string, teamId: number) =>
  backendRead({
    method,
    path: `geofences?teamId=${teamId}`,
    pick: body => body,
    reply: list(geofenceRecord),
  });

/** Null when the team has none, and false when nobody can tell. */
export const getTeamGround =
  (teamId: number): Step<Promise<GeofenceRecord | null | false>> =>
  async dispatch => {
    const grounds = await dispatch(getGrounds('fetchTeamGeofence', teamId));
    return grounds && (grounds[0] ?? null);
  };

/** Under this the backend lists the grounds of a user; other areas name their kind there. */
const OWN_GROUND = 'test_geofence_description';

/** What can be copied to a team. */
export const getOwnGrounds = (): Step<Promise<GeofenceRecord[]>> => async dispatch => {
  const grounds = await dispatch(getGrounds('fetchUserGeofences', 0));
  return (grounds || []).filter(({ description }) => description === OWN_GROUND);
};

type Area = { name: string; color?: string; coordinates: string; [more: string]: unknown };

const createArea = (method: string, fields: Area) =>
  backendSend({
    method,
    path: 'geofences/create',
    fields,
    pick: ({ data }) => isObject(data) && data.id,
    reply: number,
  });

/** Gives the new ground's id. */
const createGround =
  (method: string, teamId: number, outline: Point[], area: Area): Step<Promise<number | false>> =>
  async dispatch => {
    const way = {
      create: () => createArea(method, { ...area, teamId }),
      read: () => getGrounds('fetchTeamGeofence', teamId),
      isSame: (made: GeofenceRecord) => isSameOutline(readCorners(made.area), outline),
    };
    return (await dispatch(createOnce(way, { sent: [area] })))?.id ?? false;
  };

/** Copies one of the user's own grounds with the areas that lie in it. */
export const copyGround = (ground: GeofenceRecord, teamId: number) => {
  const { name, area, attributes, subAreas = [] } = ground;
  const parts = subAreas.map(({ id }) => id);
  return createGround('createGeofenceCopy', teamId, readCorners(area), {
    name,
    coordinates: area,
    color: attributes?.color,
    ...(parts.length > 0 && { subAreasIds: JSON.stringify(parts) }),
  });
};

export const getTagsInside = (area: string) =>
  backendRead({
    method: 'getTags',
    path: `pois?area=${encodeURIComponent(area)}`,
    reply: list(foundTag),
  });

/** The areas inside the team's ground. */
const getParts =
  (teamId: number): Step<Promise<GeofenceRecord[] | false>> =>
  async dispatch => {
    const ground = await dispatch(getTeamGround(teamId));
    return ground ? (ground.subAreas ?? []) : false;
  };

const isSameTag = (tag: Partial<TagRecord>, other: TagRecord) =>
  (tag.name ?? '') === other.name && isSameOutline([tag as TagRecord], [other]);

/** Gives the tags that the team still lacks then. */
export const addTags = <Tag extends object>(
  tags: Tag[],
  teamId: number,
  options?: { check: true },
) =>
  giveMissing(tags, {
    read: getTagsOfTeam(teamId),
    isSame: isSameTag,
    give: tag => {
      const fields = { poi: JSON.stringify(tag), teamId, ...options };
      return backendSend({ method: 'createTags', path: 'pois', fields });
    },
  });

const asFields = ({ name, color, coordinates }: GpxArea): Area => ({
  name,
  coordinates: JSON.stringify(coordinates),
  color,
});

/** Makes for the team what the file holds, and gives what has been made; false without the ground. */
export const createImported =
  ({ ground, areas, tags }: GpxContent, teamId: number): Step<Promise<GpxContent | false>> =>
  async dispatch => {
    const method = 'handleImportedData CreateGeofence';
    const huntingGroundId =
      ground &&
      (await dispatch(createGround(method, teamId, ground.coordinates, asFields(ground))));
    if (huntingGroundId === false) return false;

    const givingAreas = giveMissing(areas, {
      read: getParts(teamId),
      isSame: ({ coordinates }, { area }) => isSameOutline(coordinates, readCorners(area)),
      give: area => {
        const fields = { huntingGroundId, ...asFields(area), subType: area.subType };
        return createArea('handleImportedSubareas error', fields);
      },
    });
    const [noAreas, noTags] = await Promise.all([
      dispatch(givingAreas),
      dispatch(addTags(tags ?? [], teamId, { check: true })),
    ]);
    return {
      ground,
      areas: areas.filter(area => !noAreas.includes(area)),
      tags: tags?.filter(tag => !noTags.includes(tag)),
    };
  };

/** Fetches what the map shows, if that is of this team. */
export const refreshMap =
  (teamId: number): Step<Promise<unknown>> =>
  async (dispatch, getState) =>
    getState().teamReducer.activeTeam === teamId &&
    Promise.all([dispatch(getGeofences()), dispatch(getPois())]);

/**
 * Begins a hunting ground on the map: a team's, or for a team form that waits for it. When nothing
 * comes of it the former team is active again. False when the user keeps to what he has begun.
 */
export const drawGround =
  (
    teamId: number | null,
    createTeamGeofence?: EditingGeofence['createTeamGeofence'],
  ): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const begun = editingGeoFence$(getState());
    if (!(await dispatch(mayDraw()))) return false;
    const { activeTeam } = getState().teamReducer;
    const home = begun.formerTeam === undefined ? activeTeam : begun.formerTeam;
    if (activeTeam !== teamId) dispatch(chooseTeam(teamId));
    // Whoever draws on the map needs it to stand still.
    dispatch(setMapActiveTracking(null, null));
    const formerTeam = home === teamId ? undefined : home;
    dispatch(startOutline({ mode: GEO_MODES.huntingGround, formerTeam, createTeamGeofence }));
    navigate('Map');
    return true;
  };
