/*
 * Changes the phone's settings through steps that update the store first and then log the choice,
 * so the screen waits for no answer. A chosen language also goes to the user's account: the store
 * marks whose choice is still untold, and tellLanguage works until that mark is cleared or a
 * request fails. A flag of this module, shared by all calls, keeps it to one run at a time.
 * Signing out keeps the phone's tracking choice across the logout.
 */
import { logout, updateUserSetting } from '../account/actions';
import { takeTokenBack } from '../account/pushToken';
import { setBackgroundGeoLocationActive } from '../account/setters';
import { type ActivityId, activity } from '../api/activities';
import { logAction } from '../api/log';
import { hideToast } from '../components/toast';
import type { Step } from '../store/types';
import { stopBackgroundLocation } from '../tracking/backgroundLocation';
import type {
  GeofencesHeight,
  MarkerLabels,
  MarkersSize,
  SettingsState,
  TrailsHeight,
} from './records';
import {
  setGeofencesHeight,
  setLanguage,
  setMarkersSize,
  setTrailsHeight,
  setUntoldLanguageOf,
  switchCompass,
  switchScreenAlive,
  toggleDebugMode,
  updateMarkersLabels,
} from './setters';

const record = (activityId: ActivityId, choice: object) =>
  logAction({ activityId, payload: JSON.stringify(choice) });

/**
 * A switch without an activity is flipped but not logged.
 */
const switches = {
  showCompass: { flip: switchCompass, activityId: activity.compassSwitched },
  keepScreenAlive: { flip: switchScreenAlive, activityId: activity.keepAwakeSwitched },
  debugMode: { flip: toggleDebugMode, activityId: undefined },
};

/**
 * Only names that are also fields of the settings, since flipSwitch reads the new status under the
 * same name.
 */
export type SwitchName = keyof typeof switches & keyof SettingsState;

export const flipSwitch =
  (name: SwitchName): Step =>
  (dispatch, getState) => {
    const { flip, activityId } = switches[name];
    dispatch(flip());
    // Read after the flip, so that the log gets the new status and not the old one.
    const status = getState().settingsReducer[name];
    if (activityId) dispatch(record(activityId, { status }));
  };

export const labelMarkers =
  (kind: keyof MarkerLabels, isOn: boolean): Step =>
  dispatch => {
    dispatch(updateMarkersLabels(kind, isOn));
    dispatch(record(activity.markerLabelSwitched, { [kind]: isOn }));
  };

export const resizeMarker =
  (markerType: keyof MarkersSize, value: number): Step =>
  dispatch => {
    // The setter takes the value first, unlike this function.
    dispatch(setMarkersSize(value, markerType));
    dispatch(record(activity.markerSizeChanged, { markerType, value }));
  };

export const resizeTrail =
  (trailType: keyof TrailsHeight, value: number): Step =>
  dispatch => {
    dispatch(setTrailsHeight(value, trailType));
    dispatch(record(activity.lineWidthChanged, { trailType, value }));
  };

export const resizeArea =
  (groundType: keyof GeofencesHeight, value: number): Step =>
  dispatch => {
    dispatch(setGeofencesHeight(value, groundType));
    // Trails share this activity; the key, groundType or trailType, tells the two apart in the
    // log.
    dispatch(record(activity.lineWidthChanged, { groundType, value }));
  };

let isTelling = false;

/**
 * Tells the account the language that its user has chosen, if it doesn't know yet. One request at a time,
 * so that it ends up with the one chosen last.
 */
export const tellLanguage = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (isTelling) return;
  isTelling = true;
  // Reads the store anew at each call, because choice and user may change during a request. It
  // gives nothing when the mark belongs to another user or is 0.
  const chosen = () => {
    const { settingsReducer, userReducer } = getState();
    const isUntold = settingsReducer.untoldLanguageOf === userReducer.data.id;
    return isUntold ? settingsReducer.language : undefined;
  };
  let told: string | undefined;
  // If "fr" and then "fi" are chosen while "sv" is being sent, the next round sends "fi" alone.
  // After a failure the choice equals what was just sent, so the loop ends instead of repeating
  // it, and the mark stays for a later call.
  for (let next = chosen(); next && next !== told; next = chosen()) {
    told = next;
    const isDone = await dispatch(updateUserSetting('language', told));
    // The mark is cleared only if this language is still the choice; a newer one has yet to be
    // sent.
    if (isDone && chosen() === told) dispatch(setUntoldLanguageOf(0));
  }
  isTelling = false;
};

/** All texts change at once, whether or not the backend can be reached. */
export const chooseLanguage =
  (language: string): Step =>
  (dispatch, getState) => {
    dispatch(setLanguage(language));
    // Has to precede tellLanguage, which sends nothing without this mark.
    dispatch(setUntoldLanguageOf(getState().userReducer.data.id ?? 0));
    dispatch(tellLanguage());
    dispatch(record(activity.languageChosen, { language }));
  };

/** The phone keeps its own settings, among them whether it is tracked while the app is closed. */
export const signOut = (): Step => (dispatch, getState) => {
  hideToast();
  // Taken before the logout and written back as the last step, so that the choice outlives it.
  const { backgroundGeoLocationActive } = getState().userReducer;
  // This entry and the return of the push token are dispatched while the user is still in the
  // store.
  dispatch(logAction({ activityId: activity.loggedOut }));
  dispatch(takeTokenBack());
  dispatch(logout());
  dispatch(stopBackgroundLocation());
  dispatch(setBackgroundGeoLocationActive(backgroundGeoLocationActive));
};
