import { newStore } from '../app/testKit';
import { setDisabledTagFilters } from '../map/setters';
import { LOGOUT } from '../store/makeReducer';
import * as type from './records';
import {
  editingSubAreas$,
  filteredDogGeofences$,
  filteredGeofences$,
  filteredTags$,
  hasCurrentGeofence$,
} from './selectors';

const square = 'POLYGON((59.1 18.2, 59.2 18.3, 59.1 18.2))';
const corners = [
  { latitude: 59.1, longitude: 18.2 },
  { latitude: 59.2, longitude: 18.3 },
  { latitude: 59.1, longitude: 18.2 },
];
const ground = (id: number) => ({
  id,
  name: `Ground ${id}`,
  area: square,
  subAreas: [
    { id: 50 + id, name: 'Bog', description: 'forbidden_area', area: square, attributes: {} },
  ],
});

describe('the account', () => {
  it('keeps after signing out only what belongs to the phone', () => {
    const store = newStore();
    const start = store.getState().userReducer;
    const kept = {
      credentials: { username: 'demo@example.com' },
      rememberMe: '1',
      token: 'push',
      fingerPrintAuthStatus: true,
    };
    for (const [action, payload] of [
      [type.SET_CREDENTIALS, kept.credentials],
      [type.SET_REMEMBER_ME, kept.rememberMe],
      [type.SET_TOKEN, kept.token],
      [type.SET_FINGERPRINT_AUTH_STATUS, kept.fingerPrintAuthStatus],
      [type.SET_USER, { id: 1 }],
      [type.SET_USER_RE_LOGGED_IN, 3],
      [type.SET_BACKGROUND_GEO_LOCATION_ACTIVE, true],
      [type.SET_GEOFENCE_MODE, 'geofence'],
      [type.GET_GEOFENCES, [ground(1)]],
    ]) {
      store.dispatch({ type: action as string, payload });
    }
    store.dispatch({ type: LOGOUT, payload: {} });
    expect(store.getState().userReducer).toEqual({ ...start, ...kept });
  });

  it('changes one setting of the record, also one that it lacked', () => {
    const store = newStore();
    store.dispatch({ type: type.SET_USER, payload: { id: 1, language: 'en' } });
    store.dispatch({
      type: type.UPDATE_USER_SETTING,
      payload: { setting: 'fwd_email', value: null },
    });
    expect(store.getState().userReducer.data).toEqual({ id: 1, language: 'en', fwd_email: null });
  });

  it.each([
    [type.GET_GEOFENCES, 'geofences'],
    [type.DELETE_GEO_FENCE, 'geofences'],
    [type.GET_DOGS_GEOFENCES, 'dogsGeofences'],
    [type.DELETE_DOG_GEOFENCE, 'dogsGeofences'],
    [type.GET_POIS, 'pois'],
  ] as const)('%s without a list empties %s', (action, member) => {
    const store = newStore();
    for (const nothing of [null, undefined]) {
      store.dispatch({ type: action, payload: [ground(1)] });
      expect(store.getState().userReducer[member]).toHaveLength(1);
      store.dispatch({ type: action, payload: nothing });
      expect(store.getState().userReducer[member]).toEqual([]);
    }
  });
});

describe('areas on the map', () => {
  it('take the edited ground out of the others and give its sub-areas', () => {
    const store = newStore();
    store.dispatch({ type: type.GET_GEOFENCES, payload: [ground(1), ground(2)] });
    expect(filteredGeofences$(store.getState())).toHaveLength(2);
    expect(editingSubAreas$(store.getState())).toEqual([]);
    expect(hasCurrentGeofence$(store.getState())).toBe(false);

    const edit = (coordinates: object[]) =>
      store.dispatch({
        type: type.SET_EDITING_GEO_FENCE,
        payload: { ...ground(2), coordinates },
      });
    // Merely looked at in the editor, it stays on the map.
    edit(corners);
    expect(filteredGeofences$(store.getState())).toHaveLength(2);

    store.dispatch({ type: type.SET_EDITING_GEO_FENCE_STATUS, payload: true });
    const others = filteredGeofences$(store.getState());
    expect(others.map(({ id }) => id)).toEqual([1]);
    expect(editingSubAreas$(store.getState())).toEqual([
      {
        id: 2,
        coordinates: corners,
        itemBackgroundColor: '#eb8f4c',
        subAreas: [
          {
            id: 52,
            coordinates: corners,
            itemBackgroundColor: '#cb1515',
            type: 'forbidden_area',
            name: 'Bog',
          },
        ],
      },
    ]);
    expect(hasCurrentGeofence$(store.getState())).toBe(true);

    edit([...corners, corners[0]]);
    expect(filteredGeofences$(store.getState())).toBe(others);
  });

  it('keep their own colour when it is one, and do without an outline', () => {
    const store = newStore();
    store.dispatch({
      type: type.GET_DOGS_GEOFENCES,
      payload: [
        { id: 3, name: 'Yard', attributes: { color: '#123456' }, subAreas: [ground(1)] },
        { id: 4, name: 'Field', area: '59.1 18.2, here', attributes: { color: 'pink' } },
      ],
    });
    expect(filteredDogGeofences$(store.getState())).toEqual([
      { id: 3, itemBackgroundColor: '#123456', coordinates: [] },
      { id: 4, itemBackgroundColor: '#eb8f4c', coordinates: corners.slice(0, 1) },
    ]);
  });

  it('hide tags by type, and stay the same when the same tags come again', () => {
    const store = newStore();
    const load = () =>
      store.dispatch({
        type: type.GET_POIS,
        payload: [
          { id: 1, type: 'tower' },
          { id: 2, type: 'bait' },
        ],
      });
    load();
    store.dispatch(setDisabledTagFilters('bait'));
    const shown = filteredTags$(store.getState());
    expect(shown).toEqual([{ id: 1, type: 'tower' }]);
    load();
    expect(filteredTags$(store.getState())).toBe(shown);
  });
});
