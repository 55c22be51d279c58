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

/** Gives the team's hunting ground, null when it has none, and false when nobody can tell. */
export const getTeamGround =
  (teamId: number): Step<Promise<GeofenceRecord | null | false>> =>
  async dispatch => {
    const grounds = await dispatch(getGrounds('fetchTeamGeofence', teamId));
    return grounds && (grounds[0] ?? null);
  };

/**
 * The description by which the backend marks hunting grounds. Other areas have their kind there.
 */
const OWN_GROUND = 'test_geofence_description';

/** Gives the user's own hunting grounds, which a team can get a copy of. */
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

/** Creates a hunting ground and gives its id. */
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

/** The areas inside the team's hunting ground. */
const getParts =
  (teamId: number): Step<Promise<GeofenceRecord[] | false>> =>
  async dispatch => {
    const ground = await dispatch(getTeamGround(teamId));
    return ground ? (ground.subAreas ?? []) : false;
  };

const isSameTag = (tag: Partial<TagRecord>, other: TagRecord) =>
  (tag.name ?? '') === other.name && isSameOutline([tag as TagRecord], [other]);

/** Adds the tags that the team lacks. Gives those that are still missing afterwards. */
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

/**
 * Gives the team what a GPX file holds. Returns what the team has got, or false without the hunting
 * ground.
 */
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

/** Reads again what the map shows, if it shows this team. */
export const refreshMap =
  (teamId: number): Step<Promise<unknown>> =>
  async (dispatch, getState) =>
    getState().teamReducer.activeTeam === teamId &&
    Promise.all([dispatch(getGeofences()), dispatch(getPois())]);

/**
 * Starts the drawing of a hunting ground on the map, for a team or for the form of a new team. If
 * the drawing comes to nothing, the former team is active again. Gives false when the user prefers
 * to go on with an earlier drawing.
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
    // The map must not move with a dog or a hunter while the user draws.
    dispatch(setMapActiveTracking(null, null));
    const formerTeam = home === teamId ? undefined : home;
    dispatch(startOutline({ mode: GEO_MODES.huntingGround, formerTeam, createTeamGeofence }));
    navigate('Map');
    return true;
  };
