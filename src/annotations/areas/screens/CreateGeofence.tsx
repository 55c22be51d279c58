import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { GEO_MODES, type SubAreaType } from '../../../account/records';
import { activity } from '../../../api/activities';
import { logAction } from '../../../api/log';
import { ColorPicker } from '../../../components/ColorPicker';
import { ask } from '../../../components/ConfirmationModalNew';
import { DropComponent } from '../../../components/DropComponent';
import { BigButton } from '../../../components/form/BigButton';
import { FormField } from '../../../components/form/FormField';
import { FormScroll } from '../../../components/form/FormScroll';
import { useForm } from '../../../components/form/useForm';
import { RoundButton } from '../../../components/RoundButton';
import { ScreenFrame } from '../../../components/ScreenFrame';
import { setMapCenteringInProgress, setMapCenteringType } from '../../../map/setters';
import { colors } from '../../../resources/colors';
import { type TextKey, useTranslation } from '../../../resources/i18n';
import { useMounted } from '../../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { RootState } from '../../../store/types';
import type { AreaForm, EditingGeofence, GeofenceRecord } from '../../records';
import { deleteGeoFence, saveArea, tellNotDeleted } from '../actions';
import { type AreaKind, areaRules, colorsObject, openForm } from '../areaForm';
import { DogAlarms } from '../components/DogAlarms';
import { SubAreas } from '../components/SubAreas';
import {
  askToDiscard,
  endDrawing,
  isDrawnAnew,
  openArea,
  redrawOutline,
  startOutline,
} from '../outline';

const subAreaLogs = { forbidden_area: 'Forbidden area', sub_area: 'Sub area' };

type Subject = AreaKind & { outline: EditingGeofence };

const readSubject = ({ userReducer }: RootState): Subject => ({
  outline: userReducer.editingGeoFence,
  mode: userReducer.geofenceMode,
  subAreaType: userReducer.subAreaType,
});

const findGround = (wanted?: number) => (state: RootState) =>
  state.userReducer.geofences.find(({ id }) => id === wanted);

type Props = Subject & {
  /** Shows another area on this screen: a part of the ground, or the ground of the part. */
  onOpen: (area: GeofenceRecord, huntingGroundId?: number) => void;
};

const Editor = ({ outline, mode, subAreaType, onOpen }: Props) => {
  const { t } = useTranslation();
  const { navigate, goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [isDeleting, setDeleting] = useState(false);
  const { id, coordinates, huntingGroundId } = outline;
  const kind = { mode, subAreaType };
  const isForDogs = mode === GEO_MODES.geofence;
  const isGround = !isForDogs && !subAreaType;
  /** Where a part goes back to, and what an open ground is now. */
  const ground = useAppSelector(findGround(subAreaType ? huntingGroundId : id));

  const askAgain = async (refusal: TextKey, values: AreaForm) => {
    const isShort = coordinates.length < 3;
    const goes = await ask({
      label: t('error'),
      messages: [{ message: t(refusal) }],
      confirmText: t(isShort ? 'ok' : 'change'),
      cancelText: isShort ? undefined : t('cancel'),
    });
    if (!goes || isShort) return;
    dispatch(redrawOutline(values));
    navigate('Map', { geofenceForRedirect: coordinates });
  };

  const form = useForm({
    start: openForm(outline, kind),
    rules: areaRules(mode),
    send: values => dispatch(saveArea(values, kind)),
    onAnswer: (answer, values) => {
      if ('refusal' in answer) askAgain(answer.refusal, values);
      else if (subAreaType && ground) onOpen(ground);
      else if (!dispatch(endDrawing(answer.area)))
        navigate('Map', id ? undefined : { geofenceForRedirect: coordinates });
    },
  });
  const { values, change } = form;
  const isBusy = form.isBusy || isDeleting;

  /** What was filled in is lost; the outline is only lost when the editor is left for good. */
  const mayLeaveForm = async () => !(form.isChanged || outline.form) || askToDiscard();
  const mayLeave = async () => !(form.isChanged || isDrawnAnew(outline)) || askToDiscard();

  const close = () => {
    if (subAreaType && ground) onOpen(ground);
    else if (!dispatch(endDrawing())) goBack();
  };

  const redraw = async () => {
    if (!(await mayLeaveForm())) return;
    dispatch(logAction({ activityId: activity.outlineEdited, payload: JSON.stringify({ id }) }));
    dispatch(redrawOutline());
    dispatch(setMapCenteringType('geofence'));
    dispatch(setMapCenteringInProgress(true));
    navigate('Map');
  };

  const addPart = async (type: SubAreaType) => {
    if (!(await mayLeave())) return;
    const payload = JSON.stringify({ type: subAreaLogs[type] });
    dispatch(logAction({ activityId: activity.areaCreated, payload }));
    dispatch(startOutline({ subAreaType: type, huntingGroundId: id }));
    navigate('Map', { geofenceForRedirect: coordinates });
  };

  const remove = async (area: number) => {
    const kept = isForDogs ? 'geofence.delete' : 'huntingGround.delete';
    const message = isForDogs
      ? t('huntingGround.delete.message', { name: values.name })
      : t('huntingGround.delete.messageWithSubareas', { name: values.name });
    const isSure = await ask({
      label: t(`${kept}.title`),
      messages: [{ message }],
      confirmText: t('button.delete'),
      cancelText: t('button.cancel'),
    });
    if (!isSure) return;
    setDeleting(true);
    const answer = await dispatch(deleteGeoFence(area));
    const payload = JSON.stringify({ id: area });
    if (answer) dispatch(logAction({ activityId: activity.huntingGroundDeleted, payload }));
    if (answer !== true) tellNotDeleted(answer);
    if (!isMounted()) return;
    setDeleting(false);
    if (answer === true) close();
  };

  return (
    <ScreenFrame
      bgFill
      title={t(`${subAreaType || mode}.${id ? 'updateTitle' : 'createTitle'}`)}
      onBack={async () => (await mayLeave()) && close()}
      renderRight={
        id && (
          <RoundButton label={t('button.edit')} size={50} onPress={() => !isBusy && redraw()}>
            <MaterialCommunityIcons name="pencil" size={26} color={colors.white} />
          </RoundButton>
        )
      }
    >
      <FormScroll>
        <FormField
          {...form.field('name')}
          readOnly={isBusy}
          placeholder={t('huntingGround.input.name')}
          autoCapitalize="sentences"
        />
        <View style={[styles.choices, isBusy && styles.locked]}>
          {!subAreaType && (
            <DropComponent
              label={t('huntingGround.input.chooseColor')}
              element={<View style={[styles.swatch, { backgroundColor: values.color }]} />}
            >
              <View style={{ marginTop: 8 }}>
                <ColorPicker
                  colors={colorsObject}
                  color={values.color}
                  onChange={({ color }) => {
                    change({ color });
                    const payload = JSON.stringify({ color });
                    dispatch(logAction({ activityId: activity.areaColourChanged, payload }));
                  }}
                />
              </View>
            </DropComponent>
          )}
          {isForDogs && <DogAlarms form={form} />}
          {isGround && id && (
            <SubAreas
              areas={ground?.subAreas}
              onAdd={addPart}
              onOpen={async area => (await mayLeave()) && onOpen(area, id)}
            />
          )}
        </View>
        <BigButton {...form.button} disabled={isDeleting} style={{ marginTop: 12 }}>
          {t(id ? 'button.save' : 'button.create')}
        </BigButton>
        {id && (
          <BigButton
            loading={isDeleting}
            disabled={form.isBusy}
            style={styles.delete}
            textStyle={{ color: colors.red2 }}
            onPress={() => remove(id)}
          >
            {t('delete')}
          </BigButton>
        )}
      </FormScroll>
    </ScreenFrame>
  );
};

/** Names and colours an area whose outline was drawn, and changes or deletes a stored one. */
const CreateGeofence = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  // Not what the store holds later: the outline is emptied while the screen is still seen.
  const [subject, setSubject] = useState(() => readSubject(store.getState()));
  const open: Props['onOpen'] = (area, huntingGroundId) => {
    dispatch(openArea(area, huntingGroundId));
    setSubject(readSubject(store.getState()));
  };
  return <Editor key={subject.outline.id ?? 0} {...subject} onOpen={open} />;
};

const styles = StyleSheet.create({
  choices: { gap: 12 },
  locked: { pointerEvents: 'none' },
  swatch: {
    width: 28,
    height: 28,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.lightGrey3,
  },
  delete: { backgroundColor: colors.white },
});

export default CreateGeofence;
