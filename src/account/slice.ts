/*
 * Keeps the signed-in user's part of the store: sign-in details, his record, his lists of alarms,
 * tags and areas, and whatever he is editing. The table pairs each setter with the way its value
 * enters the state, by a named field or by a small function of its own. Signing out and a crash
 * both go back to the starting values, but a crash lets more through: the user's id and the area
 * he is drawing.
 */
import { GEO_MODES } from '../annotations/records';
import * as areas from '../annotations/setters';
import { keepIdentity } from '../store/keepIdentity';
import { crashed, makeReducer, on, put, refreshList, signedOut } from '../store/makeReducer';
import type { UserState } from './records';
import * as set from './setters';

/**
 * These values are also what signing out and a crash fall back to, so a field added here is reset
 * by both unless it is listed there. `data` starts without an id: `Number(undefined) > 0` is
 * false, and so `startUp` leads to the sign-in screen.
 */
const initial: UserState = {
  credentials: { username: '' },
  rememberMe: 0,
  token: '',
  data: {},
  unsentOf: 0,
  userGsmSignal: null,
  alarms: [],
  pois: [],
  backgroundGeoLocationActive: false,
  backgroundGeoLocationAsked: false,
  backgroundGeoLocationInterval: 36000,
  editingGeoFenceStatus: false,
  editingGeoFence: { coordinates: [], name: '', color: null },
  geofences: [],
  dogsGeofences: [],
  geofenceMode: GEO_MODES.huntingGround,
  subAreaType: false,
  editingPoi: { coordinates: [], name: '', description: '', type: '' },
  fingerPrintAuthStatus: false,
  reLoggedIn: -1,
  showReviewModal: false,
  showGuideDocsModal: false,
  latestFirmware: false,
  firmwareVersions: [],
};

/**
 * Shared by `signedOut` and `crashed`. `startUp` needs the username from `credentials`, and
 * `renewStoredPasswords` needs `rememberMe` and `fingerPrintAuthStatus` to know which stored
 * passwords to renew.
 */
const keptByPhone = (state: UserState): UserState => {
  const { credentials, rememberMe, token, fingerPrintAuthStatus } = state;
  // `initial` has to come first: spread last, it would overwrite the four kept fields.
  return { ...initial, credentials, rememberMe, token, fingerPrintAuthStatus };
};

/**
 * A deletion brings the areas that are left, not the id of the one that went, which is why it
 * fills its list just as a fresh read does. After a crash, a record with id 7 and a name shrinks
 * to `{ id: 7 }`, while the lists start empty and have to be read again.
 */
export const userReducer = makeReducer<UserState>(initial, [
  on(set.storeCredentials, put('credentials')),
  on(set.setRememberMe, put('rememberMe')),
  on(set.setToken, put('token')),
  // Only a user who is signed in gets his record: earlier refusals say nothing any more.
  on(set.storeUser, (state, user) => ({
    ...state,
    data: keepIdentity(state.data, user),
    reLoggedIn: -1,
  })),
  on(set.changeUserSetting, (state, { setting, value }) => ({
    ...state,
    data: { ...state.data, [setting]: value },
  })),
  on(set.setUnsentOf, put('unsentOf')),
  on(set.setUserReLoggedIn, put('reLoggedIn')),
  on(set.setUserGsmSignal, put('userGsmSignal')),
  on(set.setLatestFirmware, put('latestFirmware')),
  on(set.setFirmwareVersions, refreshList('firmwareVersions')),
  on(set.setShowReviewModal, put('showReviewModal')),
  on(set.setShowGuideDocsModal, put('showGuideDocsModal')),
  on(set.setUserAlarms, put('alarms')),
  on(set.setFingerPrintStatus, put('fingerPrintAuthStatus')),
  on(set.setBackgroundGeoLocationActive, put('backgroundGeoLocationActive')),
  on(set.setBackgroundGeoLocationAsked, put('backgroundGeoLocationAsked')),
  on(set.setBackgroundGeoLocationInterval, put('backgroundGeoLocationInterval')),
  on(areas.setEditingGeoFenceStatus, put('editingGeoFenceStatus')),
  on(areas.setEditingGeoFence, put('editingGeoFence')),
  on(areas.setGeofenceMode, put('geofenceMode')),
  on(areas.setSubAreaType, put('subAreaType')),
  on(areas.setGeofences, refreshList('geofences')),
  on(areas.geofenceDeleted, refreshList('geofences')),
  on(areas.setDogsGeofences, refreshList('dogsGeofences')),
  on(areas.dogGeofenceDeleted, refreshList('dogsGeofences')),
  on(areas.setPois, refreshList('pois')),
  on(areas.setEditingPoi, put('editingPoi')),
  on(signedOut, keptByPhone),
  // Keeps the user's id: with it the next start signs in again by itself.
  on(crashed, state => ({
    ...keptByPhone(state),
    data: { id: state.data.id },
    unsentOf: state.unsentOf,
    backgroundGeoLocationActive: state.backgroundGeoLocationActive,
    backgroundGeoLocationAsked: state.backgroundGeoLocationAsked,
    backgroundGeoLocationInterval: state.backgroundGeoLocationInterval,
    // An area that is being drawn exists nowhere else.
    editingGeoFence: state.editingGeoFence,
    editingGeoFenceStatus: state.editingGeoFenceStatus,
    geofenceMode: state.geofenceMode,
    subAreaType: state.subAreaType,
  })),
]);
