import type { ReactNode } from 'react';
import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { note } from '../../api/note';
import { camera } from '../../platform/camera';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { useTranslation } from '../../resources/i18n';
import { ConfirmationModalNew } from '../ConfirmationModalNew';

/**
 * The time until the dialog has closed: a system picker that opens earlier is closed with it. The
 * wait can go when React Native's `Modal` tells on Android, too, that it has closed.
 */
const DIALOG_CLOSES_WITHIN_MS = 500;

type Props = {
  renderIcon: () => ReactNode;
  /** Truthy when there is a photo to change or to delete. */
  isPhoto?: unknown;
  /** Called to get a new photo. Without it the system's picker opens. */
  onUploadPress?: () => void;
  setSelected?: (photo: PhotoAsset) => void;
  onRemove?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

export const CameraPicker = ({
  renderIcon,
  isPhoto,
  onUploadPress,
  setSelected,
  onRemove,
  containerStyle,
}: Props) => {
  const { t } = useTranslation();

  const pick = async () => {
    const answer = await camera.pickPhoto({ quality: 0.75 });
    if ('assets' in answer) setSelected?.(answer.assets[0]);
    else note('No photo was picked', answer);
  };
  const change = () => {
    if (onUploadPress) onUploadPress();
    else setTimeout(pick, DIALOG_CLOSES_WITHIN_MS);
  };
  const remove = () => {
    ConfirmationModalNew.hide();
    onRemove?.();
  };
  const ask = () =>
    ConfirmationModalNew.show({
      label: t('selectPhotoAction'),
      confirmText: t('change'),
      onConfirm: change,
      cancelText: t('delete'),
      onCancel: remove,
    });

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('camera')}
      style={containerStyle}
      onPress={isPhoto ? ask : onUploadPress}
    >
      {renderIcon()}
    </TouchableOpacity>
  );
};
