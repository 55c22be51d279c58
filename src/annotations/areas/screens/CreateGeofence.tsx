/*
 * Shows the form that creates a drawn area, or changes and deletes a stored one. The screen takes
 * its subject from the route's parameter or else from the outline in the store, and keeps it in
 * its own state. Editor passes that subject to useAreaEditor, which returns the form and the
 * actions, and chooses the fields by mode, kind and id. When onShow brings another subject, the
 * screen puts it in place of the current one.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { activity } from '../../../api/activities';
import { logAction } from '../../../api/log';
import { ColorPicker } from '../../../components/ColorPicker';
import { DropComponent } from '../../../components/DropComponent';
import { BigButton } from '../../../components/form/BigButton';
import { FormField } from '../../../components/form/FormField';
import { FormScroll } from '../../../components/form/FormScroll';
import type { FormOf } from '../../../components/form/useForm';
import { RoundButton } from '../../../components/RoundButton';
import { ScreenFrame } from '../../../components/ScreenFrame';
import { colors } from '../../../resources/colors';
import { useTranslation } from '../../../resources/i18n';
import { useParams } from '../../../resources/navigation';
import { useAppDispatch } from '../../../store/hooks';
import type { RootState } from '../../../store/types';
import type { AreaForm } from '../../records';
import { GEO_MODES } from '../../records';
import { colorsObject, type Subject } from '../areaForm';
import { DogAlarms } from '../components/DogAlarms';
import { SubAreas } from '../components/SubAreas';
import { drawnSubject } from '../outline';
import { useAreaEditor } from '../useAreaEditor';

const ColorField = ({ form: { values, change } }: { form: FormOf<AreaForm> }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Puts the colour into the form and logs the choice right away, so the log entry does not depend
  // on a later save.
  const choose = ({ color }: { color: string }) => {
    change({ color });
    const payload = JSON.stringify({ color });
    dispatch(logAction({ activityId: activity.areaColourChanged, payload }));
  };
  return (
    <DropComponent
      label={t('huntingGround.input.chooseColor')}
      element={<View style={[styles.swatch, { backgroundColor: values.color }]} />}
    >
      <View style={{ marginTop: 8 }}>
        <ColorPicker colors={colorsObject} color={values.color} onChange={choose} />
      </View>
    </DropComponent>
  );
};

type Props = { subject: Subject; onShow: (other: Subject) => void };

const Editor = ({ subject, onShow }: Props) => {
  const { t } = useTranslation();
  const { form, ground, isBusy, isDeleting, ...editor } = useAreaEditor(subject, onShow);
  const { outline, mode, subAreaType } = subject;
  // The id tells a stored area from a new one. It decides the title, the label of the main button,
  // and whether redrawing and deleting are offered.
  const isStored = Boolean(outline.id);
  const isForDogs = mode === GEO_MODES.geofence;
  // The kind of a part goes before the mode in the title, and for a whole area subAreaType is
  // false, so the mode is used. Parts get no colour field. The list of parts waits until the
  // ground is stored, because a new part has to name its ground by id. While the editor is busy
  // the pencil does nothing and the choices take no touches. Saving and deleting each disable the
  // other's button, so that the two can't overlap.
  return (
    <ScreenFrame
      bgFill
      title={t(`${subAreaType || mode}.${isStored ? 'updateTitle' : 'createTitle'}`)}
      onBack={editor.leave}
      renderRight={
        isStored && (
          <RoundButton label={t('button.edit')} size={50} onPress={() => isBusy || editor.redraw()}>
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
          {!subAreaType && <ColorField form={form} />}
          {isForDogs && <DogAlarms form={form} />}
          {!isForDogs && !subAreaType && isStored && (
            <SubAreas areas={ground?.subAreas} onAdd={editor.addPart} onOpen={editor.openPart} />
          )}
        </View>
        <View style={styles.foot}>
          <BigButton {...form.button} disabled={isDeleting}>
            {t(isStored ? 'button.save' : 'button.create')}
          </BigButton>
          {isStored && (
            <BigButton
              loading={isDeleting}
              disabled={form.isBusy}
              style={{ backgroundColor: colors.white }}
              textStyle={{ color: colors.red2 }}
              onPress={editor.remove}
            >
              {t('delete')}
            </BigButton>
          )}
        </View>
      </FormScroll>
    </ScreenFrame>
  );
};

/** Names and colours an area whose outline was drawn, and changes or deletes a stored one. */
const CreateGeofence = () => {
  const { area } = useParams<'CreateGeofence'>();
  // The store itself, not a selector: the outline is read once, when the screen mounts, and later
  // changes to it don't render the screen again.
  const store = useStore<RootState>();
  // Kept here: the store's outline is emptied while the screen can still be seen.
  const [subject, setSubject] = useState(() => area ?? drawnSubject(store.getState()));
  // Another outline gives another key, so React mounts a new Editor whose form starts from the new
  // subject instead of keeping the values of the last one. A subject with equal corners keeps the
  // mounted Editor and its state.
  const key = JSON.stringify(subject.outline.coordinates);
  return <Editor key={key} subject={subject} onShow={setSubject} />;
};

/**
 * `locked` holds back touches for the whole group of choices at once; the name field lies outside
 * it and is made read-only instead.
 */
const styles = StyleSheet.create({
  choices: { gap: 12 },
  foot: { marginTop: 'auto', paddingTop: 12, gap: 20 },
  locked: { pointerEvents: 'none' },
  swatch: {
    width: 28,
    height: 28,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.lightGrey3,
  },
});

export default CreateGeofence;
