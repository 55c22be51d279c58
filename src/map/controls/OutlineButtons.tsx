import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { setEditingGeoFence, setEditingGeoFenceStatus } from '../../annotations/setters';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { useTranslation } from '../../resources/i18n';
import { type MapParams, navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState, Step } from '../../store/types';
import { resumeMapRotation } from '../setters';
import { ControlButton } from './ControlButton';

const leaveEditor = (): Step => dispatch => {
  dispatch(setEditingGeoFence({ name: '', coordinates: [] }));
  dispatch(setEditingGeoFenceStatus(false));
  dispatch(resumeMapRotation());
};

/** Back to the screen that wanted the outline, once. */
const useReturn = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<MapParams, 'Map'>>();
  return () => {
    const { createTeamGeofence } = params ?? {};
    if (!createTeamGeofence) return;
    navigation.setParams({ createTeamGeofence: undefined } as never);
    navigate(createTeamGeofence.linkScreen, { ...createTeamGeofence } as never);
  };
};

const readOutline = (state: RootState) => state.userReducer.editingGeoFence;

const CloseButton = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const goBack = useReturn();
  // The button appears when the editing begins.
  const [atFirst] = useState(() => readOutline(store.getState()));

  const finish = () => {
    dispatch(leaveEditor());
    goBack();
  };
  const press = () => {
    if (JSON.stringify(readOutline(store.getState())) === JSON.stringify(atFirst)) {
      finish();
      return;
    }
    ConfirmationModalNew.show({
      label: t('huntingGround.discardChanges.title'),
      messages: [{ message: t('huntingGround.discardChanges.message') }],
      confirmText: t('button.discard'),
      onConfirm: finish,
      cancelText: t('button.stay'),
      onCancel: ConfirmationModalNew.hide,
    });
  };
  return <ControlButton isLit label={t('button.close')} icon="close" onPress={press} />;
};

/** A new outline is closed at its first corner instead. */
const canSave = ({ userReducer: { editingGeoFence } }: RootState) =>
  Boolean(editingGeoFence.id) && editingGeoFence.coordinates.length > 2;

/** Leave or save the outline that is drawn on the map. */
export const OutlineButtons = () => {
  const { t } = useTranslation();
  return (
    <>
      <CloseButton />
      {useAppSelector(canSave) && (
        <ControlButton
          isLit
          label={t('button.save')}
          icon="content-save"
          onPress={() => navigate('CreateGeofence')}
        />
      )}
    </>
  );
};
