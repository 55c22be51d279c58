/*
 * Sends dogs and the user through the index and then the grouping, and checks who stands alone,
 * who is gathered and who is spread. The helpers keep all heads on latitude 61, so only longitude,
 * region and permission to spread vary. The window is mocked because the zoom is worked out from
 * its width.
 */
import { Dimensions } from 'react-native';
import type { LocatedDevice } from '../../devices/records';
import { groupMarkers, indexOf, placeOn } from './clusters';

// With this width a longitudeDelta of 1 gives zoom log2(360 / 256 * 390), about 9.1.
jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 390, height: 844, scale: 2, fontScale: 1 });

const place = { latitude: 61, longitude: 15 };
const region = (longitudeDelta: number) => ({
  ...place,
  longitudeDelta,
  latitudeDelta: longitudeDelta,
});
const dog = (id: number, east = 0) =>
  ({
    id,
    name: `Dog ${id}`,
    position: { id, latitude: 61, longitude: 15 + east },
  }) as LocatedDevice;

const group = (
  dogs: LocatedDevice[],
  delta: number,
  maySpread = false,
  me: typeof place | null = null,
) => groupMarkers(indexOf(dogs, me), me, region(delta), maySpread);

it('gathers neighbours when the map is far out, and parts them close up', () => {
  const dogs = [dog(1), dog(2, 0.001), dog(3, 0.3)];
  const farOut = group(dogs, 1);
  expect(farOut.devices).toEqual([dogs[2]]);
  expect(farOut.clusters).toHaveLength(1);
  expect(farOut.clusters[0].members.map(({ properties }) => properties.device)).toEqual([
    dogs[0],
    dogs[1],
  ]);
  // The third dog, 0.3 degrees east, lies outside the box searched round this region, so it is in
  // neither list.
  const closeUp = group(dogs, 0.004);
  expect(closeUp.clusters).toEqual([]);
  // The same objects as before, so that their markers are not redrawn.
  expect(closeUp.devices).toEqual([dogs[0], dogs[1]]);
  expect(closeUp.devices[0]).toBe(dogs[0]);
});

it('gathers the user with his dog', () => {
  const together = group([dog(1)], 1, false, place);
  expect(together.me).toBeNull();
  expect(together.clusters[0].members.map(({ properties }) => properties)).toEqual([
    { device: dog(1) },
    { myMarker: true },
  ]);
  expect(group([dog(1, 0.3)], 1, false, place).me).toBe(place);
});

it('spreads dogs on one spot round it, close up and after a large group was opened', () => {
  const dogs = [1, 2, 3, 4, 5].map(id => dog(id));
  expect(group(dogs, 0.001).clusters).toHaveLength(1);
  // A delta of 0.01 means a zoom of about 15.7, below the 18.5 from which groups spread, so
  // permission alone changes nothing.
  expect(group(dogs, 0.01, true).clusters).toHaveLength(1);

  const { clusters, devices, offsets } = group(dogs, 0.001, true);
  expect(clusters).toEqual([]);
  expect(devices).toHaveLength(5);
  // Drawn apart, while their records keep the true position.
  expect(new Set(devices.map(device => JSON.stringify(placeOn(offsets, device)))).size).toBe(5);
  // toContain compares by identity, so a spread dog must be the very record that went in.
  for (const device of devices) expect(dogs).toContain(device);
});

it('gathers what is near on the screen, however wide the map is', () => {
  const dogs = [dog(1), dog(2, 0.002), dog(3, 0.004)];
  for (const width of [390, 1400]) {
    jest.mocked(Dimensions.get).mockReturnValue({ width, height: 844, scale: 2, fontScale: 1 });
    // Picks the delta at which neighbours 0.002 degrees apart stand `points` points apart: 0.0078
    // for 100 points at width 390.
    const shownWithGaps = (points: number) => group(dogs, (0.002 * width) / points);
    expect(shownWithGaps(100).devices).toHaveLength(3);
    expect(shownWithGaps(20).clusters).toHaveLength(1);
  }
});
