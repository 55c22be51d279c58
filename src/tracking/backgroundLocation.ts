import type { UserRecord } from '../account/records';
import { setBackgroundGeoLocationActive } from '../account/setters';
import { describeFailure } from '../api/backendCall';
import { BASE_URL } from '../api/config';
import { log } from '../api/log';
import { backgroundLocation } from '../platform/backgroundLocation';
import { timeZone } from '../platform/locale';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';

/** Metres. When the user asks for his place and the fix is worse than this, it is shown but not uploaded. */
export const MIN_LOCATION_ACCURACY = 150;

type Options = {
  user: UserRecord;
  /** Whether tracking goes on while the app is closed. */
  inBackground?: boolean;
};

const settingsFor = ({ user, inBackground = false }: Options) => ({
  inBackground,
  notification: {
    title: i18n.t('geolocation.foreground.title'),
    text: i18n.t('geolocation.foreground.message'),
    sticky: true,
  },
  upload: {
    url: `${BASE_URL}users/save-position2`,
    params: { timezone: timeZone(), userId: user.id },
    headers: { Cookie: `PHPSESSID=${user.PHPSESSID};` },
  },
  rationale: {
    title: i18n.t('geolocation.background.title'),
    message: i18n.t('geolocation.background.message'),
    positiveAction: i18n.t('geolocation.background.positiveAction'),
    negativeAction: i18n.t('geolocation.background.negativeAction'),
  },
});

/** Leaves the settings out of the log, for they hold the session. */
const report = (method: string, failure: unknown) =>
  log({ method, error: describeFailure(failure) });

/** Tracks the user's phone; applies the settings anew when it is tracked already. */
export const startBackgroundLocation =
  (options: Options): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const isStillSignedIn = () => getState().userReducer.data.id === options.user.id;
    await i18n.changeLanguage(getState().settingsReducer.language);
    // Another user may have signed in: his fixes would be uploaded under this one's name.
    if (!isStillSignedIn()) return;
    try {
      if (await backgroundLocation.setUp(settingsFor(options))) return;
    } catch (failure) {
      dispatch(report('on READY BGG', failure));
      return;
    }
    if (!isStillSignedIn()) return;
    await backgroundLocation.start().catch(failure => dispatch(report('on Start BGG', failure)));
  };

/**
 * An iPhone that has ended the app starts it again when its owner walks on, often without signal:
 * it must be tracked before a login gets through.
 */
export const resumeBackgroundLocation = (): Step<Promise<void>> => async (dispatch, getState) => {
  const { data, backgroundGeoLocationActive } = getState().userReducer;
  if (!(Number(data.id) > 0) || !backgroundGeoLocationActive) return;
  await backgroundLocation.resume().catch(failure => dispatch(report('on READY BGG', failure)));
};

/**
 * For signing out. Fixes that were not uploaded are dropped, or they would go out under the next
 * user's name.
 */
export const stopBackgroundLocation = (): Step<Promise<void>> => async () => {
  await backgroundLocation.stop().catch(() => undefined);
};

/** Somebody looks for the user: his phone takes fresh fixes at once if it is tracked. */
export const wakeBackgroundLocation = (): Step<Promise<void>> => async dispatch => {
  const isEnabled = await backgroundLocation.isEnabled().catch(() => false);
  if (!isEnabled) return;
  await backgroundLocation.wake().catch(failure => {
    const error = JSON.stringify({ error: describeFailure(failure) });
    dispatch(log({ method: 'changePaceByInterval', error }));
  });
};

const modeFor = (inBackground: boolean) => ({
  inBackground,
  notification: {
    title: i18n.t('geolocation.foreground.title'),
    text: i18n.t(`geolocation.foreground.${inBackground ? 'inBackground' : 'message'}`),
    sticky: inBackground,
  },
});

/** Whether tracking goes on while the app is closed. Stored even when the phone refuses it. */
export const setBackgroundGeoLocation =
  (active: boolean): Step<Promise<void>> =>
  async dispatch => {
    const mode = active ? 'on' : 'off';
    await backgroundLocation
      .setMode(modeFor(active))
      .catch(failure => dispatch(report(`on setConfig BGG ${mode.toUpperCase()}`, failure)));
    dispatch(setBackgroundGeoLocationActive(active));
  };
