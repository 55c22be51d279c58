/*
 * Sends plain actions to a new store and looks at the user's part of the state. Covered are what
 * survives signing out, the change of a single setting, and lists that arrive as null or
 * undefined.
 */
import * as area from '../annotations/records';
import { newStore } from '../app/testKit';
import { LOGOUT } from '../store/makeReducer';
import * as type from './records';

it('keeps after signing out only what belongs to the phone', () => {
  const store = newStore();
  const start = store.getState().userReducer;
  const kept = {
    credentials: { username: 'demo@example.com' },
    rememberMe: '1',
    token: 'push',
    fingerPrintAuthStatus: true,
  };
  // Sets nine members to something new. The first four belong to the phone and must stay, the
  // other five must fall back to their start.
  for (const [action, payload] of [
    [type.SET_CREDENTIALS, kept.credentials],
    [type.SET_REMEMBER_ME, kept.rememberMe],
    [type.SET_TOKEN, kept.token],
    [type.SET_FINGERPRINT_AUTH_STATUS, kept.fingerPrintAuthStatus],
    [type.SET_USER, { id: 1 }],
    [type.SET_USER_RE_LOGGED_IN, 3],
    [type.SET_BACKGROUND_GEO_LOCATION_ACTIVE, true],
    [area.SET_GEOFENCE_MODE, 'geofence'],
    [area.GET_GEOFENCES, [{ id: 1 }]],
  ]) {
    store.dispatch({ type: action as string, payload });
  }
  store.dispatch({ type: LOGOUT, payload: {} });
  // Comparing the whole state also catches a member that is kept by mistake.
  expect(store.getState().userReducer).toEqual({ ...start, ...kept });
});

it('changes one setting of the record, also one that it lacked', () => {
  const store = newStore();
  store.dispatch({ type: type.SET_USER, payload: { id: 1, language: 'en' } });
  store.dispatch({
    type: type.UPDATE_USER_SETTING,
    payload: { setting: 'fwd_email', value: null },
  });
  // The null is stored as a value, and the other settings stay as they were.
  expect(store.getState().userReducer.data).toEqual({ id: 1, language: 'en', fwd_email: null });
});

it.each([
  [area.GET_GEOFENCES, 'geofences'],
  [area.DELETE_GEO_FENCE, 'geofences'],
  [area.GET_DOGS_GEOFENCES, 'dogsGeofences'],
  [area.DELETE_DOG_GEOFENCE, 'dogsGeofences'],
  [area.GET_POIS, 'pois'],
] as const)('%s without a list empties %s', (action, member) => {
  const store = newStore();
  for (const nothing of [null, undefined]) {
    // Fills the list anew in each round, so that the emptying can be seen. Deleting works like
    // reading here: its payload is the list that takes the old one's place.
    store.dispatch({ type: action, payload: [{ id: 1 }] });
    expect(store.getState().userReducer[member]).toHaveLength(1);
    store.dispatch({ type: action, payload: nothing });
    expect(store.getState().userReducer[member]).toEqual([]);
  }
});
