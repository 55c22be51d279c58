/*
 * Shows short translated messages: `toast` fixes kind, title and time for each sort, and a caller
 * may replace the title or the time without giving the other.
 */
import { showToast, toastConfigs } from '../components/toast';
import { i18n, type TextKey } from '../resources/i18n';

type Options = { title?: TextKey; lasts?: number };

const toast =
  (kind: keyof typeof toastConfigs, usualTitle: TextKey, usualTime: number) =>
  (text: TextKey, { title = usualTitle, lasts = usualTime }: Options = {}) =>
    showToast({
      ...toastConfigs[kind],
      title: i18n.t(title),
      textBody: i18n.t(text),
      visibilityTime: lasts,
    });

/** Texts are given by their keys, times in milliseconds. */
export const showSuccess = toast('success', 'done', 2500);
/**
 * Stays for 5 seconds, twice as long as a success.
 */
export const showFailure = toast('error', 'error', 5000);

export const showSomethingWrong = () => showFailure('forgotPassword.error.somethingWrong');
