/*
 * Holds two dialogs of the panel that share one card: one tells which collars know a command, the
 * other sends a sound signal and follows its progress. The card takes the picture, the texts and
 * the buttons, and hands the remaining modal props on. Neither dialog keeps an open or closed
 * state, so whoever renders them must remove them when `onClosePress` is called.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppModal, type AppModalProps } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { CloseButton } from '../../components/CloseButton';
import { Text } from '../../components/Text';
import { ToastHost } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { wait } from '../../resources/utils/wait';

/**
 * `label` and `isVisible` are left out because the card sets them itself: the title doubles as the
 * label, and a mounted card is a visible one.
 */
type CardProps = Omit<AppModalProps, 'label' | 'isVisible'> & {
  picture: ReactNode;
  title: string;
  text: string;
  onClosePress: () => void;
};

/**
 * The card brings its own `ToastHost`, so toasts can be drawn inside the modal along with it.
 */
const Card = ({ picture, title, text, onClosePress, children, ...modal }: CardProps) => (
  <AppModal label={title} isVisible {...modal}>
    <View style={styles.card}>
      <CloseButton style={styles.cross} onPress={onClosePress} />
      {picture}
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
      {children}
    </View>
    <ToastHost />
  </AppModal>
);

type SupportedProps = {
  /** The models that know the pressed command. */
  whatDevices: 'Vinto' | 'VintoSemli';
  onClosePress: () => void;
};

export const SupportedDevices = ({ whatDevices, onClosePress }: SupportedProps) => {
  const { t } = useTranslation();
  // The choice sets both picture and text: 'Vinto' leads to the key ending in
  // `supportedModelsVinto`, 'VintoSemli' to the plain `supportedModels`.
  const isVintoOnly = whatDevices === 'Vinto';
  const source = isVintoOnly ? pictures.QuickMenuVinto : pictures.QuickMenuVintoSemli;
  return (
    <Card
      picture={<Picture source={source} contentFit="contain" style={styles.collars} />}
      title={t('deviceAttributes.attr.notSupported')}
      text={t(`deviceAttributes.attr.supportedModels${isVintoOnly ? 'Vinto' : ''}`)}
      onClosePress={onClosePress}
    >
      <Button onPress={onClosePress}>{t('button.gotIt')}</Button>
    </Card>
  );
};

type SignalProps = {
  /** Whether a signal is on its way, be it one that was sent before this dialog was opened. */
  isSending: boolean;
  /** Gives true when the collar has taken the signal. */
  onSendSignal: () => Promise<boolean>;
  onClosePress: () => void;
};

/** The collar needs a moment for its sound. */
const SOUND_MS = 2000;

/**
 * The button is locked by either of two signs: `isSending` from outside covers a signal sent
 * before the dialog was opened, while the local state covers the one sent here, including the
 * pause for the sound.
 */
export const SendSignal = ({ isSending, onSendSignal, onClosePress }: SignalProps) => {
  const { t } = useTranslation();
  // It goes from 'new' to 'sending', then to 'sent' when the collar took the signal or back to
  // 'new' when it didn't. Only 'sent' changes the button's text to the offer to send again.
  const [state, setState] = useState<'new' | 'sending' | 'sent'>('new');
  const press = async () => {
    setState('sending');
    const isTaken = await onSendSignal();
    // The state is still 'sending' during this pause, so the button stays locked for two more
    // seconds after the collar has answered. A refused signal skips the pause and can be retried
    // at once.
    if (isTaken) await wait(SOUND_MS);
    setState(isTaken ? 'sent' : 'new');
  };
  return (
    <Card
      picture={<MaterialCommunityIcons name="volume-high" size={130} color={colors.yelow} />}
      title={t('deviceAttributes.attr.soundSignal')}
      text={t('deviceAttributes.attr.soundSignalConfirm')}
      onClosePress={onClosePress}
      onClose={onClosePress}
    >
      <Button disabled={isSending || state === 'sending'} onPress={press}>
        {t(state === 'sent' ? 'button.yesSendAgain' : 'button.yesSend')}
      </Button>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 24,
    paddingVertical: 28,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  cross: { position: 'absolute', top: 4, right: 4, zIndex: 1 },
  collars: { width: 220, height: 150 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
  text: { fontSize: 17, lineHeight: 23, textAlign: 'center', color: colors.brown },
});
