/*
 * Drives watchView with fake timers and a map whose view the test changes by hand, to see which
 * moves count as the user's.
 */
import type { MapViewHandle } from '../../platform/map';
import { createMapCamera } from './createMapCamera';
import { noteOwnMove, watchView } from './watchView';

it('tells a move of the user’s from one that the map has made by itself', async () => {
  jest.useFakeTimers();
  const view = { center: { latitude: 59, longitude: 18 }, zoom: 4, heading: 0 };
  // Gives a copy, so that later changes to the view do not alter one already remembered.
  const map: Partial<MapViewHandle> = { getCamera: async () => ({ ...view }) };
  const camera = createMapCamera({ current: map as MapViewHandle });
  const isStill = watchView(camera, false);
  await jest.advanceTimersByTimeAsync(1000);
  expect(await isStill()).toBe(true);

  Object.assign(view, { center: { latitude: 61, longitude: 14 }, zoom: 13 });
  expect(await isStill()).toBe(false);
  noteOwnMove(camera);
  await jest.advanceTimersByTimeAsync(1000);
  expect(await isStill()).toBe(true);

  // A tenth of a degree is about 11 km, while zoom 13 shows about 4.9 km across: far beyond a
  // slip.
  view.center = { latitude: 61.1, longitude: 14 };
  expect(await isStill()).toBe(false);
});
