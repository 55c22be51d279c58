import { setEditingGeoFenceStatus } from '../annotations/setters';
import { newStore } from '../app/testKit';
import { pressMap } from './presses';
import { setMapActiveTracking } from './setters';

const place = { latitude: 59.3, longitude: 18.1 };

it('stops following when the map is pressed, and sets a corner only while an outline is drawn', () => {
  const store = newStore();
  const outline = () => store.getState().userReducer.editingGeoFence.coordinates;
  store.dispatch(setMapActiveTracking('device', 7));
  store.dispatch(pressMap(place));
  expect(store.getState().mapReducer.activeTracking.type).toBeNull();
  expect(outline()).toEqual([]);
  store.dispatch(setEditingGeoFenceStatus(true));
  store.dispatch(pressMap(place));
  // Two quick presses on one place set one corner.
  store.dispatch(pressMap(place));
  expect(outline()).toEqual([place]);
});
