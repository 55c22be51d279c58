import { leaveDrawing } from '../../annotations/areas/outline';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { useBackToClose } from '../useBackToClose';
import { ControlButton } from './ControlButton';

const CloseButton = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const press = () => dispatch(leaveDrawing());
  useBackToClose(press);
  return <ControlButton isLit label={t('button.close')} icon="close" onPress={press} />;
};

/**
 * Only a stored outline has a save button: a new one is finished by a press on its first corner.
 */
const canSave = ({ userReducer: { editingGeoFence } }: RootState) =>
  Boolean(editingGeoFence.id) && editingGeoFence.coordinates.length > 2;

/** The buttons that leave or save the outline drawn on the map. */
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
