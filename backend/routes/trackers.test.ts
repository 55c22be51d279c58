/*
 * Runs the app's own actions for trackers, sensors, dog releases and sharing against the demo
 * backend. Each test builds a new model with two phones on it, so that what one user does can be
 * checked on the other's phone. An action goes through run, and look then gives the device as that
 * phone gets it, or undefined if the user doesn't see it. The clock is faked, so time passes only
 * where a test advances it.
 */
import { updateDeviceTrails } from '../../src/devices/actions';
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
import {
  endPositionSharing,
  sharePosition,
  startPositionSharing,
} from '../../src/tracking/sharing';
import { commands } from '../live/commands';
import { createModel } from '../model';
import { phoneOf } from '../phoneKit';

jest.mock('../../src/components/toast');

const [demo, karin] = [1001, 1002];
/**
 * Bella and the truck belong to the demo user. Tyra and Zorro are shared with him, Tyra with the
 * right to change things and Zorro without.
 */
const [BELLA, TRUCK, TYRA, ZORRO] = [101, 104, 301, 302];

const start = () => {
  // Set before the model is created, so that its dates and timers already follow the fake clock.
  // Eight o'clock UTC in January is nine in Stockholm, which the release times below show.
  jest.useFakeTimers({ now: Date.UTC(2027, 0, 1, 8) });
  const model = createModel({ scenario: 'demo' });
  model.live.run();
  return { model, mine: phoneOf(model, demo), karins: phoneOf(model, karin) };
};

const intervals = commands.filter(
  ({ command_type, model_name }) =>
    command_type === 'update_interval' && model_name === 'Korvalun Vinto',
);

/**
 * A value without a matching command, such as 61, leaves command_id undefined; the test of refused
 * commands uses this.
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
  // Waking takes both steps: the tracker leaves the set of sleepers, and time moves on so that the
  // backend's timers can deliver what waits.
  const wake = () => {
    model.live.asleep.clear();
    jest.advanceTimersByTime(2500);
  };
  expect(await mine.run(commandDevice(everySeconds(60)))).toBe(true);
  expect(await interval()).toBe(60);
  // The first command doesn't exist; the second is for a dog that isn't his.
  expect(await mine.run(commandDevice(everySeconds(61)))).toBe(false);
  expect(await mine.run(commandDevice(everySeconds(30, ZORRO)))).toBe(false);

  model.live.asleep.add(BELLA);
  expect((await mine.look(BELLA))?.status).toBe('offline');
  // The answer 202 means that the command was taken but waits: the interval remains 60 until the
  // tracker wakes, then becomes 30.
  expect(await mine.run(performDeviceCommand(everySeconds(30)))).toEqual({ status: 202 });
  expect(await interval()).toBe(60);
  wake();
  expect(await interval()).toBe(30);

  model.live.asleep.add(BELLA);
  // Unlike performDeviceCommand above, commandDevice doesn't leave the command waiting for a
  // sleeping tracker. It reports false, and after waking the interval is still 30 instead of 300.
  expect(await mine.run(commandDevice(everySeconds(300)))).toBe(false);
  expect(await interval()).toBe(30);
  wake();
  expect(await interval()).toBe(30);
});

it('what is set at a tracker comes back with the next fetch', async () => {
  const { mine } = start();
  // Zero is a real setting here and must come back as 0, not as a missing value.
  await mine.run(updateLowBatteryAlarm({ id: BELLA, myDevice: true, value: 0 }));
  await mine.run(updateDeviceTrails('device', BELLA, { trail_color: '#285ae6' }));
  expect((await mine.look(BELLA))?.data).toMatchObject({
    low_battery_alarm: 0,
    trail_color: '#285ae6',
  });

  await mine.run(updateTempAlarm('cool_alarm', { id: TRUCK, myDevice: true, value: 20 }));
  const bind = (address?: string) => mine.run(updateSensorMacAddress(TRUCK, 't2', address));
  // A malformed address comes back as a result with an error text; twelve hex digits without
  // separators are accepted.
  expect(await bind('no address')).toMatchObject({ result: false, error: expect.any(String) });
  expect(await bind('0123456789AB')).toEqual({ result: true });
  const truck = await mine.look(TRUCK);
  expect(truck?.data?.cool_alarm).toBe(20);
  expect(truck?.position?.attributes).toMatchObject({ t1: 4.2, t2: -18.4 });
  expect(await mine.run(getSensorsInfo(TRUCK))).toBe(true);

  const [box] = readSensors(truck?.data);
  // The whole sensor goes back with one field changed, under the id found in the device's data.
  await mine.run(updateDeviceSensors(Number(truck?.data?.id), [{ ...box, temperature: 7 }]));
  // An array is also matched by length, so this proves that there is still exactly one sensor.
  expect(readSensors((await mine.look(TRUCK))?.data)).toMatchObject([{ temperature: 7 }]);
});

it('a dog is released once and called back', async () => {
  const { mine, karins } = start();
  await mine.run(startDogRelease(BELLA));
  // Starting again counts as success but adds nothing: the dog stands once in the list, and the
  // history below has a single entry.
  expect(await mine.run(startDogRelease(BELLA))).toBe(true);
  expect(await karins.run(startDogRelease(BELLA))).toBe(false);
  expect(mine.state().devicesReducer.dogsOnRelease).toEqual([BELLA]);
  // One minute, hence the end at 09:01:00 after a start at 09:00:00.
  jest.advanceTimersByTime(60_000);
  await mine.run(endDogRelease(BELLA));
  expect(mine.state().devicesReducer.dogsOnRelease).toEqual([]);
  expect(await mine.run(getDogReleases(BELLA, '2027-01-01'))).toEqual([
    { id: expect.any(Number), started_at: '2027-01-01 09:00:00', ended_at: '2027-01-01 09:01:00' },
  ]);
});

it('others see what is shared with them, and change what they may', async () => {
  const { mine, karins } = start();
  expect(await mine.look(TYRA)).toMatchObject({ sharingAdmin: true, myDevice: false });
  expect(await mine.look(ZORRO)).toMatchObject({ sharingAdmin: false, data: { gender: 'M' } });

  expect(await karins.look(TRUCK)).toBeUndefined();
  // Sharing with a named user makes her a sharing admin, whereas sharePosition further down lets
  // her see the truck without that right.
  await mine.run(startPositionSharing({ device_id: TRUCK, user_id: karin }));
  expect(await karins.look(TRUCK)).toMatchObject({ sharingAdmin: true });
  await mine.run(endPositionSharing({ device_id: TRUCK, user_id: karin }));
  expect(await karins.look(TRUCK)).toBeUndefined();

  expect(await mine.run(sharePosition({ id: TRUCK }, true))).toBe(true);
  expect(await karins.look(TRUCK)).toMatchObject({ sharingAdmin: false });
  // Seeing the truck doesn't allow her to end the sharing.
  expect(await karins.run(sharePosition({ id: TRUCK }, false))).toBe(false);
  // With a user_id in place of a device id, the user's own position is meant, and the result lands
  // in his profile in the store.
  expect(await mine.run(sharePosition({ user_id: demo }, false))).toBe(true);
  expect(mine.state().userReducer.data.sharingPosition).toBe(false);
});
