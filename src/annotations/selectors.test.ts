/*
 * Runs the map's selectors against a real store filled by plain actions. The tests check which
 * areas and tags are shown, which colours and corners they get, and that a list keeps its identity
 * when nothing relevant to it has changed. Within a test the order of the dispatches matters, as
 * each check builds on the state left by the earlier ones.
 */
import { newStore } from '../app/testKit';
import { setDisabledTagFilters } from '../map/setters';
import * as type from './records';
import {
  editingSubAreas$,
  filteredDogGeofences$,
  filteredGeofences$,
  filteredTags$,
  hasCurrentGeofence$,
} from './selectors';

/**
 * The ring ends on its first corner, and the expected result keeps that repeated corner.
 */
const square = 'POLYGON((59.1 18.2, 59.2 18.3, 59.1 18.2))';
const corners = [
  { latitude: 59.1, longitude: 18.2 },
  { latitude: 59.2, longitude: 18.3 },
  { latitude: 59.1, longitude: 18.2 },
];
/**
 * Ground 2 gets the sub-area 52. The ground has no attributes at all and its sub-area empty ones,
 * so both fall back to the default colours.
 */
const ground = (id: number) => ({
  id,
  name: `Ground ${id}`,
  area: square,
  subAreas: [
    { id: 50 + id, name: 'Bog', description: 'forbidden_area', area: square, attributes: {} },
  ],
});

it('takes the edited ground out of the others and gives its sub-areas', () => {
  const store = newStore();
  store.dispatch({ type: type.GET_GEOFENCES, payload: [ground(1), ground(2)] });
  expect(filteredGeofences$(store.getState())).toHaveLength(2);
  expect(editingSubAreas$(store.getState())).toEqual([]);
  expect(hasCurrentGeofence$(store.getState())).toBe(false);

  const edit = (coordinates: object[]) =>
    store.dispatch({
      type: type.SET_EDITING_GEO_FENCE,
      payload: { ...ground(2), coordinates },
    });
  // A ground that is merely looked at in the editor stays on the map.
  edit(corners);
  expect(filteredGeofences$(store.getState())).toHaveLength(2);

  // Only now does the id of the outline count, and ground 2 moves from one list to the other.
  store.dispatch({ type: type.SET_EDITING_GEO_FENCE_STATUS, payload: true });
  const others = filteredGeofences$(store.getState());
  expect(others.map(({ id }) => id)).toEqual([1]);
  // The corners are read from the stored `area` text and not from the outline in the editor.
  expect(editingSubAreas$(store.getState())).toEqual([
    {
      id: 2,
      coordinates: corners,
      itemBackgroundColor: '#eb8f4c',
      subAreas: [
        {
          id: 52,
          coordinates: corners,
          itemBackgroundColor: '#cb1515',
          type: 'forbidden_area',
          name: 'Bog',
        },
      ],
    },
  ]);
  expect(hasCurrentGeofence$(store.getState())).toBe(true);

  // The outline gains a corner but its id stays 2, so the other grounds must be the very same
  // array; `toBe` compares identity.
  edit([...corners, corners[0]]);
  expect(filteredGeofences$(store.getState())).toBe(others);
});

it('keeps an area’s own colour when it is one, and does without an outline', () => {
  const store = newStore();
  // The first area has no outline text and gets no corners. In the second, "here" is no corner, so
  // just the one before it is kept. "#123456" stays, while "pink" gives way to the default. The
  // sub-areas of a dog's geofence are not passed on.
  store.dispatch({
    type: type.GET_DOGS_GEOFENCES,
    payload: [
      { id: 3, name: 'Yard', attributes: { color: '#123456' }, subAreas: [ground(1)] },
      { id: 4, name: 'Field', area: '59.1 18.2, here', attributes: { color: 'pink' } },
    ],
  });
  expect(filteredDogGeofences$(store.getState())).toEqual([
    { id: 3, itemBackgroundColor: '#123456', coordinates: [] },
    { id: 4, itemBackgroundColor: '#eb8f4c', coordinates: corners.slice(0, 1) },
  ]);
});

it('hides tags by type, and gives the same list when the same tags come again', () => {
  const store = newStore();
  // Each call builds new arrays and objects, so the last check passes only if equal content is
  // recognised along the way.
  const load = () =>
    store.dispatch({
      type: type.GET_POIS,
      payload: [
        { id: 1, type: 'tower' },
        { id: 2, type: 'bait' },
      ],
    });
  load();
  store.dispatch(setDisabledTagFilters('bait'));
  const shown = filteredTags$(store.getState());
  expect(shown).toEqual([{ id: 1, type: 'tower' }]);
  load();
  expect(filteredTags$(store.getState())).toBe(shown);
});
