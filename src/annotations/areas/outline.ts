import { ask } from '../../components/ConfirmationModalNew';
import { showFailure } from '../../components/toast';
import { isDrawing, isPlacingTag } from '../../map/occupation';
import { resumeMapRotation } from '../../map/setters';
import { i18n } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { readCorners } from '../../resources/utils/geometry';
import type { Step } from '../../store/types';
import { chooseTeam } from '../../teams/actions';
import type { AreaForm, Corner, EditingGeofence, GeofenceRecord } from '../records';
import { SUB_AREAS, type SubAreaType } from '../records';
import {
  setEditingGeoFence,
  setEditingGeoFenceStatus,
  setGeofenceMode,
  setSubAreaType,
} from '../setters';
import type { AreaKind } from './areaForm';

const blank: EditingGeofence = { name: '', coordinates: [] };

/** The kind of an area inside a hunting ground; false for grounds and geofences. */
export const subAreaTypeOf = ({ description }: { description?: string | null }) =>
  Object.values(SUB_AREAS).find(kind => kind === description) ?? false;

/** In degrees: a centimetre. */
const SAME = 1e-7;

const isSameCorner = (one: Corner, other: Corner) =>
  Math.abs(one.latitude - other.latitude) < SAME &&
  Math.abs(one.longitude - other.longitude) < SAME;

export const isSameOutline = (one: Corner[], other: Corner[]) =>
  one.length === other.length && one.every((corner, place) => isSameCorner(corner, other[place]));

/** Whether something would be lost with it. */
export const isDrawnAnew = ({ area, coordinates, form }: EditingGeofence) =>
  Boolean(form) || !isSameOutline(coordinates, readCorners(area));

export const askToDiscard = () =>
  ask({
    label: i18n.t('huntingGround.discardChanges.title'),
    messages: [{ message: i18n.t('huntingGround.discardChanges.message') }],
    confirmText: i18n.t('button.discard'),
    cancelText: i18n.t('button.stay'),
  });

type NewOutline = Pick<EditingGeofence, 'huntingGroundId' | 'createTeamGeofence' | 'formerTeam'> & {
  subAreaType?: SubAreaType;
};

/** From now on every tap on the map is a corner. */
export const startOutline =
  ({ subAreaType, ...belonging }: NewOutline = {}): Step =>
  (dispatch, getState) => {
    const teamId = getState().teamReducer.activeTeam;
    dispatch(setSubAreaType(subAreaType ?? false));
    dispatch(setEditingGeoFence({ ...blank, ...belonging, teamId }));
    dispatch(setEditingGeoFenceStatus(true));
  };

/** Takes a stored area to the editor; its outline changes only once that is asked for. */
export const openArea =
  (area: GeofenceRecord, huntingGroundId?: number): Step =>
  (dispatch, getState) => {
    const teamId = getState().teamReducer.activeTeam;
    const coordinates = readCorners(area.area);
    dispatch(setEditingGeoFenceStatus(false));
    dispatch(setSubAreaType(subAreaTypeOf(area)));
    dispatch(setEditingGeoFence({ ...area, coordinates, huntingGroundId, teamId }));
  };

/** Back to the map, where the outline goes on; what was filled in waits for its return. */
export const redrawOutline =
  (form?: AreaForm): Step =>
  (dispatch, getState) => {
    dispatch(setEditingGeoFence({ ...getState().userReducer.editingGeoFence, form }));
    dispatch(setEditingGeoFenceStatus(true));
  };

/**
 * For an outline whose editor was left before it failed to be saved: the map goes on with it, unless
 * its user has left, too, or draws something else.
 */
export const resumeOutline =
  (outline: EditingGeofence, { mode, subAreaType }: AreaKind, userId?: number): Step =>
  (dispatch, getState) => {
    const { data, editingGeoFence: other } = getState().userReducer;
    if (data.id !== userId) return;
    showFailure(`${mode}.error.unknown`);
    if (isDrawing(getState()) || other.coordinates.length > 0 || isPlacingTag(getState())) return;
    dispatch(setGeofenceMode(mode));
    dispatch(setSubAreaType(subAreaType));
    dispatch(setEditingGeoFence(outline));
    dispatch(setEditingGeoFenceStatus(true));
  };

/**
 * Ends drawing, however it ends. A team form that waits for the outline opens again, with the new
 * ground if there is one; the result tells whether it did.
 */
export const endDrawing =
  (geofence?: GeofenceRecord): Step<boolean> =>
  (dispatch, getState) => {
    const { createTeamGeofence, teamId, formerTeam } = getState().userReducer.editingGeoFence;
    const isStillActive = getState().teamReducer.activeTeam === teamId;
    const isTeams = geofence && !createTeamGeofence;
    dispatch(setEditingGeoFenceStatus(false));
    dispatch(setSubAreaType(false));
    dispatch(setEditingGeoFence(blank));
    dispatch(resumeMapRotation());
    if (isStillActive && !isTeams && formerTeam !== undefined) dispatch(chooseTeam(formerTeam));
    if (!createTeamGeofence) return false;
    navigate(createTeamGeofence.linkScreen, { geofence });
    return true;
  };

/** Ends drawing on the map, unless the user thinks better of it. */
export const leaveDrawing = (): Step<Promise<void>> => async (dispatch, getState) => {
  const outline = getState().userReducer.editingGeoFence;
  if (!isDrawnAnew(outline) || (await askToDiscard())) dispatch(endDrawing());
};

/** Takes the last corner back; without one there is nothing to draw on. */
export const undoCorner = (): Step => (dispatch, getState) => {
  const outline = getState().userReducer.editingGeoFence;
  const { coordinates } = outline;
  if (coordinates.length > 0)
    dispatch(setEditingGeoFence({ ...outline, coordinates: coordinates.slice(0, -1) }));
  else if (!dispatch(endDrawing())) navigate('Map');
};
