/*
 * Shows a dialog about a permission, with one button that leads to the settings and one that
 * declines. Both buttons and the cross call `onClose`, so the owner has a single place to hide the
 * dialog.
 */
import { StyleSheet, View } from 'react-native';
import { permissions } from '../platform/permissions';
import { colors } from '../resources/colors';
import { type TextKey, useTranslation } from '../resources/i18n';
import { AppModal, type AppModalProps } from './AppModal';
import { Button } from './Button';
import { CloseButton } from './CloseButton';
import { ShadowWrapper } from './ShadowWrapper';
import { Text } from './Text';

/**
 * `label` is left out because the translated title serves as the label.
 */
type Props = Omit<AppModalProps, 'label'> & {
  onClose: () => void;
  /** Title of the dialog; without texts of its own it speaks of the camera. */
  title?: TextKey;
  /**
   * Has a default of its own: a caller who gives only `title` still gets the description about the
   * camera.
   */
  description?: TextKey;
};

export const PermissionModal = ({
  onClose,
  title = 'cameraPermission.title',
  description = 'cameraPermission.description',
  ...modal
}: Props) => {
  // Only the title and the description can be replaced. The button texts come from
  // `cameraPermission` for other permissions too, so they must suit those as well.
  const { t } = useTranslation();
  // Asks the owner to close first and doesn't wait for the settings. If they fail to open, the
  // error is dropped, so there is no unhandled rejection and the user gets no message.
  const openSettings = () => {
    onClose();
    permissions.openSettings().catch(() => undefined);
  };
  return (
    <AppModal label={t(title)} onClose={onClose} {...modal}>
      <ShadowWrapper viewStyle={styles.card}>
        <CloseButton onPress={onClose} />
        <Text style={styles.title}>{t(title)}</Text>
        <Text style={styles.description}>{t(description)}</Text>
        <View style={styles.buttons}>
          <Button onPress={openSettings}>{t('cameraPermission.yesButton')}</Button>
          <Button onPress={onClose} style={styles.second} textStyle={{ color: colors.black }}>
            {t('cameraPermission.noButton')}
          </Button>
        </View>
      </ShadowWrapper>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  card: { backgroundColor: colors.white, borderRadius: 10, padding: 20 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
  description: {
    fontFamily: 'Roboto-Bold',
    fontSize: 16,
    lineHeight: 20,
    textAlign: 'center',
    color: colors.brown,
    marginTop: 15,
  },
  buttons: { marginTop: 25, gap: 10 },
  second: { backgroundColor: colors['light-grey2'] },
});
