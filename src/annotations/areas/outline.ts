import { ask } from '../../components/ConfirmationModalNew';
import { resumeMapRotation } from '../../map/setters';
import { i18n } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { readCorners } from '../../resources/utils/geometry';
import type { RootState, Step } from '../../store/types';
import { chooseTeam } from '../../teams/actions';
import type { AreaForm, Corner, EditingGeofence, GeofenceRecord, GeoMode } from '../records';
import { SUB_AREAS } from '../records';
import {
  setEditingGeoFence,
  setEditingGeoFenceStatus,
  setGeofenceMode,
  setSubAreaType,
} from '../setters';
import type { AreaKind, Subject } from './areaForm';

const blank: EditingGeofence = { name: '', coordinates: [] };

/** The kind of an area inside a hunting ground; false for grounds and geofences. */
const subAreaTypeOf = ({ description }: { description?: string | null }) =>
  Object.values(SUB_AREAS).find(kind => kind === description) ?? false;

/** Degrees: about a metre. The backend may round what it was sent. */
const TOLERANCE = 1e-5;

const isSameCorner = (one: Corner, other: Corner) =>
  Math.abs(one.latitude - other.latitude) < TOLERANCE &&
  Math.abs(one.longitude - other.longitude) < TOLERANCE;

/**
 * Leaves out last corners that repeat the first: the backend may close an outline with one, and one
 * that somebody has walked may end with several.
 */
const unclosed = (corners: Corner[]) => {
  const last = corners.findLastIndex(corner => !isSameCorner(corner, corners[0]));
  return corners.slice(0, Math.max(last, 0) + 1);
};

export const isSameOutline = (one: Corner[], other: Corner[]) => {
  const [corners, others] = [unclosed(one), unclosed(other)];
  return (
    corners.length === others.length &&
    corners.every((corner, place) => isSameCorner(corner, others[place]))
  );
};

/** Whether the outline holds corners or form values that are not saved yet. */
export const isDrawnAnew = ({ area, coordinates, form }: EditingGeofence) =>
  Boolean(form) || !isSameOutline(coordinates, readCorners(area));

export const askToDiscard = () =>
  ask({
    label: i18n.t('huntingGround.discardChanges.title'),
    messages: [{ message: i18n.t('huntingGround.discardChanges.message') }],
    confirmText: i18n.t('button.discard'),
    cancelText: i18n.t('button.stay'),
  });

type Belonging = { mode: GeoMode } & Pick<EditingGeofence, 'teamId' | 'huntingGroundId'>;

/** A stored area, ready to be edited. */
export const subjectOf = (area: GeofenceRecord, { mode, ...belonging }: Belonging): Subject => ({
  mode,
  subAreaType: subAreaTypeOf(area),
  outline: { ...area, coordinates: unclosed(readCorners(area.area)), ...belonging },
});

/** The outline that is being drawn on the map. */
export const drawnSubject = ({ userReducer }: RootState): Subject => ({
  mode: userReducer.geofenceMode,
  subAreaType: userReducer.subAreaType,
  outline: userReducer.editingGeoFence,
});

/** Puts an outline on the map to be drawn: from now on every tap adds a corner. */
export const draw =
  ({ mode, subAreaType, outline }: Subject): Step =>
  dispatch => {
    dispatch(setGeofenceMode(mode));
    dispatch(setSubAreaType(subAreaType));
    dispatch(setEditingGeoFence(outline));
    dispatch(setEditingGeoFenceStatus(true));
  };

type NewOutline = Partial<AreaKind> & Partial<EditingGeofence>;

/** Begins a new outline: unless told otherwise a whole area for the active team. */
export const startOutline =
  ({ mode, subAreaType = false, ...belonging }: NewOutline = {}): Step =>
  (dispatch, getState) => {
    const { teamReducer, userReducer } = getState();
    const outline = { ...blank, teamId: teamReducer.activeTeam, ...belonging };
    dispatch(draw({ mode: mode ?? userReducer.geofenceMode, subAreaType, outline }));
  };

/** Whether the map still draws this outline: it may be another one by now. */
const isOnMap = ({ coordinates }: EditingGeofence, { userReducer }: RootState) =>
  userReducer.editingGeoFence.coordinates === coordinates;

/**
 * Whether this outline may take the place of the one on the map. The user is asked if that one
 * would be lost.
 */
export const mayDraw =
  (outline?: EditingGeofence): Step<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const begun = getState().userReducer.editingGeoFence;
    const isLoss = Boolean(begun.createTeamGeofence) || isDrawnAnew(begun);
    return !isLoss || (outline && isOnMap(outline, getState())) || askToDiscard();
  };

/** Keeps the form's values with the outline on the map, so that both outlast the app. */
export const keepFilledIn =
  (outline: EditingGeofence, form?: AreaForm): Step =>
  (dispatch, getState) => {
    if (isOnMap(outline, getState())) dispatch(setEditingGeoFence({ ...outline, form }));
  };

export const takeFromMap =
  (outline: EditingGeofence): Step =>
  (dispatch, getState) => {
    if (!isOnMap(outline, getState())) return;
    dispatch(setEditingGeoFenceStatus(false));
    dispatch(setSubAreaType(false));
    dispatch(setEditingGeoFence(blank));
    dispatch(resumeMapRotation());
  };

/**
 * Ends an outline, by default the one on the map, whether it was saved or given up. If a team form
 * waits for the outline, the form opens again, with the new ground if there is one, and the result
 * is true.
 */
export const endDrawing =
  (geofence?: GeofenceRecord, ended?: EditingGeofence): Step<boolean> =>
  (dispatch, getState) => {
    const outline = ended ?? getState().userReducer.editingGeoFence;
    const { createTeamGeofence, teamId, formerTeam } = outline;
    const isStillActive = getState().teamReducer.activeTeam === teamId;
    const isTeams = geofence && !createTeamGeofence;
    dispatch(takeFromMap(outline));
    if (isStillActive && !isTeams && formerTeam !== undefined) dispatch(chooseTeam(formerTeam));
    if (!createTeamGeofence) return false;
    navigate(createTeamGeofence.linkScreen, { geofence });
    return true;
  };

/** Ends drawing on the map. The user is asked first if something would be lost. */
export const leaveDrawing = (): Step<Promise<void>> => async (dispatch, getState) => {
  const outline = getState().userReducer.editingGeoFence;
  if (!isDrawnAnew(outline) || (await askToDiscard())) dispatch(endDrawing());
};

/** Takes the last corner back, or ends the drawing if there is no corner. */
export const undoCorner = (): Step => (dispatch, getState) => {
  const outline = getState().userReducer.editingGeoFence;
  const { coordinates } = outline;
  if (coordinates.length > 0)
    dispatch(setEditingGeoFence({ ...outline, coordinates: coordinates.slice(0, -1) }));
  else if (!dispatch(endDrawing())) navigate('Map');
};
