/*
 * Works out which location permission is lacking and shows a dialog with the matching title,
 * message and numbered steps for the platform. A parent opens it through the ref; opening reads
 * the phone's permissions and the user's choice of background tracking, and keeps the resulting
 * key. That one key is both the open state and the choice of texts, so clearing it closes the
 * dialog.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { AppModal } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { CloseButton } from '../../components/CloseButton';
import { Text } from '../../components/Text';
import { backgroundLocation } from '../../platform/backgroundLocation';
import type { LocationProvider } from '../../platform/backgroundLocation.types';
import { permissions } from '../../platform/permissions';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import type { RootState } from '../../store/types';
import type { ModalHandle } from '../managers';

const [DENIED, ALWAYS, APPROXIMATE] = [2, 3, 1];

/** The permission that the app still lacks, as the key of the texts that explain it. */
export const missingPermission = (
  provider: LocationProvider | undefined,
  inBackground: boolean,
) => {
  // The order decides which text is shown when several things are lacking: first that the phone
  // cannot be located at all, then the background, then the accuracy. An undefined provider is
  // treated like one that is switched off.
  if (!provider?.enabled || provider.status === DENIED) return 'enableLocation';
  if (inBackground && provider.status !== ALWAYS) return 'allowAllTheTime';
  // With nothing lacking the answer is `enableLocation` too, so the result is never undefined,
  // which stands for the closed dialog.
  return provider.accuracyAuthorization === APPROXIMATE ? 'perciseLocation' : 'enableLocation';
};

type Missing = ReturnType<typeof missingPermission>;

/** Tells step by step how to let the app find the phone. */
export const LocationPermissionsModal = ({ innerRef }: { innerRef: Ref<ModalHandle> }) => {
  const { t, texts } = useTranslation();
  const store = useStore<RootState>();
  const [missing, setMissing] = useState<Missing>();
  const close = () => setMissing(undefined);
  const open = async () => {
    // A failed query gives undefined, so the dialog still opens, with the texts of
    // `enableLocation`.
    const provider = await backgroundLocation.provider().catch(() => undefined);
    const { backgroundGeoLocationActive } = store.getState().userReducer;
    setMissing(missingPermission(provider, backgroundGeoLocationActive));
  };
  // Has to stay above the early return: the parent needs the handle while the dialog is closed,
  // and hooks must run in the same order at each render.
  useImperativeHandle(innerRef, () => ({ open, close }));

  if (!missing) return null;
  const openSettings = () => {
    // Closed first, as the dialog does not look at the permissions again by itself when the user
    // comes back.
    close();
    permissions.openSettings().catch(() => undefined);
  };
  const title = t(`locationPermissions.${missing}.title`);
  return (
    <AppModal isVisible label={title} onClose={close}>
      <View style={styles.card}>
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <Picture source={pictures.IntroSetting} style={styles.picture} />
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>{t(`locationPermissions.${missing}.message`)}</Text>
          <View style={styles.steps}>
            {texts(`locationPermissions.${missing}.steps`)[platformName()].map((step, index) => (
              <Text key={step} style={styles.step}>{`${index + 1}. ${step}`}</Text>
            ))}
          </View>
        </ScrollView>
        <CloseButton style={styles.close} onPress={close} />
        <Button onPress={openSettings}>{t('button.goToSettings')}</Button>
      </View>
    </AppModal>
  );
};

/**
 * Both buttons lie outside the scrolling part, so they stay in place while the text moves.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '90%',
    // In some languages the text is longer than a small phone's screen, and scrolls.
    maxHeight: '100%',
    gap: 16,
    padding: 24,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  close: { position: 'absolute', top: 4, right: 4 },
  content: { alignItems: 'center', gap: 16 },
  picture: { width: 64, height: 64 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, textAlign: 'center', color: colors.brown },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.brown },
  steps: { gap: 6 },
  step: { fontSize: 16, lineHeight: 22, color: colors.brown },
});
