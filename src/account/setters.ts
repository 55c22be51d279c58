import { createAction } from '@reduxjs/toolkit';
import * as type from './records';

export const storeUser = createAction<type.UserRecord>(type.SET_USER);
export const changeUserSetting = createAction<{ setting: keyof type.UserRecord; value: unknown }>(
  type.UPDATE_USER_SETTING,
);
export const setUnsentOf = createAction<number>(type.SET_UNSENT_OF);
export const storeCredentials = createAction<type.UserState['credentials']>(type.SET_CREDENTIALS);
export const setRememberMe = createAction<'1' | '0'>(type.SET_REMEMBER_ME);
export const setUserReLoggedIn = createAction<number>(type.SET_USER_RE_LOGGED_IN);
/** The phone's address for push messages. */
export const setToken = createAction<string>(type.SET_TOKEN);
export const setShowReviewModal = createAction<boolean>(type.SET_SHOW_REVIEW_MODAL);
export const setShowGuideDocsModal = createAction<boolean>(type.SET_SHOW_GUIDE_DOCS_MODAL);
export const setUserAlarms = createAction<unknown[]>(type.SET_USER_ALARMS);
export const setUserGsmSignal = createAction<number | null>(type.SET_USER_GSM_SIGNAL);
/** Whether the user may sign in by finger or face. */
export const setFingerPrintStatus = createAction<boolean>(type.SET_FINGERPRINT_AUTH_STATUS);
export const setBackgroundGeoLocationActive = createAction<boolean>(
  type.SET_BACKGROUND_GEO_LOCATION_ACTIVE,
);
export const setBackgroundGeoLocationAsked = createAction<boolean>(
  type.SET_BACKGROUND_GEO_LOCATION_ASKED,
);
export const setBackgroundGeoLocationInterval = createAction<number>(
  type.SET_BACKGROUND_GEO_LOCATION_INTERVAL,
);
export const setLatestFirmware = createAction<type.FirmwareRecord>(type.GET_LATEST_FIRMWARE);
export const setFirmwareVersions = createAction<type.FirmwareRecord[]>(type.GET_FIRMWARE_VERSIONS);
