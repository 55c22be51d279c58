/*
 * Asks for the right to locate the phone, and fetches its position once. A fetch makes sure that
 * the tracking service runs, asks it for a fix, puts that into the store for the map, uploads it
 * if it is accurate enough and hands the coordinates to the caller. It does not check the
 * permission itself, which is a separate step.
 */
import { saveUserLocation } from '../../account/actions';
import { describeFailure } from '../../api/backendCall';
import { watchUser } from '../../api/formerUser';
import { log } from '../../api/log';
import { refreshAll } from '../../api/refreshAll';
import { showAlert } from '../../platform/alert';
import { backgroundLocation } from '../../platform/backgroundLocation';
import type { LocationFix } from '../../platform/backgroundLocation.types';
import { permissions } from '../../platform/permissions';
import { platformName } from '../../platform/platformName';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { MIN_LOCATION_ACCURACY, startBackgroundLocation } from '../../tracking/backgroundLocation';
import { PermissionsModalManager } from '../managers';
import { setMapCurrentPosition } from '../setters';

/**
 * A permission granted on request ends the check at once. One granted earlier is also tested: on
 * iOS for the precise position, elsewhere for the background permission if that is wanted.
 */
const mayLocate = async (inBackground: boolean) => {
  if ((await permissions.check('location')) !== 'granted')
    return (await permissions.request('location')) === 'granted';
  if (platformName() === 'ios') {
    const { accuracyAuthorization } = await backgroundLocation.provider();
    return accuracyAuthorization === 0;
  }
  return !inBackground || (await permissions.check('backgroundLocation')) === 'granted';
};

/**
 * Asks for the permission to locate the phone. If it is refused, a dialog tells how to grant it.
 */
export const requestLocationPermissionV2 =
  (): Step<Promise<boolean>> => async (dispatch, getState) => {
    try {
      const isGranted = await mayLocate(getState().userReducer.backgroundGeoLocationActive);
      if (!isGranted) PermissionsModalManager.open();
      return isGranted;
    } catch (failure) {
      // A failed check counts as refused, but is logged and opens no dialog.
      dispatch(log({ method: 'requestLocationPermissionV2', error: describeFailure(failure) }));
      return false;
    }
  };

/**
 * Only the tracking service can locate the phone. Signing in by fingerprint leaves it off, so it is
 * started here.
 */
const ensureTracking = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  if (await backgroundLocation.isEnabled()) return true;
  const { data: user, backgroundGeoLocationActive: inBackground } = getState().userReducer;
  await dispatch(startBackgroundLocation({ user, inBackground }));
  // The start may not have turned the service on, so its state is asked for again.
  return backgroundLocation.isEnabled();
};

const sayNotFound = () =>
  showAlert(
    i18n.t('warning'),
    i18n.t('map.noLocation'),
    [{ text: i18n.t('button.ok'), style: 'cancel' }],
    { cancelable: true },
  );

const storeFix =
  ({ coords, ...fix }: LocationFix): Step =>
  (dispatch, getState) => {
    dispatch(setMapCurrentPosition({ ...coords, lastUpdate: new Date().toISOString() }));
    // A rough fix is shown on the map but not uploaded; one right at the limit is uploaded.
    if (coords.accuracy > MIN_LOCATION_ACCURACY) return;
    const { batteryLevel: level } = getState().hunterInfoReducer;
    // The battery is left out until its level is known; a level of 0 is sent.
    const battery = level === null ? {} : { battery: { level } };
    // The time set here replaces the one in the fix, so it has to come after the spread.
    const sent = { ...fix, coords, timestamp: new Date().toISOString(), ...battery };
    dispatch(refreshAll([saveUserLocation(sent)]));
  };

/** Locates the phone now; undefined when that fails. The user is told if the phone gives no fix. */
export const getOneTimeLocationV2 =
  (): Step<Promise<LocationFix['coords'] | undefined>> => async (dispatch, getState) => {
    // Taken before the first wait: if the user signs out meanwhile, the fix is dropped without an
    // alert.
    const isStillSignedIn = watchUser(getState);
    if (!(await dispatch(ensureTracking()))) {
      const error = JSON.stringify({ error: 'BG not enabled' });
      dispatch(log({ method: 'getOneTimeLocationV2', error }));
      return;
    }
    const fix = await backgroundLocation.currentFix().catch(() => undefined);
    if (!isStillSignedIn()) return;
    // A latitude or longitude of exactly 0 also counts as no fix.
    if (!fix?.coords?.latitude || !fix.coords.longitude) {
      sayNotFound();
      return;
    }
    dispatch(storeFix(fix));
    return fix.coords;
  };
