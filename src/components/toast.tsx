import { useEffect } from 'react';
import { AccessibilityInfo, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast, { type ToastConfig, type ToastConfigParams } from 'react-native-toast-message';
import { followsFormerUser } from '../api/formerUser';
import { colors } from '../resources/colors';
import { i18n, type TextKey } from '../resources/i18n';
import { Text } from './Text';

const CLOSES_AFTER_MS = 2500;

/** In milliseconds; long enough to mean "until it is tapped". */
export const UNTIL_TAPPED = 3_600_000;

/** What toasts look like; the caller adds `title` and `textBody`. */
export const toastConfigs = {
  error: { type: 'error', visibilityTime: CLOSES_AFTER_MS },
  success: { type: 'success', visibilityTime: CLOSES_AFTER_MS },
} as const;

type ToastOptions = {
  type: keyof typeof toastConfigs;
  visibilityTime: number;
  title?: string;
  textBody?: string;
  /** Called at a tap, which also closes the toast. */
  onPress?: () => void;
};

let current: ToastOptions | undefined;

export const showToast = (toast: ToastOptions) => {
  if (followsFormerUser()) return;
  const { title, textBody, onPress, ...rest } = toast;
  // A phone doesn't say an alert by itself. A browser does, and ignores this call.
  if (current !== toast)
    AccessibilityInfo.announceForAccessibility([title, textBody].filter(Boolean).join('. '));
  current = toast;
  Toast.show({
    ...rest,
    text1: title,
    text2: textBody,
    onPress: () => {
      Toast.hide();
      onPress?.();
    },
    onHide: () => {
      if (current === toast) current = undefined;
    },
  });
};

/** Hides the last toast before another try, as it would soon be untrue. */
export const hideToast = () => Toast.hide();

type Options = {
  title?: TextKey;
  /**
   * The person or thing concerned, in place of the title: the user may be busy with another one by
   * now.
   */
  about?: string;
  lasts?: number;
};

const tell =
  (type: keyof typeof toastConfigs, usualTitle: TextKey, usualTime: number) =>
  (text: TextKey, { title = usualTitle, about, lasts = usualTime }: Options = {}) =>
    showToast({
      type,
      title: about ?? i18n.t(title),
      textBody: i18n.t(text),
      visibilityTime: lasts,
    });

/** The last argument is the time for which the toast shows, in milliseconds. */
export const showSuccess = tell('success', 'done', 2500);
export const showFailure = tell('error', 'error', 5000);

/** Shows an error in the words of the backend or the phone. */
export const showErrorMessage = (message: string) =>
  showToast({ ...toastConfigs.error, title: i18n.t('error'), textBody: message });

export const showSomethingWrong = () => showFailure('forgotPassword.error.somethingWrong');

type CardProps = Pick<ToastConfigParams<unknown>, 'text1' | 'text2' | 'onPress' | 'isVisible'> & {
  colour: string;
};

const ToastCard = ({ colour, text1, text2, onPress, isVisible }: CardProps) => (
  <View accessibilityRole="alert" style={styles.place}>
    <Pressable
      accessibilityRole="button"
      // A hidden toast waits beside the screen for the next one, and must not be reached there.
      disabled={!isVisible}
      aria-hidden={!isVisible}
      // A press stays one although the finger moves a little, as most do; the toast follows it.
      cancelable={false}
      style={[styles.card, { borderLeftColor: colour }]}
      onPress={onPress}
    >
      {text1 ? <Text style={styles.title}>{text1}</Text> : null}
      {text2 ? <Text style={styles.text}>{text2}</Text> : null}
    </Pressable>
  </View>
);

const config: ToastConfig = {
  error: toast => <ToastCard {...toast} colour={colors.red} />,
  success: toast => <ToastCard {...toast} colour={colors.green2} />,
};

/** Tells whether something was done to the person, team or group called `name`. */
export const showOutcome = (isDone: boolean, done: TextKey, failed: TextKey, name: string) =>
  showToast({
    ...toastConfigs[isDone ? 'success' : 'error'],
    title: i18n.t(isDone ? 'done' : 'error'),
    textBody: i18n.t(isDone ? done : failed, { name }),
  });

/**
 * Shows toasts. A dialog that stays open needs a host of its own, as its shade hides the app's
 * toasts.
 */
export const ToastHost = () => {
  const { top } = useSafeAreaInsets();
  // A toast outlives the dialog over which it was shown: the app's own host shows it again.
  useEffect(
    () => () => {
      if (current) showToast(current);
    },
    [],
  );
  return <Toast config={config} topOffset={top + 10} />;
};

const styles = StyleSheet.create({
  place: { width: '92%' },
  card: {
    backgroundColor: colors.white,
    borderRadius: 10,
    borderLeftWidth: 6,
    paddingVertical: 14,
    paddingHorizontal: 16,
    gap: 4,
    boxShadow: '0 4px 16px rgba(0,0,0,0.25)',
  },
  title: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.black },
  text: { fontSize: 15, color: colors.black },
});
