/*
 * Follows the draft of a new tag through one store: begun, moved, replaced by a stored tag,
 * cleared, and begun by a guest. Each step starts from the draft and the map region that the step
 * before it left behind.
 */
import { newStore } from '../app/testKit';
import { setMapRegion, setReanableMapRotation } from '../map/setters';
import { tagsActionType } from './records';
import { clearNewTagData, setNewTagData, setNewTagDataInitial } from './setters';

it('begins a tag in the middle of the map and goes on with one left unfinished', () => {
  const store = newStore();
  const newTag = () => store.getState().tagReducer.newTag;
  // Only the centre reaches the draft; the deltas just complete the region.
  const lookAt = (latitude: number, longitude: number) =>
    store.dispatch(setMapRegion({ latitude, longitude, latitudeDelta: 1, longitudeDelta: 1 }));

  lookAt(60, 15);
  store.dispatch(setNewTagDataInitial());
  expect(newTag()).toMatchObject({ type: 'hunting_tower', name: '', latitude: 60, longitude: 15 });

  // This replaces the whole draft, so the description and the photos of the blank tag are gone.
  // The exact comparison below relies on that. No team is active, hence the team 0.
  store.dispatch(setNewTagData({ type: 'den', name: 'Fox' }));
  lookAt(61, 16);
  store.dispatch(setNewTagDataInitial());
  const place = { latitude: 61, longitude: 16 };
  expect(newTag()).toEqual({ type: 'den', name: 'Fox', ...place, team_id: 0 });

  // Changes of a stored tag don't go over to a new one.
  store.dispatch(setNewTagData({ id: 4, type: 'den', name: 'Fox' }));
  store.dispatch(setNewTagDataInitial());
  expect(newTag()).toMatchObject({ type: 'hunting_tower', name: '' });
  expect(newTag()).not.toHaveProperty('id');

  // No tag types are loaded yet, so the tower can't be chosen and nothing is left as a draft.
  store.dispatch(clearNewTagData());
  expect(newTag()).toBeNull();

  store.dispatch(setReanableMapRotation(true));
  store.dispatch({ type: tagsActionType.setTypeOfTags, payload: [{ type: 'hunting_tower' }] });
  store.dispatch(clearNewTagData());
  expect(newTag()).toMatchObject({ type: 'hunting_tower', latitude: '', longitude: '' });
  expect(store.getState().mapReducer).toMatchObject({
    rotateEnabled: true,
    reanableMapRotation: false,
  });

  // A guest of the team has to choose another type.
  store.dispatch({ type: tagsActionType.setAllTagTypes, payload: [{ type: 'hunting_tower' }] });
  // The type is now known but not open to the user, the one case that blanks it. With both lists
  // empty, as at the start, it stayed "hunting_tower".
  store.dispatch({ type: tagsActionType.setTypeOfTags, payload: [] });
  store.dispatch(setNewTagDataInitial());
  expect(newTag()).toMatchObject({ type: '' });
});
