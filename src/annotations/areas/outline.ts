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

type Belonging = { mode: GeoMode } & Pick<EditingGeofence, 'teamId' | 'huntingGroundId'>;

/** A stored area, ready to be edited. */
export const subjectOf = (area: GeofenceRecord, { mode, ...belonging }: Belonging): Subject => ({
  mode,
  subAreaType: subAreaTypeOf(area),
  outline: { ...area, coordinates: readCorners(area.area), ...belonging },
});

/** What the map draws. */
export const drawnSubject = ({ userReducer }: RootState): Subject => ({
  mode: userReducer.geofenceMode,
  subAreaType: userReducer.subAreaType,
  outline: userReducer.editingGeoFence,
});

/** From now on every tap on the map is a corner. */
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

/** The map may draw another outline by now. */
const isOnMap = ({ coordinates }: EditingGeofence, { userReducer }: RootState) =>
  userReducer.editingGeoFence.coordinates === coordinates;

/** Whether this outline may take the place of the one that the map draws. */
export const mayDraw =
  (outline?: EditingGeofence): Step<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const begun = getState().userReducer.editingGeoFence;
    const isLoss = Boolean(begun.createTeamGeofence) || isDrawnAnew(begun);
    return !isLoss || (outline && isOnMap(outline, getState())) || askToDiscard();
  };

/** What is filled in for an outline on the map outlasts the app with it. */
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
 * Ends an outline, by default the one on the map, however it ends. A team form that waits for it opens
 * again, with the new ground if there is one; the result tells whether it did.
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
