import { configureStore } from '@reduxjs/toolkit';
import {
  setCreatingStatusTagAction,
  setEditingGeoFenceStatus,
  setTagCreationStep,
} from '../../annotations/setters';
import { rootReducer } from '../../app/rootReducer';
import { setMapActiveTracking } from '../setters';
import { keepRegion, pressMap } from './gestures';

const place = { latitude: 59.3, longitude: 18.1 };
const region = { ...place, latitudeDelta: 0.08, longitudeDelta: 0.0439453125 };

const newStore = () => configureStore({ reducer: rootReducer });

it('stops following when the map is pressed, and sets a corner only while an outline is drawn', () => {
  const store = newStore();
  const outline = () => store.getState().userReducer.editingGeoFence.coordinates;
  store.dispatch(setMapActiveTracking('device', 7));
  store.dispatch(pressMap(place));
  expect(store.getState().mapReducer.activeTracking.type).toBeNull();
  expect(outline()).toEqual([]);
  store.dispatch(setEditingGeoFenceStatus(true));
  store.dispatch(pressMap(place));
  expect(outline()).toEqual([place]);
});

it('remembers where the map rests, and aims a new tag there until its place is settled', () => {
  const store = newStore();
  const tag = () => store.getState().tagReducer.newTag;
  store.dispatch(keepRegion({ ...region, longitudeDelta: 360 }));
  expect(store.getState().mapReducer.zoom).toBe(1);
  expect(tag()).toBeNull();
  store.dispatch(setCreatingStatusTagAction(true));
  store.dispatch(keepRegion(region));
  expect(store.getState().mapReducer).toMatchObject({ zoom: 13, region });
  expect(tag()).toMatchObject(place);
  store.dispatch(setTagCreationStep(2));
  store.dispatch(keepRegion({ ...region, latitude: 60 }));
  expect(tag()).toMatchObject(place);
});
