/*
 * Moves the map through the store and watches two effects: a Swedish map is swapped for the
 * satellite picture at the border, and paid tiles are counted and posted. The count and the time
 * of the last notice outlive a single move, so the order of steps within each test matters.
 */
import Toast from 'react-native-toast-message';
import { apiClient } from '../../api/client';
import { signedIn } from '../../app/testKit';
import { keepRegion } from '../camera/view';
import { setMapFilters, setMapType } from '../setters';
import { reportTiles } from './sweden';

const view = (latitude: number, latitudeDelta: number, longitudeDelta = latitudeDelta) => ({
  latitude,
  longitude: 15,
  latitudeDelta,
  longitudeDelta,
});
const CLOSE = 0.004;

it('gives way to the satellite picture beyond Sweden, and says why now and then', () => {
  jest.useFakeTimers();
  const show = jest.spyOn(Toast, 'show').mockImplementation();
  const store = signedIn();
  const leave = () => {
    store.dispatch(setMapType('TOPOGRAPHIC_SE'));
    store.dispatch(setMapFilters('properties'));
    // The view reaches north by half its height: 69.03 + 0.03 = 69.06 is just the edge and stays,
    // while 69.04 + 0.03 = 69.07 lies beyond it.
    store.dispatch(keepRegion(view(69.03, 0.06)));
    expect(store.getState().mapReducer.mapType).toBe('TOPOGRAPHIC_SE');
    store.dispatch(keepRegion(view(69.04, 0.06)));
    const { mapType, mapFilters } = store.getState().mapReducer;
    expect(mapType).toBe('satellite');
    expect(mapFilters).not.toContain('properties');
  };
  leave();
  leave();
  expect(show).toHaveBeenCalledTimes(1);
  // One second more than the time in which the notice is not repeated.
  jest.advanceTimersByTime(181_000);
  leave();
  expect(show).toHaveBeenCalledTimes(2);

  // The other countries' maps stay, wherever the map goes.
  store.dispatch(setMapType('TOPOGRAPHIC_NO'));
  store.dispatch(keepRegion(view(40, 60)));
  expect(store.getState().mapReducer.mapType).toBe('TOPOGRAPHIC_NO');
  jest.useRealTimers();
});

it('reports the paid tiles by the fifty; close up a move needs fewer', () => {
  const post = jest.spyOn(apiClient, 'post').mockResolvedValue({ data: '' });
  const store = signedIn();
  const move = (times: number, span: number) => {
    for (let step = 0; step < times; step++)
      store.dispatch(keepRegion(view(60 + step / 1e4, span)));
  };
  const counts = () => post.mock.calls.map(([url]) => url.split('log-map-calls?calls=')[1]);
  move(30, CLOSE);
  // Closing the map ends its count.
  store.dispatch(reportTiles());
  store.dispatch(setMapType('ORTHOPHOTO_SE'));
  move(49, CLOSE);
  expect(counts()).toEqual([]);
  // A view is counted when the map leaves it, so this step still adds 1 for the last close view:
  // 49 + 1 = 50.
  move(1, 1);
  expect(counts()).toEqual(['50']);
  // Three wide views are left, at 2 tiles each: 6.
  move(3, 1);
  store.dispatch(reportTiles());
  expect(counts()).toEqual(['50', '6']);
});
