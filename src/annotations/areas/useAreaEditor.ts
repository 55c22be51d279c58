import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ask } from '../../components/ConfirmationModalNew';
import { useForm } from '../../components/form/useForm';
import { centreMapOn } from '../../map/setters';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { AreaForm, EditingGeofence, GeofenceRecord } from '../records';
import { GEO_MODES, type SubAreaType } from '../records';
import { asSent, deleteGeoFence, saveArea, tellNotDeleted } from './actions';
import { type AreaKind, areaRules, openForm } from './areaForm';
import {
  askToDiscard,
  endDrawing,
  isDrawnAnew,
  redrawOutline,
  resumeOutline,
  startOutline,
} from './outline';

const partLogs = { forbidden_area: 'Forbidden area', sub_area: 'Sub area' };

/** What the editor shows, and with which outline. */
export type Subject = AreaKind & { outline: EditingGeofence };

/** Shows another area on the same screen: a part of the ground, or the ground of a part. */
export type OpenArea = (area: GeofenceRecord, huntingGroundId?: number) => void;

/** What can be done with an area, and where each way leads. */
export const useAreaEditor = ({ outline, ...kind }: Subject, open: OpenArea) => {
  const { t } = useTranslation();
  const { navigate, goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const userId = useAppSelector(({ userReducer }) => userReducer.data.id);
  const [isDeleting, setDeleting] = useState(false);
  const { mode, subAreaType } = kind;
  const { id, coordinates, huntingGroundId } = outline;
  const groundId = subAreaType ? huntingGroundId : id;
  const ground = useAppSelector(({ userReducer }) =>
    userReducer.geofences.find(area => area.id === groundId),
  );

  const close = () => {
    if (subAreaType && ground) open(ground);
    else if (!dispatch(endDrawing())) goBack();
  };

  const askAgain = async (refusal: TextKey, form: AreaForm) => {
    const canDraw = coordinates.length > 2;
    const isSure = await ask({
      label: t('error'),
      messages: [{ message: t(refusal) }],
      confirmText: t(canDraw ? 'change' : 'ok'),
      cancelText: canDraw ? t('cancel') : undefined,
    });
    if (!canDraw || !isSure) return;
    dispatch(redrawOutline(form));
    navigate('Map', { geofenceForRedirect: coordinates });
  };

  const form = useForm({
    start: openForm(outline, kind),
    rules: areaRules(mode),
    send: async values => {
      const answer = await dispatch(saveArea(values, kind));
      const unsaved = { ...(id ? outline : asSent(outline, values)), form: values };
      if ('refusal' in answer && !isMounted()) dispatch(resumeOutline(unsaved, kind, userId));
      return answer;
    },
    onAnswer: (answer, values) => {
      if ('refusal' in answer) askAgain(answer.refusal, values);
      else if (subAreaType && ground) open(ground);
      else if (!dispatch(endDrawing(answer.area)))
        navigate('Map', id ? undefined : { geofenceForRedirect: coordinates });
    },
  });

  const mayLeave = async () =>
    form.isBusy || !(form.isChanged || isDrawnAnew(outline)) || askToDiscard();

  return {
    form,
    ground,
    isDeleting,
    isBusy: form.isBusy || isDeleting,

    leave: async () => {
      if (await mayLeave()) close();
    },

    /** Leads back to the map to change the outline. What was filled in here is lost. */
    redraw: async () => {
      if ((form.isChanged || outline.form) && !(await askToDiscard())) return;
      dispatch(logAction({ activityId: activity.outlineEdited, payload: JSON.stringify({ id }) }));
      dispatch(redrawOutline());
      dispatch(centreMapOn('geofence'));
      navigate('Map');
    },

    openPart: async (part: GeofenceRecord) => {
      if (await mayLeave()) open(part, id);
    },

    addPart: async (type: SubAreaType) => {
      if (!(await mayLeave())) return;
      const payload = JSON.stringify({ type: partLogs[type] });
      dispatch(logAction({ activityId: activity.areaCreated, payload }));
      dispatch(startOutline({ subAreaType: type, huntingGroundId: id }));
      navigate('Map', { geofenceForRedirect: coordinates });
    },

    remove: async () => {
      const { name } = form.values;
      const isForDogs = mode === GEO_MODES.geofence;
      const isSure = await ask({
        label: t(`${mode}.delete.title`),
        messages: [
          {
            message: isForDogs
              ? t('huntingGround.delete.message', { name })
              : t('huntingGround.delete.messageWithSubareas', { name }),
          },
        ],
        confirmText: t('button.delete'),
        cancelText: t('button.cancel'),
      });
      if (!id || !isSure) return;
      setDeleting(true);
      const answer = await dispatch(deleteGeoFence(id));
      const payload = JSON.stringify({ id });
      if (answer) dispatch(logAction({ activityId: activity.huntingGroundDeleted, payload }));
      if (answer !== true) tellNotDeleted(answer);
      if (!isMounted()) return;
      setDeleting(false);
      if (answer === true) close();
    },
  };
};
