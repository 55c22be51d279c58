/*
 * Joins the form of one area with the outline that the store keeps for the map. Saving, leaving,
 * redrawing and deleting all run through here: questions to the user come first, then the outline
 * is changed or taken from the map, and navigation comes last. A part of a hunting ground finds
 * its ground in the store, so that leaving the part can show the ground on the same screen instead
 * of going back. What is filled in is copied into the outline as it changes, and so outlasts a
 * trip to the map.
 */
import { useNavigation } from '@react-navigation/native';
import { useStore } from 'react-redux';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ask } from '../../components/ConfirmationModalNew';
import { useForm } from '../../components/form/useForm';
import { isFree } from '../../map/occupation';
import { centreMapOn } from '../../map/setters';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { usePicked } from '../../resources/navigation';
import { useBusy, useFn, useMounted, useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import type { AreaForm, GeofenceRecord } from '../records';
import { GEO_MODES, type SubAreaType } from '../records';
import { deleteGeoFence, saveArea, tellNotDeleted } from './actions';
import { areaRules, openForm, type Subject } from './areaForm';
import {
  askToDiscard,
  draw,
  endDrawing,
  isDrawnAnew,
  keepFilledIn,
  mayDraw,
  startOutline,
  subjectOf,
  takeFromMap,
} from './outline';

const partLogs = { forbidden_area: 'Forbidden area', sub_area: 'Sub area' };

/**
 * The form for an area, and what the editor's buttons do. `show` puts another area on the same
 * screen: a part of the hunting ground, or the ground of a part.
 */
export const useAreaEditor = (subject: Subject, show: (other: Subject) => void) => {
  const { t } = useTranslation();
  const { navigate, goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isMounted = useMounted();
  const [isDeleting, whileDeleting] = useBusy();
  const { outline, mode, subAreaType } = subject;
  const { id, coordinates, huntingGroundId, teamId } = outline;
  // A part with id 52 in ground 2 looks for 2, while ground 2 looks for itself. A new ground has
  // no id yet, so `ground` stays undefined.
  const groundId = subAreaType ? huntingGroundId : id;
  const ground = useAppSelector(({ userReducer }) =>
    userReducer.geofences.find(area => area.id === groundId),
  );

  // When `endDrawing` gives a truthy answer, nothing more happens here. Otherwise a part whose
  // ground is in the store gives way to that ground, and `way` is taken only for the rest.
  const leaveFor = (way: () => void, area?: GeofenceRecord) => {
    if (dispatch(endDrawing(area, outline))) return;
    if (subAreaType && ground) show(subjectOf(ground, { mode, teamId }));
    else way();
  };
  /**
   * Opens the map, which moves to the area unless the user is drawing or placing something there.
   */
  const goToArea = () =>
    navigate('Map', isFree(store.getState()) ? { geofenceForRedirect: coordinates } : undefined);

  /**
   * Leads back to the map to go on with the outline. The values given here fill the form when the
   * user returns.
   */
  const drawOn = async (filledIn?: AreaForm) => {
    // Asked before anything is changed: on a refusal the form and the map stay as they are.
    if (!(await dispatch(mayDraw(outline)))) return;
    // Without `filledIn`, `form` is overwritten with undefined. That is how `redraw` drops what
    // was filled in.
    dispatch(draw({ ...subject, outline: { ...outline, form: filledIn } }));
    dispatch(centreMapOn('geofence'));
    navigate('Map');
  };

  const askAgain = async (refusal: TextKey) => {
    // With three corners or more the user may go back to change the outline. With two or fewer the
    // message has just an OK button, and the answer leads nowhere.
    const canDraw = coordinates.length > 2;
    const isSure = await ask({
      label: t('error'),
      messages: [{ message: t(refusal) }],
      confirmText: t(canDraw ? 'change' : 'ok'),
      cancelText: canDraw ? t('cancel') : undefined,
    });
    if (canDraw && isSure) drawOnAsFilledIn();
  };

  const form = useForm({
    start: openForm(subject),
    rules: areaRules(mode),
    keptAs: ['CreateGeofence', { area: subject }],
    // Saving uses the `subject` of this render, so taking the outline from the map beforehand
    // doesn't affect what is sent.
    send: (values, note) => {
      // The form keeps the outline from now on, and the map is free for another one.
      dispatch(takeFromMap(outline));
      return dispatch(saveArea(values, subject, note));
    },
    // Tests for the key and not its value: an answer whose `area` is undefined is done as well,
    // and `leaveFor` accepts that.
    isDone: answer => 'area' in answer,
    onAnswer: answer => {
      if ('refusal' in answer) askAgain(answer.refusal);
      else leaveFor(goToArea, answer.area);
    },
  });
  // `askAgain` goes into `useForm` before `form` exists, so the values are read through this
  // function, and only when it is called.
  const drawOnAsFilledIn = useFn(() => drawOn(form.values));
  // While the form is unchanged, the outline keeps the `form` it had. Storing the untouched start
  // values would make `redraw` ask about discarding them.
  useOnChange(form.values, values => {
    dispatch(keepFilledIn(outline, form.isChanged ? values : outline.form));
  });

  // True at once while the form is busy, or when neither the form nor the outline has changed.
  // Otherwise the user's answer decides.
  const mayLeave = async () =>
    form.isBusy || !(form.isChanged || isDrawnAnew(outline)) || askToDiscard();
  // Compared by identity: being handed the very subject on screen does nothing. The old outline
  // leaves the map before the other area is shown.
  const showInstead = async (other: Subject) => {
    if (other === subject || !(await mayLeave())) return;
    dispatch(takeFromMap(outline));
    show(other);
  };
  usePicked('area', showInstead);

  return {
    form,
    ground,
    isDeleting,
    isBusy: form.isBusy || isDeleting,

    leave: async () => {
      if (await mayLeave()) leaveFor(goBack);
    },

    /** Leads back to the map to change the outline. What was filled in in the form is lost. */
    redraw: async () => {
      if ((form.isChanged || outline.form) && !(await askToDiscard())) return;
      dispatch(logAction({ activityId: activity.outlineEdited, payload: JSON.stringify({ id }) }));
      drawOn();
    },

    // The ground's id goes along as `huntingGroundId`, by which the part finds its ground again
    // when it is left.
    openPart: (part: GeofenceRecord) =>
      showInstead(subjectOf(part, { mode, teamId, huntingGroundId: id })),

    // Both questions come before the log and the new outline, so a refusal of either leaves no
    // trace. The map opens at the ground in which the part will lie.
    addPart: async (type: SubAreaType) => {
      if (!(await mayLeave()) || !(await dispatch(mayDraw(outline)))) return;
      const payload = JSON.stringify({ type: partLogs[type] });
      dispatch(logAction({ activityId: activity.areaCreated, payload }));
      dispatch(startOutline({ mode, subAreaType: type, huntingGroundId: id, teamId }));
      navigate('Map', { geofenceForRedirect: coordinates });
    },

    // The question names the area as the form has it now, which may differ from the stored name.
    // Only the message for hunting grounds mentions sub-areas.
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
      // An area that was never stored has no id, so there is nothing to delete at the backend.
      if (!id || !isSure) return;
      const answer = await whileDeleting(dispatch(deleteGeoFence(id, mode)));
      const payload = JSON.stringify({ id });
      // Exactly `true` is logged and leaves the editor. Another truthy answer is logged too, but
      // the user is told and stays; a falsy one is only told. The user may have left during the
      // wait, hence the check of `isMounted`.
      if (answer) dispatch(logAction({ activityId: activity.huntingGroundDeleted, payload }));
      if (answer !== true) tellNotDeleted(answer, !isForDogs && !subAreaType);
      if (answer === true && isMounted()) leaveFor(goBack);
    },
  };
};
