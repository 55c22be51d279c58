import { AppState } from 'react-native';
import { ask } from '../components/ConfirmationModalNew';
import { permissions } from '../platform/permissions';
import { platformName } from '../platform/platformName';
import { i18n, type TextKey } from '../resources/i18n';
import type { Step } from '../store/types';
import { setBackgroundGeoLocation } from './backgroundLocation';

type Texts = { label: TextKey; message: TextKey; confirm: TextKey };

/** Apple and Google call the permission and the way to it by other names. */
const texts = (): Record<'allow' | 'settings', Texts> => {
  const ios = platformName() === 'ios' ? 'Ios' : '';
  return {
    allow: {
      label: 'appSettings.backgroundLocation',
      message: `appSettings.allowAlwaysDescription${ios}`,
      confirm: `button.allowAlways${ios}`,
    },
    settings: {
      label: `appSettings.blockedTitle${ios}`,
      message: `appSettings.blockedMessage${ios}`,
      confirm: 'button.goToSettings',
    },
  };
};

const agreesTo = ({ label, message, confirm }: Texts) =>
  ask({
    label: i18n.t(label),
    messages: [{ message: i18n.t(message) }],
    confirmText: i18n.t(confirm),
    cancelText: i18n.t('button.cancel'),
  });

const isAllowed = async () => (await permissions.check('backgroundLocation')) === 'granted';

/** Settles when the user is back from the system's settings. */
const visitSettings = async () => {
  const isBack = new Promise<void>(resolve => {
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
  await permissions.openSettings();
  await isBack;
};

/**
 * Others see a user whose app is closed only if the phone may be located then, too. Explains that and
 * asks for it, at last in the system's settings.
 */
export const allowAlways = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (getState().userReducer.backgroundGeoLocationActive) return;
  if (!(await isAllowed())) {
    if (!(await agreesTo(texts().allow))) return;
    const answer = await permissions.request('backgroundLocation');
    if (answer !== 'granted') {
      if (!(await agreesTo(texts().settings))) return;
      await visitSettings();
    }
  }
  await dispatch(setBackgroundGeoLocation(await isAllowed()));
};
