import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { setCreatingStatusTagAction } from '../../annotations/setters';
import { newStore } from '../../app/testKit';
import { backgroundLocation } from '../../platform/backgroundLocation';
import type { MapViewHandle } from '../../platform/map';
import { setShowCompassHeading } from '../../settings/setters';
import { setActiveTeam } from '../../teams/setters';
import { createMapCamera } from '../camera/createMapCamera';
import { showInPanel } from '../presses';
import { endFollowing, setMapActiveTracking, setMapRegion } from '../setters';
import { useOwnPosition } from './useOwnPosition';

jest.mock('../../platform/backgroundLocation');

afterEach(() => {
  jest.useRealTimers();
});

const phone = { latitude: 59.3, longitude: 18.1 };

const open = () => {
  jest.mocked(backgroundLocation.isEnabled).mockResolvedValue(true);
  const fix = { coords: { ...phone, accuracy: 500 }, timestamp: 1 };
  jest.mocked(backgroundLocation.currentFix).mockResolvedValue(fix as never);
  const store = newStore();
  store.dispatch({ type: 'SET_USER', payload: { id: 1, name: 'Demo Hunter' } });
  const view = { center: { latitude: 59, longitude: 18 }, zoom: 13, heading: 0 };
  const moves = {
    animateCamera: jest.fn(),
    animateToRegion: jest.fn(),
    getCamera: async () => ({ ...view }),
  };
  const camera = createMapCamera({ current: moves as unknown as MapViewHandle });
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(() => useOwnPosition(camera), { wrapper });
  return { store, view, moves, result, fix };
};

/** Holds back the phone's place until the returned function is called. */
const findLate = () => {
  let find: (found: never) => void = () => undefined;
  const late = new Promise<never>(resolve => {
    find = resolve;
  });
  jest.mocked(backgroundLocation.currentFix).mockReturnValue(late);
  return (fix: unknown) => find(fix as never);
};

it('goes to the phone as the map is, or close to it and along with it', async () => {
  const { store, moves, result } = open();
  const followed = () => store.getState().mapReducer.activeTracking.type;

  const surroundings = { ...phone, latitudeDelta: 0.022, longitudeDelta: 0.022 };

  // A map that still shows half of Europe zooms in on the phone; one that the user has moved keeps
  // its zoom.
  await act(async () => result.current.onRefresh());
  expect(moves.animateToRegion).toHaveBeenCalledWith(surroundings, expect.anything());
  moves.animateToRegion.mockClear();
  act(() => {
    store.dispatch(setMapRegion({ ...surroundings, longitude: 18.3 }));
  });
  await act(async () => result.current.onRefresh());
  expect(moves.animateCamera).toHaveBeenCalledWith({ center: phone }, expect.anything());
  expect(followed()).toBeNull();

  act(() => {
    store.dispatch(setMapActiveTracking('device', 7));
  });
  await act(async () => result.current.onRefresh());
  expect(moves.animateCamera).toHaveBeenCalledTimes(1);

  act(() => {
    store.dispatch(setMapActiveTracking(null));
    store.dispatch(setCreatingStatusTagAction(true));
  });
  await act(async () => result.current.onRefresh());
  expect(moves.animateCamera).toHaveBeenCalledTimes(1);
  store.dispatch(setCreatingStatusTagAction(false));

  await act(async () => result.current.handleCenterPress());
  expect(moves.animateToRegion).toHaveBeenCalledWith(surroundings, expect.anything());
  expect(followed()).toBe('myLocation');
  expect(store.getState().hunterInfoReducer.hunterData).toMatchObject({
    isMy: true,
    user_id: 1,
    name: 'Demo Hunter',
    ...phone,
  });
});

it('a press while the phone is still being located since the start goes before that', async () => {
  const { moves, result, fix } = open();
  const find = findLate();
  await act(async () => result.current.onRefresh());
  expect(result.current.checkingLocation).toBe(false);
  await act(async () => result.current.handleCenterPress());
  expect(result.current.checkingLocation).toBe(true);
  await act(async () => find(fix));
  expect(result.current.checkingLocation).toBe(false);
  expect(moves.animateToRegion).toHaveBeenCalledTimes(1);
});

it('a late fix leaves the map to who has asked to see something, and so ended the compass', async () => {
  const { store, moves, result, fix } = open();
  store.dispatch(endFollowing());
  store.dispatch(setShowCompassHeading(true));
  const find = findLate();
  await act(async () => result.current.handleCenterPress());
  act(() => store.dispatch(endFollowing()));
  await act(async () => find(fix));
  expect(moves.animateToRegion).not.toHaveBeenCalled();
});

const bella = { id: 7, name: 'Bella' };

type Opened = ReturnType<typeof open>;

it.each<[string, (opened: Opened) => void, byRefresh: boolean, byButton: boolean]>([
  ['nothing', () => undefined, true, true],
  [
    'the map zoomed with two fingers',
    ({ view }) => Object.assign(view, { zoom: 14, center: { latitude: 59.003, longitude: 18 } }),
    false,
    true,
  ],
  [
    'the map zoomed out beside its middle',
    ({ view }) => Object.assign(view, { zoom: 11, center: { latitude: 59.04, longitude: 18 } }),
    false,
    true,
  ],
  [
    'the map moved',
    ({ view }) => Object.assign(view, { center: { latitude: 59.1, longitude: 18 } }),
    false,
    false,
  ],
  ['a team chosen', ({ store }) => store.dispatch(setActiveTeam(7)), false, false],
  ['a dog’s panel opened', ({ store }) => store.dispatch(showInPanel(bella)), false, false],
])('a late fix finds %s', async (_what, change, byRefresh, byButton) => {
  jest.useFakeTimers();
  const isMovedBy = async (button: 'onRefresh' | 'handleCenterPress') => {
    const opened = open();
    const { moves, result, fix } = opened;
    const find = findLate();
    await act(async () => result.current[button]());
    await act(() => jest.advanceTimersByTimeAsync(1000));
    act(() => change(opened));
    await act(async () => find(fix));
    return moves.animateToRegion.mock.calls.length > 0;
  };
  expect([await isMovedBy('onRefresh'), await isMovedBy('handleCenterPress')]).toEqual([
    byRefresh,
    byButton,
  ]);
});
