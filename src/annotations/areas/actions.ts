import { describeFailure, isObjectReply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { BASE_URL } from '../../api/config';
import { log } from '../../api/log';
import { createOnce } from '../../api/lostAnswers';
import { anything, type Described, list, number, optional, record, text } from '../../api/record';
import { refreshAll } from '../../api/refreshAll';
import type { Note } from '../../components/form/keptForm';
import { hideToast, showErrorMessage, showFailure } from '../../components/toast';
import { performRequestDeviceLocationCommand } from '../../devices/commands';
import { onlineDevices$ } from '../../devices/selectors';
import type { TextKey } from '../../resources/i18n';
import { type Point, readCorners, writePolygon } from '../../resources/utils/geometry';
import type { Step } from '../../store/types';
import { getDogGeofences, getGeofences } from '../actions';
import {
  type AreaForm,
  type EditingGeofence,
  GEO_MODES,
  type GeofenceRecord,
  type GeoMode,
  geofenceRecord,
} from '../records';
import * as set from '../setters';
import type { Subject } from './areaForm';
import { isSameOutline } from './outline';

/** The reply's own `status` tells how the call went, and `message` why it was refused. */
const envelope = record({ status: number, message: optional(text), data: optional(anything) });
type Envelope = Described<typeof envelope>;

/** Refusals count as answers, too: they hold the reason, which the user is told. */
const answered = { accepts: isObjectReply, reply: envelope };

export const getAreas = (mode: GeoMode) =>
  mode === GEO_MODES.geofence ? getDogGeofences() : getGeofences();

const pathOf = (mode: GeoMode) => (mode === GEO_MODES.geofence ? 'geofences/dog/' : 'geofences/');

const withArea = (areas: GeofenceRecord[], area: GeofenceRecord) =>
  areas.some(({ id }) => id === area.id)
    ? areas.map(old => (old.id === area.id ? { ...old, ...area } : old))
    : [...areas, area];

/** Shows a saved area at once: on a bad signal the list takes its time. */
const keepArea =
  (area: GeofenceRecord, mode: GeoMode, huntingGroundId?: number): Step =>
  (dispatch, getState) => {
    const { geofences, dogsGeofences } = getState().userReducer;
    if (mode === GEO_MODES.geofence) {
      dispatch(set.setDogsGeofences(withArea(dogsGeofences, area)));
    } else if (!huntingGroundId) {
      dispatch(set.setGeofences(withArea(geofences, area)));
    } else {
      const grounds = geofences.map(ground =>
        ground.id === huntingGroundId
          ? { ...ground, subAreas: withArea(ground.subAreas ?? [], area) }
          : ground,
      );
      dispatch(set.setGeofences(grounds));
    }
  };

/** Reads all areas and lists the parts of hunting grounds beside the grounds. */
const getAllAreas =
  (mode: GeoMode): Step<Promise<GeofenceRecord[] | false>> =>
  async dispatch => {
    const areas = await dispatch(getAreas(mode));
    return areas ? areas.flatMap(area => [area, ...(area.subAreas ?? [])]) : false;
  };

const hasOutline = (
  { area }: GeofenceRecord,
  { coordinates }: Pick<EditingGeofence, 'coordinates'>,
) => isSameOutline(readCorners(area), coordinates);

/**
 * Reads the areas again after a change without an answer. True when the change is there, so that
 * only its answer was lost.
 */
const hasArrived =
  (id: number, coordinates: Point[], form: AreaForm, mode: GeoMode): Step<Promise<boolean>> =>
  async dispatch => {
    const area = ((await dispatch(getAllAreas(mode))) || []).find(one => one.id === id);
    const kept: Record<string, unknown> = area?.attributes ?? {};
    return (
      area?.name === form.name &&
      hasOutline(area, { coordinates }) &&
      Object.entries(attributesOf(form, mode)).every(
        ([name, value]) => String(kept[name] || '') === String(value || ''),
      )
    );
  };

const textsOf = (mode: GeoMode) =>
  mode === GEO_MODES.geofence ? 'geofence.error' : 'huntingGround.error';

const readRefusal = (mode: GeoMode, message = ''): TextKey => {
  if (message.includes('Not valid content')) return `${textsOf(mode)}.tooShort`;
  if (message.includes('Data too long')) return `${textsOf(mode)}.tooLong`;
  return `${textsOf(mode)}.unknown`;
};

/** Alarms belong to dog geofences; a hunting ground only has a colour. */
const attributesOf = (form: AreaForm, mode: GeoMode) => {
  const { color, exitAlarm, enterAlarm, dogs, users } = form;
  return mode === GEO_MODES.geofence
    ? { color, exitAlarm, enterAlarm, dogs: dogs.join(), users: users.join() }
    : { color };
};

const changeCall = (id: number, coordinates: Point[], form: AreaForm, mode: GeoMode) => ({
  method: 'handleSubmitForm CreateGeofence',
  verb: 'put' as const,
  path: pathOf(mode) + id,
  body: { name: form.name, coordinates, ...attributesOf(form, mode) },
  logsBody: true,
});

const createCall = (form: AreaForm, { outline, mode, subAreaType }: Subject) => {
  const { coordinates, huntingGroundId, teamId } = outline;
  const { color, ...alarms } = attributesOf(form, mode);
  return {
    method: 'handleSubmitForm CreateGeofence create',
    path: mode === GEO_MODES.geofence ? 'geofences/create/dog' : 'geofences/create',
    fields: {
      name: form.name,
      coordinates: JSON.stringify(coordinates),
      color,
      ...(teamId && { teamId }),
      ...alarms,
      ...(subAreaType && { subType: subAreaType, huntingGroundId }),
    },
  };
};

/**
 * Sends a call and logs a refusal. For the client a refusal is an answer like any other, so it
 * isn't logged there.
 */
const send =
  (call: ReturnType<typeof changeCall | typeof createCall>): Step<Promise<Envelope | undefined>> =>
  async dispatch => {
    const answer = (await dispatch(backendSend({ ...call, ...answered }))) || undefined;
    if (answer && answer.status !== 200) {
      const { message = 'error', status } = answer;
      const method = 'verb' in call ? `${call.method} edit` : call.method;
      const payload = JSON.stringify({ url: BASE_URL + call.path });
      const error = describeFailure({ message, code: status });
      dispatch(log({ method, payload, error }));
    }
    return answer;
  };

/**
 * Asks the dogs online for their positions: only a new position tells whether a dog is inside a new
 * geofence.
 */
const locateDogs = (): Step => (dispatch, getState) => {
  const dogs = onlineDevices$(getState());
  dispatch(refreshAll(dogs.map(({ id }) => performRequestDeviceLocationCommand(id))));
};

type Saved = { area: GeofenceRecord } | { refusal: TextKey };

/** Saves an outline as a new area or in place of the old one. */
export const saveArea =
  (form: AreaForm, subject: Subject, note: Note<AreaForm>): Step<Promise<Saved>> =>
  async (dispatch, getState) => {
    const { outline, mode, subAreaType } = subject;
    const { coordinates, huntingGroundId, teamId = null } = outline;
    if (coordinates.length < 3) return { refusal: `${textsOf(mode)}.tooShort` };

    const sent = [...(form.sent ?? []), { name: form.name, coordinates }];
    if (!outline.id) note({ sent });

    let answer: Envelope | undefined;
    const change = async (id: number) => {
      answer = await dispatch(send(changeCall(id, coordinates, form, mode)));
      return answer ? answer.status === 200 : dispatch(hasArrived(id, coordinates, form, mode));
    };
    const create = (): Step<Promise<number | boolean>> => async dispatch => {
      // A new part without its ground would become a ground itself.
      if (subAreaType && !huntingGroundId) return false;
      answer = await dispatch(send(createCall(form, subject)));
      return answer?.status === 200 && (geofenceRecord(answer.data)?.id ?? true);
    };
    const way = { create, read: () => getAllAreas(mode), isSame: hasOutline };
    const made = outline.id
      ? { id: outline.id, as: undefined }
      : await dispatch(createOnce(way, { sent, known: [] }));
    // An area that an earlier try has created lacks what was changed since.
    const isNew = made?.as === sent.at(-1);
    const isSaved = isNew || (made && (await change(Number(made.id))));
    if (answer) dispatch(refreshAll([getAreas(mode)]));
    if (!made || !isSaved) return { refusal: readRefusal(mode, answer?.message) };

    const area = {
      ...(made.id !== true && { id: made.id }),
      name: form.name,
      area: writePolygon(coordinates),
      attributes: attributesOf(form, mode),
      ...(subAreaType && { description: subAreaType }),
    } as GeofenceRecord;
    const isShown = mode === GEO_MODES.geofence || getState().teamReducer.activeTeam === teamId;
    if (area.id && isShown) dispatch(keepArea(area, mode, huntingGroundId));
    if (isNew && mode === GEO_MODES.geofence) dispatch(locateDogs());
    return { area };
  };

type Deleted = true | Envelope | false;

const isIn = (areas: GeofenceRecord[], wanted: number) =>
  areas.some(({ id, subAreas = [] }) => id === wanted || subAreas.some(part => part.id === wanted));

/**
 * Deletes an area. Gives true when the area is gone, else the refusal, or false without an answer.
 */
export const deleteGeoFence =
  (id: number, mode: GeoMode): Step<Promise<Deleted>> =>
  async (dispatch, getState) => {
    hideToast();
    const { geofences } = getState().userReducer;
    const { activeTeam } = getState().teamReducer;
    // By the time of the answer the map may show another team.
    const isShown = mode === GEO_MODES.geofence || isIn(geofences, id);
    const answer = await dispatch(
      backendSend({
        method: 'deleteGeoFence',
        verb: 'delete',
        path: pathOf(mode) + id,
        ...answered,
      }),
    );
    const isDone = answer && answer.status === 200;
    if (!isDone) {
      // This try or an earlier one may have deleted the area, and its answer was lost.
      const areas = await dispatch(getAreas(mode));
      return isShown && areas && !isIn(areas, id) ? true : answer;
    }
    const left = list(geofenceRecord)(answer.data);
    const isCurrent = left && isShown && getState().teamReducer.activeTeam === activeTeam;
    if (!isCurrent) dispatch(refreshAll([getAreas(mode)]));
    else if (mode === GEO_MODES.geofence) dispatch(set.dogGeofenceDeleted(left));
    else dispatch(set.geofenceDeleted(left));
    return true;
  };

const HUNTS_WARNING = { title: 'huntingGround.huntsWarning.title', lasts: 9000 } as const;

/**
 * Tells why an area was not deleted. The backend answers 403 for a hunting ground on which somebody
 * hunts or is going to.
 */
export const tellNotDeleted = (answer: Envelope | false, isGround: boolean) => {
  const { status, message }: Partial<Envelope> = answer || {};
  if (isGround && status === 403)
    showFailure('huntingGround.huntsWarning.description', HUNTS_WARNING);
  else if (message) showErrorMessage(message);
  else showFailure('errorScreen.somethingWentWrong');
};
