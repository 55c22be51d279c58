/*
 * Checks that zoom and region convert into each other on an upright and a lying screen, and that
 * keepRegion stores the resting view in a real store. The second test also follows a new tag,
 * which takes the map's centre until the creation step is 2.
 */
import { Dimensions } from 'react-native';
import { setCreatingStatusTagAction, setTagCreationStep } from '../../annotations/setters';
import { newStore } from '../../app/testKit';
import { getRegionForZoom, getZoomFromRegion, keepRegion } from './view';

it.each([
  ['upright', 390, 844],
  ['lying', 844, 390],
])('tells the zoom of a region and the region of a zoom: %s', (_how, width, height) => {
  const size = { width, height, scale: 1, fontScale: 1 };
  jest.spyOn(Dimensions, 'get').mockReturnValue(size);
  const region = getRegionForZoom(0, 18.1, 13.37);
  expect(getZoomFromRegion(region)).toBe(13.37);
  // The whole region fits on the screen at that zoom.
  expect(region.latitudeDelta / region.longitudeDelta).toBeLessThanOrEqual(height / width);
});

it('remembers where the map rests, and aims a new tag there until its place is settled', () => {
  const place = { latitude: 59.3, longitude: 18.1 };
  // 360 / 2 ** 13 is 0.0439453125, so this region stands for zoom 13 exactly.
  const region = { ...place, latitudeDelta: 0.08, longitudeDelta: 0.0439453125 };
  const store = newStore();
  const tag = () => store.getState().tagReducer.newTag;
  // A width of 360 degrees gives zoom 0, which keepRegion raises to 1.
  store.dispatch(keepRegion({ ...region, longitudeDelta: 360 }));
  expect(store.getState().mapReducer.zoom).toBe(1);
  expect(tag()).toBeNull();
  store.dispatch(setCreatingStatusTagAction(true));
  store.dispatch(keepRegion(region));
  expect(store.getState().mapReducer).toMatchObject({ zoom: 13, region });
  expect(tag()).toMatchObject(place);
  store.dispatch(setTagCreationStep(2));
  // The map rests elsewhere now, but at step 2 the tag keeps latitude 59.3.
  store.dispatch(keepRegion({ ...region, latitude: 60 }));
  expect(tag()).toMatchObject(place);
});
