/*
 * Runs the two steps against a mocked phone and a faked server. Each case sets what the phone
 * answers, then checks what reaches the store, the server or the user. The tracking service counts
 * as running unless a test says otherwise.
 */
import { SET_BACKGROUND_GEO_LOCATION_ACTIVE } from '../../account/records';
import { answering, newStore } from '../../app/testKit';
import { showAlert } from '../../platform/alert';
import { backgroundLocation } from '../../platform/backgroundLocation';
import { permissions } from '../../platform/permissions';
import type { PermissionAnswer, PermissionKind } from '../../platform/permissions.types';
import { PermissionsModalManager } from '../managers';
import { getOneTimeLocationV2, requestLocationPermissionV2 } from './ownFix';

jest.mock('../../platform/alert');
jest.mock('../../platform/backgroundLocation');
jest.mock('../../platform/permissions', () => ({
  permissions: { check: jest.fn(), request: jest.fn() },
}));

const service = jest.mocked(backgroundLocation);

beforeEach(() => {
  // Clearing forgets the calls but keeps the answers, so the alerts are counted from 0 in each
  // case.
  jest.clearAllMocks();
  service.isEnabled.mockResolvedValue(true);
});

/**
 * Has the phone answer with these coordinates and returns the position in the store and the bodies
 * of the uploads.
 */
const locate = async (coords: object) => {
  service.currentFix.mockResolvedValue({ coords, timestamp: 1 } as never);
  const store = newStore();
  const { requests } = answering({ 'POST users/save-position2': 'OK' });
  await store.dispatch(getOneTimeLocationV2());
  // The upload may still be under way.
  await new Promise(resolve => setTimeout(resolve));
  return {
    shown: store.getState().mapReducer.currentPosition,
    uploads: requests.map(({ body }) => body),
  };
};

// The numbers are the expected uploads and alerts. An accuracy of 150 is still uploaded and 151 is
// only shown; a latitude of 0 counts as no fix, whatever the longitude.
it.each([
  ['a good fix', { latitude: 59.3, longitude: 18.1, accuracy: 150 }, true, 1, 0],
  ['a rough fix', { latitude: 59.3, longitude: 18.1, accuracy: 151 }, true, 0, 0],
  ['no fix', { latitude: 0, longitude: 18.1, accuracy: 5 }, false, 0, 1],
])(
  'shows and uploads %s as far as it is worth it',
  async (_what, coords, isShown, sent, alerts) => {
    const { shown, uploads } = await locate(coords);
    expect([shown !== null, uploads.length]).toEqual([isShown, sent]);
    expect(showAlert).toHaveBeenCalledTimes(alerts);
  },
);

it('uploads the time as text, and no battery level before one is known', async () => {
  const coords = { latitude: 59.3, longitude: 18.1, accuracy: 5 };
  const { uploads } = await locate(coords);
  // The fix carries the timestamp 1, which an ISO text must replace.
  const timestamp = expect.stringMatching(/^\d{4}-\d\d-\d\dT.*Z$/);
  expect(uploads).toEqual([{ location: [{ coords, timestamp }] }]);
});

it('starts the tracking that a sign-in by finger has left off', async () => {
  // Only the first question is answered with no; the one after the start gets the yes from
  // `beforeEach`.
  service.isEnabled.mockResolvedValueOnce(false);
  service.setUp.mockResolvedValue(false);
  service.start.mockResolvedValue();
  const { shown } = await locate({ latitude: 59.3, longitude: 18.1, accuracy: 5 });
  expect(service.start).toHaveBeenCalled();
  expect(shown).toMatchObject({ latitude: 59.3 });
});

type Answers = Partial<Record<PermissionKind, PermissionAnswer>>;

// `always` is the wish to be tracked in the background. In the second case it is on and the result
// still true: a permission granted on request is accepted without a look at the one for the
// background.
it.each<[string, Answers, Answers, boolean, boolean]>([
  ['allowed', { location: 'granted' }, {}, false, true],
  ['allowed when asked', { location: 'denied' }, { location: 'granted' }, true, true],
  ['refused', { location: 'denied' }, { location: 'denied' }, false, false],
  ['only while open', { location: 'granted', backgroundLocation: 'denied' }, {}, true, false],
])('opens the permission dialog when needed: %s', async (_what, checks, asks, always, expected) => {
  // A kind that a case leaves out is denied.
  jest.mocked(permissions.check).mockImplementation(async kind => checks[kind] ?? 'denied');
  jest.mocked(permissions.request).mockImplementation(async kind => asks[kind] ?? 'denied');
  PermissionsModalManager.ref = { open: jest.fn(), close: jest.fn() };
  const store = newStore();
  store.dispatch({ type: SET_BACKGROUND_GEO_LOCATION_ACTIVE, payload: always });
  expect(await store.dispatch(requestLocationPermissionV2())).toBe(expected);
  expect(PermissionsModalManager.ref.open).toHaveBeenCalledTimes(expected ? 0 : 1);
});
