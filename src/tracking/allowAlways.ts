import { AppState } from 'react-native';
import { ask } from '../components/ConfirmationModalNew';
import { permissions } from '../platform/permissions';
import { platformName } from '../platform/platformName';
import { i18n, type TextKey } from '../resources/i18n';
import type { Step } from '../store/types';
import { setBackgroundGeoLocation } from './backgroundLocation';

type Texts = { label: TextKey; message: TextKey; confirm: TextKey };

/**
 * The texts for each phone, as Apple and Google have their own names for the permission and the way
 * to it.
 */
const texts = (): Record<'allow' | 'unblock' | 'withdraw' | 'suggest', Texts> => {
  const ios = platformName() === 'ios' ? 'Ios' : '';
  const withdraw: Omit<Texts, 'label'> = {
    message: `appSettings.allowAlwaysOffMessage${ios}`,
    confirm: 'button.goToSettings',
  };
  return {
    allow: {
      label: 'appSettings.backgroundLocation',
      message: `appSettings.allowAlwaysDescription${ios}`,
      confirm: `button.allowAlways${ios}`,
    },
    unblock: {
      label: `appSettings.blockedTitle${ios}`,
      message: `appSettings.blockedMessage${ios}`,
      confirm: 'button.goToSettings',
    },
    withdraw: { label: 'appSettings.allowAlwaysOffTitle', ...withdraw },
    suggest: { label: 'appSettings.disableBGTracking', ...withdraw },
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

const mayAsk = async () => {
  if (!(await agreesTo(texts().allow))) return;
  return (await permissions.request('backgroundLocation')) === 'granted';
};

/**
 * Whether tracking goes on while the app is closed: explains what that needs and asks for it, at last
 * in the system's settings. True when the user has been sent there; `followPermission` then knows how
 * he has decided.
 */
export const switchAlways =
  (wish: boolean): Step<Promise<boolean>> =>
  async dispatch => {
    const isGranted = (await isAllowed()) || (wish && (await mayAsk()));
    if (isGranted === undefined) return false;
    const hasToVisit = isGranted !== wish;
    if (hasToVisit && !(await agreesTo(wish ? texts().unblock : texts().withdraw))) return false;
    // The wish is stored before the visit to the settings: some phones end the app when its
    // permission changes there.
    await dispatch(setBackgroundGeoLocation(wish));
    if (hasToVisit) await permissions.openSettings();
    return hasToVisit;
  };

export const followPermission = (): Step<Promise<void>> => async dispatch => {
  await dispatch(setBackgroundGeoLocation(await isAllowed()));
};

const isBack = () =>
  new Promise<void>(resolve => {
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

/** The permission may have changed while the user was in the system's settings. */
const readDecision = (): Step<Promise<void>> => async dispatch => {
  await isBack();
  await dispatch(followPermission());
};

/** Others see a user whose app is closed only if the phone may be located then, too. */
export const allowAlways = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (getState().userReducer.backgroundGeoLocationActive) return;
  if (await dispatch(switchAlways(true))) await dispatch(readDecision());
};

/** Ends the tracking while the app is closed, then suggests to withdraw its permission, too. */
export const endAlways = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (!getState().userReducer.backgroundGeoLocationActive) return;
  await dispatch(setBackgroundGeoLocation(false));
  if (!(await isAllowed()) || !(await agreesTo(texts().suggest))) return;
  await permissions.openSettings();
  await dispatch(readDecision());
};
