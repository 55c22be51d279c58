/*
 * Tests refreshMap against a signed-in store with faked answers from the backend and a mocked
 * location service. The first test runs twice, with the service enabled and ended, and checks
 * which requests go out. The second checks that repeated presses don't pile up requests that are
 * still unanswered.
 */
import { waitFor } from '@testing-library/react';
import { answering, signedIn } from '../../app/testKit';
import { setDevices } from '../../devices/setters';
import { backgroundLocation } from '../../platform/backgroundLocation';
import { deviceInfo } from '../../platform/deviceInfo';
import { refreshMap } from './actions';

jest.mock('../../platform/backgroundLocation');

const service = jest.mocked(backgroundLocation);

/**
 * One of each kind that matters: a tracker that is online, one that is offline and must not be
 * asked, and another hunter, whose phone is reached by user_id and not by id.
 */
const devices = [
  { id: 1, name: 'Bella', myDevice: true, hunter: false, status: 'online' },
  { id: 2, name: 'Rex', myDevice: true, hunter: false, status: 'offline' },
  { id: 3, name: 'Karin', myDevice: false, hunter: true, user_id: 30 },
];

// The last column is how often the service must be started: 0 when it is enabled, 1 when it has
// ended.
it.each([
  ['wakes the tracking', true, 0],
  ['starts the tracking that has ended', false, 1],
])('asks whoever is out where he is, and %s', async (_what, isEnabled, starts) => {
  service.isEnabled.mockResolvedValue(isEnabled);
  service.setUp.mockResolvedValue(false);
  service.start.mockResolvedValue();
  // In the case where the service is enabled, this rejection shows that a failed wake doesn't make
  // the refresh fail.
  service.wake.mockRejectedValue(new Error('busy'));
  // Some phones don't tell their free disk space.
  jest.spyOn(deviceInfo.figures, 'freeDisk').mockRejectedValue(new Error('no such figure'));
  const store = signedIn();
  store.dispatch(setDevices(devices));
  const { asked } = answering({});

  await store.dispatch(refreshMap('active'));
  const calls = [
    'GET devices/devices-trails',
    'PUT devices/location/1',
    'GET notifier/trigger-notifications',
  ];
  // refreshMap resolves without waiting for these requests, so the check has to be repeated until
  // they have gone out.
  await waitFor(() => expect(asked()).toEqual(expect.arrayContaining(calls)));
  expect(asked()).not.toContain('PUT devices/location/2');
  expect(store.getState().settingsReducer.shouldAblyReconnect).toBe(true);
  expect(service.start).toHaveBeenCalledTimes(starts);
});

it('floods no weak signal, however often it is pressed', async () => {
  service.isEnabled.mockResolvedValue(true);
  service.wake.mockResolvedValue();
  const store = signedIn();
  store.dispatch(setDevices(devices));
  // An answer that never comes keeps the request open through all five presses, as on a weak
  // signal.
  const never = () => new Promise(() => undefined);
  const { asked } = answering({
    'PUT devices/location/1': never,
    'GET notifier/trigger-notifications': never,
  });
  for (let press = 0; press < 5; press += 1) await store.dispatch(refreshMap('active'));
  // Five presses leave two calls: one for Bella's tracker and one for Karin's phone.
  expect(asked().filter(call => /location|notifier/.test(call))).toHaveLength(2);
});
