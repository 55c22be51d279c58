/*
 * Checks the map state through a real store: toggling of layers and single devices, the reset at
 * signing out, and the effect of a new own position on the hunter panel. The last of these crosses
 * reducers, since one position action changes both the map state and the hunter data. Each test
 * opens its own store, so nothing carries over between them.
 */
import { newStore } from '../app/testKit';
import { LOGOUT } from '../store/makeReducer';
import { loadHunterData, setHunterInfoVisible } from '../tracking/setters';
import {
  setAllDogFiltersActive,
  setDisabledDogFilters,
  setDisabledVehicleFilters,
  setMapActiveTracking,
  setMapCurrentPosition,
  setMapFilters,
  setMapType,
} from './setters';

const openStore = () => {
  const store = newStore();
  return { ...store, map: () => store.getState().mapReducer };
};

it('switches a layer off, and on again at the end of the list', () => {
  const store = openStore();
  // Takes whichever layer stands first at the start, so the test doesn't depend on its name.
  // Coming back at the end proves that the order of the list is not kept.
  const [team, ...others] = store.map().mapFilters;
  store.dispatch(setMapFilters(team));
  expect(store.map().mapFilters).toEqual(others);
  store.dispatch(setMapFilters(team));
  expect(store.map().mapFilters).toEqual([...others, team]);
});

it('hides and shows single devices, each kind in its own list', () => {
  const store = openStore();
  // The second 5 takes the first one back: the list goes [5], [5, 6], [6], [6, 7].
  for (const id of [5, 6, 5, 7]) store.dispatch(setDisabledDogFilters(id));
  store.dispatch(setDisabledVehicleFilters(9));
  expect(store.map()).toMatchObject({
    disabledDogFilters: [6, 7],
    disabledVehiclesFilters: [9],
  });
  store.dispatch(setAllDogFiltersActive());
  expect(store.map()).toMatchObject({ disabledDogFilters: [], disabledVehiclesFilters: [9] });
});

it('forgets everything at signing out', () => {
  const store = openStore();
  const start = store.map();
  store.dispatch(setMapType('TOPOGRAPHIC_NO'));
  store.dispatch(setDisabledDogFilters(5));
  store.dispatch({ type: LOGOUT });
  // Compared with the state taken before the changes, so a field that survived signing out would
  // show up here.
  expect(store.map()).toEqual(start);
});

describe('a new own position', () => {
  const fix = { latitude: 59, longitude: 18 };
  const now = '2027-01-01T08:00:00.000Z';
  // The clock stands still, so `lastUpdate` can be compared with an exact time.
  beforeEach(() => jest.useFakeTimers({ now: new Date(now) }));
  afterEach(() => jest.useRealTimers());

  // The time is renewed just when the user follows his own position and the panel is open; the
  // other two rows each break one of these conditions.
  it.each([
    ['the open panel of the followed user', 'myLocation', true, now],
    ['no closed panel', 'myLocation', false, undefined],
    ['no panel of a device', 'device', true, undefined],
  ] as const)('refreshes %s', (_, followed, isOpen, lastUpdate) => {
    const store = openStore();
    store.dispatch(loadHunterData({ name: 'Zoe' }));
    store.dispatch(setHunterInfoVisible(isOpen));
    store.dispatch(setMapActiveTracking(followed, 1));
    store.dispatch(setMapCurrentPosition(fix));
    // `toBe` asks for the very same object, not an equal copy.
    expect(store.map().currentPosition).toBe(fix);
    // `toEqual` treats an undefined `lastUpdate` like a missing one, so the last two rows pass
    // either way.
    expect(store.getState().hunterInfoReducer.hunterData).toEqual({
      name: 'Zoe',
      commands: [],
      lastUpdate,
    });
  });
});
