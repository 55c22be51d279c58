/*
 * Checks which maps a user is offered and what follows in the store and on the server when one is
 * chosen. The first test calls the selection directly with a home country and the maps covering
 * the place. The second drives one signed-in store through three choices in a row, so each
 * expectation depends on the map chosen before it.
 */
import { apiClient } from '../../api/client';
import { signedIn } from '../../app/testKit';
import type { MapType } from '../records';
import { setMapRegion } from '../setters';
import { chooseMapType, offeredTypes } from './mapTypes';

// The last column holds just the national maps, since the test adds the general ones around them.
// The lower-case 'se' shows that the case of the home country doesn't matter.
it.each<[string, string | undefined, MapType[], MapType[]]>([
  ['a Swede', 'se', [], ['ORTHOPHOTO_SE', 'TOPOGRAPHIC_SE']],
  ['a Dane in Sweden', 'DK', ['TOPOGRAPHIC_SE', 'ORTHOPHOTO_SE'], ['TOPOGRAPHIC_SE']],
  ['a Finn in Norway', 'FI', ['TOPOGRAPHIC_NO'], ['TOPOGRAPHIC_NO', 'TOPOGRAPHIC_FI']],
  ['somebody anywhere', undefined, [], []],
])('offers %s the national maps', (_, home, covering, national) => {
  const offered = offeredTypes(home, covering);
  expect(offered).toEqual(['satellite', ...national, 'standard', 'terrain', 'hybrid']);
});

it('has property lines come and go with the Swedish topographic map, and reports it', async () => {
  const post = jest.spyOn(apiClient, 'post').mockResolvedValue({ data: '' });
  const store = signedIn();
  const region = { latitude: 61, longitude: 15, latitudeDelta: 0.1, longitudeDelta: 0.1 };
  store.dispatch(setMapRegion(region));
  const choose = async (type: MapType) => {
    post.mockClear();
    store.dispatch(chooseMapType(type));
    // The reports go out one after the other.
    await new Promise(resolve => setTimeout(resolve));
    // One choice can post other things too, so the calls are narrowed to this address before their
    // bodies are compared.
    const reports = post.mock.calls.filter(([url]) => url.endsWith('users/log-map'));
    const { mapType, mapFilters } = store.getState().mapReducer;
    return [mapType, mapFilters.includes('properties'), ...reports.map(([, body]) => body)];
  };
  expect(await choose('TOPOGRAPHIC_SE')).toEqual(['TOPOGRAPHIC_SE', true, { status: 1 }]);
  expect(await choose('satellite')).toEqual(['satellite', false, { status: 0 }]);
  // Neither the old nor the new map is the Swedish topographic one, so no body follows the two
  // state values.
  expect(await choose('standard')).toEqual(['standard', false]);
});
