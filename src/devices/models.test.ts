/*
 * Checks which models count as vehicles and which figure a battery gauge gets for each kind of
 * device.
 */
import { batteryValue, DOVRA, isVehicle, KALLO, VINTO } from './models';

// The match is exact: a longer name or another case makes it a dog's tracker.
it.each([
  [KALLO, true],
  ['Korvalun Kallo 4G', false],
  ['korvalun kallo', false],
  [undefined, false],
])('model %s is a vehicle: %s', (model, expected) => {
  expect(isVehicle({ model })).toBe(expected);
});

// Each row gives the device, the reported level and the expected figure, so 0.5 from a phone
// becomes 50.
it.each([
  ['volts of a vehicle', { model: KALLO }, 12.46, 12.46],
  ['percent of a dog', { model: VINTO }, 80, 80],
  ['volts of a small cell as percent', { model: DOVRA }, 3.75, 50],
  ['a full cell', { model: DOVRA }, 4.25, 100],
  ['a fraction of a phone as percent', { hunter: true }, 0.5, 50],
  ['nothing before the first report', {}, undefined, undefined],
])('gives a gauge %s', (_, device, batteryLevel, expected) => {
  expect(batteryValue({ ...device, position: { attributes: { batteryLevel } } })).toBe(expected);
});
