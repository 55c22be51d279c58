import { showToast, toastConfigs } from '../components/toast';
import { i18n } from '../resources/i18n';

type Options = { title?: string; lasts?: number };

const toast =
  (kind: keyof typeof toastConfigs, usualTitle: string, usualTime: number) =>
  (text: string, { title = usualTitle, lasts = usualTime }: Options = {}) =>
    showToast({
      ...toastConfigs[kind],
      title: i18n.t(title),
      textBody: i18n.t(text),
      visibilityTime: lasts,
    });

/** Texts are given by their keys, times in milliseconds. */
export const showSuccess = toast('success', 'done', 2500);
export const showFailure = toast('error', 'error', 5000);

export const showSomethingWrong = () => showFailure('forgotPassword.error.somethingWrong');
