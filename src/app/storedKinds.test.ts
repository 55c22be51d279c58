/*
 * Restores slices from data as an earlier build or a damaged store may have left it, and checks
 * that the app can work with the result.
 */
import { combinedQuery } from '../devices/combinedQuery';
import { tileOverlay$ } from '../map/nationalMaps/overlay';
import { restoreSlice } from '../store/restoreSlice';
import { storedKinds } from './storedKinds';
import { signedIn } from './testKit';

/**
 * A duration that is present but null, under the key 5.
 */
const damagedTrails = { trailResetDurations: { 5: null } };

it('a tracker that an earlier build has begun to pay for is still paid by card', () => {
  const stored = { orders: [{ userId: 1, road: 'card' }] };
  const { subscriptionReducer } = signedIn().getState();
  // The stored order says `road`, while the restored one has to say `paidBy`.
  const restored = restoreSlice(subscriptionReducer, stored, storedKinds.subscriptionReducer);
  expect(restored.orders).toMatchObject([{ userId: 1, paidBy: 'card' }]);
});

it.each([
  ['a kind of map that is no more', 'mapReducer', { mapType: 'gone' }, tileOverlay$],
  ['damaged trail settings', 'devicesReducer', damagedTrails, combinedQuery],
  ['damaged trail settings of people', 'hunterInfoReducer', damagedTrails, combinedQuery],
] as const)('the map works after a start with %s', (_what, slice, stored, draw) => {
  const state = signedIn().getState();
  const restored = restoreSlice<object>(state[slice], stored, storedKinds[slice]);
  // The rest of the state stays as after signing in, so a throw can be put down to the restored
  // slice.
  expect(() => draw({ ...state, [slice]: restored })).not.toThrow();
});
