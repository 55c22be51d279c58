import { combinedQuery } from '../devices/combinedQuery';
import { tileOverlay$ } from '../map/nationalMaps/overlay';
import { restoreSlice } from '../store/restoreSlice';
import { storedKinds } from './storedKinds';
import { signedIn } from './testKit';

const damagedTrails = { trailResetDurations: { 5: null } };

it.each([
  ['a kind of map that is no more', 'mapReducer', { mapType: 'gone' }, tileOverlay$],
  ['damaged trail settings', 'devicesReducer', damagedTrails, combinedQuery],
  ['damaged trail settings of people', 'hunterInfoReducer', damagedTrails, combinedQuery],
] as const)('the map works after a start with %s', (_what, slice, stored, draw) => {
  const state = signedIn().getState();
  const restored = restoreSlice<object>(state[slice], stored, storedKinds[slice]);
  expect(() => draw({ ...state, [slice]: restored })).not.toThrow();
});
