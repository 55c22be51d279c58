/*
 * Checks how the background location switch reacts to the user's answers, using a real store with
 * the dialog, the permissions and the location service mocked. The first table turns the switch on
 * or off and compares the stored flag, the number of dialogs and the visits to the settings. The
 * second follows a user who leaves for the settings and comes back.
 */
import { AppState } from 'react-native';
import { newStore } from '../app/testKit';
import { ask } from '../components/ConfirmationModalNew';
import { backgroundLocation } from '../platform/backgroundLocation';
import { permissions } from '../platform/permissions';
import type { PermissionAnswer } from '../platform/permissions.types';
import { allowAlways, switchAlways } from './allowAlways';

jest.mock('../components/ConfirmationModalNew');
jest.mock('../platform/backgroundLocation');
jest.mock('../platform/permissions', () => ({
  permissions: { check: jest.fn(), request: jest.fn(), openSettings: jest.fn() },
}));
const dialog = jest.mocked(ask);
const phone = jest.mocked(permissions);

beforeEach(() => {
  // Also drops queued dialog answers, so one that a case left unused can't reach the next. The
  // reset takes away `setMode`'s result as well, so it is given again here.
  jest.resetAllMocks();
  jest.mocked(backgroundLocation).setMode.mockResolvedValue(undefined);
});

/**
 * `says` lists the dialog answers in order, and its length is also the number of dialogs expected.
 * `gets` is what the permission request answers, and `visits` stands both for opening the settings
 * and for the result of `switchAlways`.
 */
type Case = {
  wish: boolean;
  had: PermissionAnswer;
  says?: boolean[];
  gets?: PermissionAnswer;
  isOn: boolean;
  visits?: boolean;
};

it.each<[string, Case]>([
  ['on where it may', { wish: true, had: 'granted', isOn: true }],
  ['on and allows it', { wish: true, had: 'denied', says: [true], gets: 'granted', isOn: true }],
  ['on and thinks better of it', { wish: true, had: 'denied', says: [false], isOn: false }],
  [
    'on, which only the settings can do',
    { wish: true, had: 'blocked', says: [true, true], gets: 'blocked', isOn: true, visits: true },
  ],
  [
    'on and won’t go to the settings',
    { wish: true, had: 'blocked', says: [true, false], gets: 'blocked', isOn: false },
  ],
  ['off where it may not anyway', { wish: false, had: 'denied', isOn: false }],
  ['off', { wish: false, had: 'granted', says: [true], isOn: false, visits: true }],
  ['off and leaves it on', { wish: false, had: 'granted', says: [false], isOn: true }],
])('the user turns it %s', async (_what, { wish, had, says = [], gets, isOn, visits = false }) => {
  phone.check.mockResolvedValue(had);
  if (gets) phone.request.mockResolvedValue(gets);
  for (const answer of says) dialog.mockResolvedValueOnce(answer);
  const store = newStore();
  // Starts from the opposite of the wish, so a change can be told from none: a user who wants it
  // on but declines begins with false and must end with false.
  store.dispatch({ type: 'SET_BACKGROUND_GEO_LOCATION_ACTIVE', payload: !wish });

  expect(await store.dispatch(switchAlways(wish))).toBe(visits);
  expect(store.getState().userReducer.backgroundGeoLocationActive).toBe(isOn);
  expect(dialog).toHaveBeenCalledTimes(says.length);
  expect(phone.openSettings).toHaveBeenCalledTimes(Number(visits));
});

it.each<[string, PermissionAnswer, boolean]>([
  ['allows it', 'granted', true],
  ['does not', 'denied', false],
])('the user comes back from the settings, where he %s', async (_what, decides, isOn) => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  // Resolves when the code starts to listen for app state changes, which marks the moment it is
  // waiting for the user's return.
  const isAway = new Promise<void>(resolve => {
    listen.mockImplementation(() => {
      resolve();
      return { remove: jest.fn() };
    });
  });
  phone.check.mockResolvedValue('blocked');
  phone.request.mockResolvedValue('blocked');
  dialog.mockResolvedValue(true);
  const store = newStore();
  // Not awaited yet, because it can't finish until the listener is called below.
  const asking = store.dispatch(allowAlways());
  await isAway;
  // The order matters: the permission has to change before the listener hears 'active', since the
  // outcome depends on what the check then answers.
  phone.check.mockResolvedValue(decides);
  listen.mock.calls[0][1]('active');
  await asking;
  expect(store.getState().userReducer.backgroundGeoLocationActive).toBe(isOn);
});
