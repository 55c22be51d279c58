import { describeFailure, isObjectReply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { log } from '../../api/log';
import { anything, type Described, list, number, optional, record, text } from '../../api/record';
import { refreshAll } from '../../api/refreshAll';
import { showFailure, showToast, toastConfigs } from '../../components/toast';
import { performRequestDeviceLocationCommand } from '../../devices/commands';
import { onlineDevices$ } from '../../devices/selectors';
import { i18n, type TextKey } from '../../resources/i18n';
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
import type { AreaKind } from './areaForm';
import { isSameOutline } from './outline';

/** The body tells by its own `status` how it went, and why. */
const envelope = record({ status: number, message: optional(text), data: optional(anything) });
type Envelope = Described<typeof envelope>;

/** The user is told why something was refused. */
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

/**
 * The area that an earlier try has made although its answer got lost: a second one would lie over it.
 * False when nobody can tell.
 */
const findArrived =
  (mode: GeoMode, sent: Point[]): Step<Promise<GeofenceRecord | undefined | false>> =>
  async dispatch => {
    const areas = await dispatch(getAreas(mode));
    if (!areas) return false;
    const all = areas.flatMap(area => [area, ...(area.subAreas ?? [])]);
    return all.find(({ area }) => isSameOutline(readCorners(area), sent));
  };

/** The area as it was sent, if the list has it so: then only the answer got lost. */
const findSaved =
  (
    { id, coordinates }: EditingGeofence,
    form: AreaForm,
    mode: GeoMode,
  ): Step<Promise<GeofenceRecord | undefined>> =>
  async dispatch => {
    const sent = Object.entries(attributesOf(form, mode));
    const areas = (await dispatch(getAreas(mode))) || [];
    return areas
      .flatMap(area => [area, ...(area.subAreas ?? [])])
      .find(
        ({ attributes = {}, ...area }) =>
          (!id || area.id === id) &&
          area.name === form.name &&
          isSameOutline(readCorners(area.area), coordinates) &&
          sent.every(([name, value]) => {
            const kept = attributes[name as keyof typeof attributes];
            return String(kept || '') === String(value || '');
          }),
      );
  };

const textsOf = (mode: GeoMode) =>
  mode === GEO_MODES.geofence ? 'geofence.error' : 'huntingGround.error';

const readRefusal = (mode: GeoMode, message = ''): TextKey => {
  if (message.includes('Not valid content')) return `${textsOf(mode)}.tooShort`;
  if (message.includes('Data too long')) return `${textsOf(mode)}.tooLong`;
  return `${textsOf(mode)}.unknown`;
};

/** The alarms are a dog geofence's. */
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

const createCall = (
  { coordinates, huntingGroundId, teamId }: EditingGeofence,
  form: AreaForm,
  { mode, subAreaType }: AreaKind,
) => {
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

/** A refusal is no failed call, but the log wants to know of it. */
const send =
  (call: ReturnType<typeof changeCall | typeof createCall>): Step<Promise<Envelope | undefined>> =>
  async dispatch => {
    const answer = (await dispatch(backendSend({ ...call, ...answered }))) || undefined;
    if (answer && answer.status !== 200) {
      const { message = 'error', status } = answer;
      const payload = JSON.stringify({ url: call.path });
      const error = describeFailure({ message, code: status });
      dispatch(log({ method: call.method, payload, error }));
    }
    return answer;
  };

/** Whether a dog is in a new geofence is known once it says where it is. */
const locateDogs = (): Step => (dispatch, getState) => {
  const dogs = onlineDevices$(getState());
  dispatch(refreshAll(dogs.map(({ id }) => performRequestDeviceLocationCommand(id))));
};

type Saved = { area: GeofenceRecord } | { refusal: TextKey };

/** Saves the outline that is drawn, as a new area or in place of the old one. */
export const saveArea =
  (form: AreaForm, kind: AreaKind): Step<Promise<Saved>> =>
  async (dispatch, getState) => {
    const { mode, subAreaType } = kind;
    const outline = getState().userReducer.editingGeoFence;
    const { coordinates, huntingGroundId, sent, teamId = null } = outline;
    if (coordinates.length < 3) return { refusal: `${textsOf(mode)}.tooShort` };

    const arrived = sent && (await dispatch(findArrived(mode, sent)));
    const id = outline.id ?? (arrived || undefined)?.id;
    // A new part without its ground would become a ground itself.
    const isHomeless = subAreaType && !id && !huntingGroundId;
    if (arrived === false || isHomeless) return { refusal: `${textsOf(mode)}.unknown` };

    if (!id) dispatch(set.setEditingGeoFence({ ...outline, sent: coordinates }));
    const call = id ? changeCall(id, coordinates, form, mode) : createCall(outline, form, kind);
    const answer = await dispatch(send(call));
    const found = answer ? undefined : await dispatch(findSaved({ ...outline, id }, form, mode));
    if (answer) dispatch(refreshAll([getAreas(mode)]));
    if (answer?.status !== 200 && !found) return { refusal: readRefusal(mode, answer?.message) };

    const area = {
      ...(found ?? geofenceRecord(answer?.data)),
      ...(id && { id }),
      name: form.name,
      area: writePolygon(coordinates),
      attributes: attributesOf(form, mode),
      ...(subAreaType && { description: subAreaType }),
    } as GeofenceRecord;
    const isShown = mode === GEO_MODES.geofence || getState().teamReducer.activeTeam === teamId;
    if (area.id && isShown) dispatch(keepArea(area, mode, huntingGroundId));
    if (!id && mode === GEO_MODES.geofence) dispatch(locateDogs());
    return { area };
  };

type Deleted = true | Envelope | false;

const isIn = (areas: GeofenceRecord[], wanted: number) =>
  areas.some(({ id, subAreas = [] }) => id === wanted || subAreas.some(part => part.id === wanted));

/** True when the area is gone, else the refusal, or false without an answer. */
export const deleteGeoFence =
  (id: number): Step<Promise<Deleted>> =>
  async (dispatch, getState) => {
    const { geofenceMode: mode, geofences } = getState().userReducer;
    const { activeTeam } = getState().teamReducer;
    // The map may show another team since the ground was opened.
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
      // This try or an earlier one may have done it, and its answer got lost.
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

export const tellNotDeleted = (answer: Envelope | false) => {
  if (!answer) return showFailure('errorScreen.somethingWentWrong');
  showToast({ ...toastConfigs.error, title: i18n.t('error'), textBody: answer.message });
};
