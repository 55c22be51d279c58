/*
 * Runs the tracking reducer and the trail selectors on a real store: each test dispatches actions
 * and then compares the resulting state or what a selector gives. The first group follows the
 * record in the info panel, its commands and its refreshes. Two single tests cover what survives
 * signing out and where a history starts. The last group puts a user and trails into the store and
 * checks whose trails are drawn and where the user's own ends.
 */
import { SET_USER } from '../account/records';
import { newStore } from '../app/testKit';
import { setMapCurrentPosition } from '../map/setters';
import { LOGOUT } from '../store/makeReducer';
import { hunterInfoActionType, hunterType, SET_ALL_COMMANDS, sharingActionType } from './records';
import { filteredHuntersTrails$, filteredUserCoordinates$, filteredUserTrail$ } from './selectors';
import {
  loadHunterData,
  resetHistoryData,
  setHistoryActiveIndex,
  setHistoryActiveSliderIndex,
  setHistoryData,
  setHunterTrailColor,
  setHunterTrailDuration,
} from './setters';

/**
 * `info` is a function because it has to read the state anew after each dispatch; a value taken
 * here would stay at the start.
 */
const openStore = () => {
  const store = newStore();
  return { ...store, info: () => store.getState().hunterInfoReducer };
};

describe('the record in the info panel', () => {
  // The two commands differ only in id and model, so a wrong choice can come only from the
  // comparison of models.
  const vinto = { id: 1, command_type: 'reboot', value: 0, model_name: 'Vinto' };
  const kallo = { id: 2, command_type: 'reboot', value: 0, model_name: 'Kallo' };
  const withCommands = () => {
    const store = openStore();
    store.dispatch({ type: SET_ALL_COMMANDS, payload: [vinto, kallo] });
    return store;
  };

  // Rights and a known model are both needed. The third record has the matching model Vinto but no
  // rights, the fourth has the rights but no model, and both end with an empty list.
  it.each([
    ['own', { myDevice: true, data: { model: 'Vinto' } }, [vinto]],
    ['shared with rights', { sharingAdmin: true, data: { model: 'Kallo' } }, [kallo]],
    ['shared for viewing', { myDevice: false, data: { model: 'Vinto' } }, []],
    ['own, of unknown model', { myDevice: true, data: {} }, []],
  ])('has the commands of its model: %s', (_, record, commands) => {
    const store = withCommands();
    store.dispatch(loadHunterData(record));
    const shown = {
      isLoading: false,
      hunterInfoVisible: true,
      hunterData: { ...record, commands },
    };
    expect(store.info()).toMatchObject(shown);

    // The same in the opposite order: the panel opens while the list of commands is still empty,
    // and the later list has to fill in the record already shown.
    const early = openStore();
    early.dispatch(loadHunterData(record));
    early.dispatch({ type: SET_ALL_COMMANDS, payload: [vinto, kallo] });
    expect(early.info()).toMatchObject(shown);
  });

  it('takes from a refresh all but the settings that the panel has loaded', () => {
    const store = withCommands();
    // Both `flashlight` and `update_interval` differ from what the refresh leads to, which shows
    // which of the two sides wins for each setting.
    const data = { model: 'Vinto', flashlight: 3, update_interval: 30, duration: 2 };
    store.dispatch(loadHunterData({ id: 7, name: 'Bella', myDevice: true, data }));
    const refresh = () =>
      store.dispatch({
        type: hunterType.updateHunterData,
        payload: { id: 7, name: 'Rex', data: { flashlight: 0 } },
      });
    refresh();
    const shown = store.info().hunterData;
    // The loaded flashlight 3 outlives the 0 of the refresh. The refresh names no interval, so 30
    // gives way to the default 5, and the duration 2 is lost for the same reason. The commands are
    // carried over, as the refresh has no rights to choose them by.
    expect(shown).toEqual({
      id: 7,
      name: 'Rex',
      commands: [vinto],
      data: { model: 'Vinto', flashlight: 3, update_interval: 5, duration: undefined },
    });
    // The reducer has to build a new `data` object; the one handed in by the caller keeps its 30.
    expect(data.update_interval).toBe(30);

    // A second refresh with equal content must leave the very same object in the state, hence
    // `toBe` and not `toEqual`.
    refresh();
    expect(store.info().hunterData).toBe(shown);
  });
});

it('keeps at signing out the colours, not the lengths', () => {
  const store = openStore();
  const start = store.info();
  // The lengths start as an empty array and turn into a plain object with the first entry, which
  // the JSON text makes visible.
  expect(JSON.stringify(start.trailDurations)).toBe('[]');
  store.dispatch(setHunterTrailColor(42, '#285ae6'));
  store.dispatch(setHunterTrailDuration(42, 600));
  store.dispatch({ type: hunterInfoActionType.setShowInProfile, payload: [{ id: 1 }] });
  expect(JSON.stringify(store.info().trailDurations)).toBe('{"42":600}');

  store.dispatch({ type: LOGOUT });
  // The length of 600 is gone and the lengths are back at their start, while the colour and the
  // profile entry remain.
  expect(store.info()).toEqual({
    ...start,
    trailColors: { 42: '#285ae6' },
    showInProfile: [{ id: 1 }],
  });
});

it('starts a loaded or emptied history at its first point and leaves the slider', () => {
  const store = openStore();
  const empty = store.info().historyData;
  store.dispatch(setHistoryActiveSliderIndex(4));
  // The copy is a new array with the same route. The index is set to 5 in each round, since the
  // first change has already put it back to 0.
  for (const change of [setHistoryData([...empty]), resetHistoryData()]) {
    store.dispatch(setHistoryActiveIndex(5));
    store.dispatch(change);
    expect(store.info()).toMatchObject({ historyActiveIndex: 0, historyActiveSliderIndex: 4 });
  }
});

describe('people’s trails', () => {
  const points = [{ latitude: 59, longitude: 18 }];
  const trail = (user_id: number, positions = points) => ({ user_id, positions });
  const withTrails = (...trails: object[]) => {
    const store = openStore();
    // Id 42 makes the trail with `user_id` 42 the user's own in the tests below.
    store.dispatch({ type: SET_USER, payload: { id: 42 } });
    store.dispatch({ type: sharingActionType.getHunterTrails, payload: trails });
    return store;
  };

  // User 1 has no length at all and stays, as does 4 with 600; 2 and 3 go, with 0 as a number and
  // as a text.
  it('leave out the user and everyone whose length is 0', () => {
    const store = withTrails(trail(42), trail(1), trail(2), trail(3), trail(4));
    store.dispatch(setHunterTrailDuration(2, 0));
    // An older version stored texts.
    store.dispatch(setHunterTrailDuration(3, '0' as never));
    store.dispatch(setHunterTrailDuration(4, 600));
    const others = filteredHuntersTrails$(store.getState());
    expect(others.map(({ user_id }) => user_id)).toEqual([1, 4]);
    expect(filteredUserTrail$(store.getState())?.user_id).toBe(42);
  });

  // The last column is the number of points expected in the drawn trail.
  it.each([
    ['ends at the phone', [trail(42)], { latitude: 60, longitude: 19 }, 2],
    ['ends at its last point without a position', [trail(42)], null, 1],
    ['takes zeros for no position', [trail(42)], { latitude: 0, longitude: 19 }, 1],
    ['stays empty without points', [trail(42, [])], { latitude: 60, longitude: 19 }, 0],
    ['is empty without a trail', [], { latitude: 60, longitude: 19 }, 0],
  ])('the user’s own %s', (_, trails, position, length) => {
    const store = withTrails(...trails);
    store.dispatch(setMapCurrentPosition(position));
    const drawn = filteredUserCoordinates$(store.getState());
    // The full trail is the stored point followed by the phone's. Cut to 2 it keeps both, to 1
    // only the stored one, to 0 none.
    expect(drawn).toEqual([...points, { latitude: 60, longitude: 19 }].slice(0, length));
    // Asked again with the same state, the selector must return the same array.
    expect(filteredUserCoordinates$(store.getState())).toBe(drawn);
  });
});
