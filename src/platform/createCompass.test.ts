import { createCompass } from './createCompass';

const withSensor = () => {
  const sensor = { starts: 0, isOn: false, turnTo: (_heading: number) => {} };
  const compass = createCompass(tell => {
    Object.assign(sensor, { starts: sensor.starts + 1, isOn: true, turnTo: tell });
    return () => {
      sensor.isOn = false;
    };
  });
  return { compass, sensor };
};

it('lets all listeners share the one sensor, and spares them a trembling hand', () => {
  const { compass, sensor } = withSensor();
  const [map, dial] = [jest.fn(), jest.fn()];
  const leaveMap = compass.watch(map);
  for (const heading of [358, 359, 0, 1, 5]) sensor.turnTo(heading);
  expect(map.mock.calls).toEqual([[358], [1], [5]]);

  const leaveDial = compass.watch(dial);
  expect(dial).toHaveBeenCalledWith(5);
  leaveMap();
  sensor.turnTo(90);
  expect(dial).toHaveBeenLastCalledWith(90);
  expect(map).toHaveBeenCalledTimes(3);
  leaveDial();
  expect(sensor).toMatchObject({ starts: 1, isOn: false });
});

it('is there once it says something', async () => {
  jest.useFakeTimers();
  const { compass, sensor } = withSensor();
  const silent = compass.isPresent();
  await jest.runAllTimersAsync();
  expect(await silent).toBe(false);

  const heard = compass.isPresent();
  sensor.turnTo(90);
  expect(await heard).toBe(true);
  expect(sensor.isOn).toBe(false);
  jest.useRealTimers();
});
