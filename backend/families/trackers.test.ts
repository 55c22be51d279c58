/*
 * Runs the app's real actions and reducers against the backend's route handlers, without a
 * network. Each phone has its own store, while both share one model, so a change made on one can
 * be seen on the other after a fetch. The phones also share `apiClient`, whose adapter is set anew
 * before each step. Time is faked, so waking trackers and release times depend on how far a test
 * advances the clock.
 */
import { configureStore } from '@reduxjs/toolkit';
import { storeUser } from '../../src/account/setters';
import { apiClient } from '../../src/api/client';
import { rootReducer } from '../../src/app/rootReducer';
import { getDevicesCombined, updateDeviceTrails } from '../../src/devices/actions';
import { updateLowBatteryAlarm, updateTempAlarm } from '../../src/devices/alarms';
import {
  commandDevice,
  type DeviceCommand,
  performDeviceCommand,
} from '../../src/devices/commands';
import { endDogRelease, getDogReleases, startDogRelease } from '../../src/devices/releases';
import {
  getSensorsInfo,
  readSensors,
  updateDeviceSensors,
  updateSensorMacAddress,
} from '../../src/devices/sensors';
import type { Step } from '../../src/store/types';
import {
  endPositionSharing,
  sharePosition,
  startPositionSharing,
} from '../../src/tracking/sharing';
import { commands } from '../hunt/commands';
import { createModel, type Model } from '../model';
import { arrangeRoutes, findRoute, type SignedInCall } from '../router';
import * as families from '.';

jest.mock('../../src/components/toast');

const routes = arrangeRoutes(Object.values(families).flat());
const [demo, karin] = [1001, 1002];
const [BELLA, TRUCK, TYRA, ZORRO] = [101, 104, 301, 302];

/** A phone with the app's own actions, whose calls go straight to the backend's. */
const phoneOf = (model: Model, userId: number) => {
  const user = model.accounts.find(({ id }) => id === userId);
  const store = configureStore({ reducer: rootReducer });
  store.dispatch(storeUser({ id: userId }));
  const adapter: typeof apiClient.defaults.adapter = async config => {
    // The base only makes a relative URL parseable. Routes are written without a leading slash, so
    // "/team/601/users" must become "team/601/users".
    const { pathname, searchParams: query } = new URL(String(config.url), 'http://local');
    const path = pathname.slice(1);
    const found = findRoute(routes, String(config.method).toUpperCase(), path);
    if (!found) throw new Error(`Nothing answers ${path}`);
    const body = JSON.parse(config.data ?? '{}');
    const call = { model, user, path, query, body, params: found.params } as SignedInCall;
    const { status = 200, body: data } = await found.route.handler(call);
    const text = typeof data === 'string' ? data : JSON.stringify(data);
    // The reply goes through text and the request's last response transform, so the app never
    // holds the model's own objects, and a later change in the model can't leak into a store
    // without a fetch.
    const read = [config.transformResponse].flat().at(-1) as (text: string) => unknown;
    return { config, data: read.call(config, text), status, statusText: '', headers: {} };
  };
  const run = <Result>(step: Step<Result>): Result => {
    // Both phones use the same client, so without this a step would run as whichever user came
    // last. Await one phone's step before running the other's.
    apiClient.defaults.adapter = adapter;
    return store.dispatch(step);
  };
  return {
    run,
    state: store.getState,
    // Fetches first, so the result shows the backend's state and not an older one in the store. It
    // is undefined if the user doesn't get the device at all.
    look: async (id: number) => {
      await run(getDevicesCombined());
      return store.getState().devicesReducer.devices.find(device => device.id === id);
    },
  };
};

const start = () => {
  // The clock is faked before the model exists, so that nothing in it starts on real time.
  jest.useFakeTimers({ now: Date.UTC(2027, 0, 1, 8) });
  const model = createModel({ scenario: 'demo' });
  model.hunt.run();
  return { model, mine: phoneOf(model, demo), karins: phoneOf(model, karin) };
};

const intervals = commands.filter(
  ({ command_type, model_name }) =>
    command_type === 'update_interval' && model_name === 'Korvalun Vinto',
);

/**
 * A value without a matching command, such as 61, leaves `command_id` undefined.
 */
const everySeconds = (value: number, id = BELLA): DeviceCommand => ({
  id,
  setting: 'update_interval',
  value,
  command_id: intervals.find(command => Number(command.value) === value)?.id,
});

it('a tracker takes a command at once, or when it wakes if nobody withdraws it', async () => {
  const { model, mine } = start();
  const interval = async () => (await mine.look(BELLA))?.data?.update_interval;
  const wake = () => {
    model.hunt.asleep.clear();
    jest.advanceTimersByTime(2500);
  };
  expect(await mine.run(commandDevice(everySeconds(60)))).toBe(true);
  expect(await interval()).toBe(60);
  // No such command, and no right to send any.
  expect(await mine.run(commandDevice(everySeconds(61)))).toBe(false);
  expect(await mine.run(commandDevice(everySeconds(30, ZORRO)))).toBe(false);

  model.hunt.asleep.add(BELLA);
  expect((await mine.look(BELLA))?.status).toBe('offline');
  // Status 202 means accepted but not yet done: the interval stays 60 until the tracker wakes,
  // then becomes 30.
  expect(await mine.run(performDeviceCommand(everySeconds(30)))).toEqual({ status: 202 });
  expect(await interval()).toBe(60);
  wake();
  expect(await interval()).toBe(30);

  model.hunt.asleep.add(BELLA);
  // Unlike `performDeviceCommand` above, `commandDevice` reports failure for a sleeping tracker
  // and leaves nothing waiting: after waking, the interval is still 30, not 300.
  expect(await mine.run(commandDevice(everySeconds(300)))).toBe(false);
  expect(await interval()).toBe(30);
  wake();
  expect(await interval()).toBe(30);
});

it('what is set at a tracker comes back with the next fetch', async () => {
  const { mine } = start();
  // Zero is a real setting here and must not come back as missing.
  await mine.run(updateLowBatteryAlarm({ id: BELLA, myDevice: true, value: 0 }));
  await mine.run(updateDeviceTrails('device', BELLA, { trail_color: '#285ae6' }));
  expect((await mine.look(BELLA))?.data).toMatchObject({
    low_battery_alarm: 0,
    trail_color: '#285ae6',
  });

  await mine.run(updateTempAlarm('cool_alarm', { id: TRUCK, myDevice: true, value: 20 }));
  const bind = (address?: string) => mine.run(updateSensorMacAddress(TRUCK, 't2', address));
  expect(await bind('no address')).toMatchObject({ result: false, error: expect.any(String) });
  expect(await bind('0123456789AB')).toEqual({ result: true });
  const truck = await mine.look(TRUCK);
  expect(truck?.data?.cool_alarm).toBe(20);
  expect(truck?.position?.attributes).toMatchObject({ t1: 4.2, t2: -18.4 });
  expect(await mine.run(getSensorsInfo(TRUCK))).toBe(true);

  const [box] = readSensors(truck?.data);
  // This takes the id inside the truck's data, where the calls above take `TRUCK`. The list that
  // is sent holds one sensor, and the match below also demands exactly one.
  await mine.run(updateDeviceSensors(Number(truck?.data?.id), [{ ...box, temperature: 7 }]));
  expect(readSensors((await mine.look(TRUCK))?.data)).toMatchObject([{ temperature: 7 }]);
});

it('a dog is released once and called back', async () => {
  const { mine, karins } = start();
  await mine.run(startDogRelease(BELLA));
  // Starting again succeeds for the same user but adds no second entry, while another user is
  // turned down.
  expect(await mine.run(startDogRelease(BELLA))).toBe(true);
  expect(await karins.run(startDogRelease(BELLA))).toBe(false);
  expect(mine.state().devicesReducer.dogsOnRelease).toEqual([BELLA]);
  jest.advanceTimersByTime(60_000);
  await mine.run(endDogRelease(BELLA));
  expect(mine.state().devicesReducer.dogsOnRelease).toEqual([]);
  // One release is listed despite two starts. The times are an hour ahead of the faked 08:00 UTC,
  // and the end is 60 seconds after the start.
  expect(await mine.run(getDogReleases(BELLA, '2027-01-01'))).toEqual([
    { id: expect.any(Number), started_at: '2027-01-01 09:00:00', ended_at: '2027-01-01 09:01:00' },
  ]);
});

it('others see what is shared with them, and change what they may', async () => {
  const { mine, karins } = start();
  expect(await mine.look(TYRA)).toMatchObject({ sharingAdmin: true, myDevice: false });
  expect(await mine.look(ZORRO)).toMatchObject({ sharingAdmin: false, data: { gender: 'M' } });

  expect(await karins.look(TRUCK)).toBeUndefined();
  // Sharing with a named user gives that user admin rights; `sharePosition` below names nobody,
  // and the other user may then look but not switch it off.
  await mine.run(startPositionSharing({ device_id: TRUCK, user_id: karin }));
  expect(await karins.look(TRUCK)).toMatchObject({ sharingAdmin: true });
  await mine.run(endPositionSharing({ device_id: TRUCK, user_id: karin }));
  expect(await karins.look(TRUCK)).toBeUndefined();

  expect(await mine.run(sharePosition({ id: TRUCK }, true))).toBe(true);
  expect(await karins.look(TRUCK)).toMatchObject({ sharingAdmin: false });
  expect(await karins.run(sharePosition({ id: TRUCK }, false))).toBe(false);
  // With `user_id` in place of `id`, the same action concerns the user's own position, kept in the
  // user's data and not among the devices.
  expect(await mine.run(sharePosition({ user_id: demo }, false))).toBe(true);
  expect(mine.state().userReducer.data.sharingPosition).toBe(false);
});
