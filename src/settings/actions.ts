import { deleteToken, logout, setUser, updateUserSetting } from '../account/actions';
import { setBackgroundGeoLocationActive } from '../account/setters';
import { activity } from '../api/activities';
import { logAction } from '../api/log';
import type { Step } from '../store/types';
import { stopBackgroundLocation } from '../tracking/backgroundLocation';
import type { MarkerLabels, SettingsState } from './records';
import {
  setLanguage,
  switchCompass,
  switchScreenAlive,
  toggleDebugMode,
  updateMarkersLabels,
} from './setters';

const switches = {
  showCompass: { flip: switchCompass, activityId: activity.compassSwitched },
  keepScreenAlive: { flip: switchScreenAlive, activityId: activity.keepAwakeSwitched },
  debugMode: { flip: toggleDebugMode, activityId: undefined },
};

export type SwitchName = keyof typeof switches & keyof SettingsState;

export const flipSwitch =
  (name: SwitchName): Step =>
  (dispatch, getState) => {
    const { flip, activityId } = switches[name];
    dispatch(flip());
    const status = getState().settingsReducer[name];
    if (activityId) dispatch(logAction({ activityId, payload: JSON.stringify({ status }) }));
  };

export const labelMarkers =
  (kind: keyof MarkerLabels, isOn: boolean): Step =>
  dispatch => {
    dispatch(updateMarkersLabels(kind, isOn));
    const payload = JSON.stringify({ [kind]: isOn });
    dispatch(logAction({ activityId: activity.markerLabelSwitched, payload }));
  };

let isTelling = false;

/** One request at a time, so that the account ends up with the language chosen last. */
const tellLanguage = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (isTelling) return;
  isTelling = true;
  let told: string;
  do {
    told = getState().settingsReducer.language;
    await dispatch(updateUserSetting('language', told));
  } while (told !== getState().settingsReducer.language);
  isTelling = false;
};

/** All texts change at once, whether or not the backend can be reached. */
export const chooseLanguage =
  (language: string): Step =>
  dispatch => {
    dispatch(setLanguage(language));
    dispatch(tellLanguage());
    const payload = JSON.stringify({ language });
    dispatch(logAction({ activityId: activity.languageChosen, payload }));
  };

/** The phone keeps its own settings, among them whether it is tracked while the app is closed. */
export const signOut = (): Step => (dispatch, getState) => {
  const { backgroundGeoLocationActive } = getState().userReducer;
  dispatch(logAction({ activityId: activity.loggedOut }));
  dispatch(deleteToken());
  dispatch(logout());
  dispatch(setUser({}, false));
  dispatch(stopBackgroundLocation());
  dispatch(setBackgroundGeoLocationActive(backgroundGeoLocationActive));
};
