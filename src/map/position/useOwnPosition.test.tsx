import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { setCreatingStatusTagAction } from '../../annotations/setters';
import { newStore } from '../../app/testKit';
import { backgroundLocation } from '../../platform/backgroundLocation';
import type { MapViewHandle } from '../../platform/map';
import { createMapCamera } from '../camera/createMapCamera';
import { setMapActiveTracking, setMapRegion } from '../setters';
import { useOwnPosition } from './useOwnPosition';

jest.mock('../../platform/backgroundLocation');

const phone = { latitude: 59.3, longitude: 18.1 };

it('goes to the phone as the map is, or close to it and along with it', async () => {
  jest.mocked(backgroundLocation.isEnabled).mockResolvedValue(true);
  jest
    .mocked(backgroundLocation.currentFix)
    .mockResolvedValue({ coords: { ...phone, accuracy: 500 }, timestamp: 1 } as never);
  const store = newStore();
  store.dispatch({ type: 'SET_USER', payload: { id: 1, name: 'Demo Hunter' } });
  const moves = { animateCamera: jest.fn(), animateToRegion: jest.fn() };
  const camera = createMapCamera({ current: moves as unknown as MapViewHandle });
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(() => useOwnPosition(camera), { wrapper });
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
