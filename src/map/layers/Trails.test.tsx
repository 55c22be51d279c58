/*
 * Checks that a moved dog causes only its own line to be drawn again. The map's line is replaced
 * by a stub that records its number of points at each render, so the recorded calls tell which
 * trails were drawn.
 */
import { act, render } from '@testing-library/react';
import { InApp, newStore } from '../../app/testKit';
import type { DeviceTrail } from '../../devices/records';
import { setDeviceTrails } from '../../devices/setters';
import type { PolylineProps } from '../../platform/map';
import { DogsTrails } from './Trails';

/**
 * The name has to begin with `mock`: Jest lifts `jest.mock` above the other code and lets its
 * factory use outer variables only with that prefix.
 */
const mockDraw = jest.fn();

jest.mock('../../platform/map', () => ({
  Polyline: ({ coordinates }: PolylineProps) => {
    mockDraw(coordinates.length);
    return null;
  },
}));

it('draws the trail of who moved, and no other', () => {
  const trail = (device_id: number, points: number): DeviceTrail => ({
    device_id,
    positions: Array.from({ length: points }, (_, id) => ({ id, latitude: 61, longitude: 15 })),
  });
  const store = newStore();
  const show = (...trails: DeviceTrail[]) =>
    act(() => void store.dispatch(setDeviceTrails(trails)));
  render(
    <InApp store={store}>
      <DogsTrails />
    </InApp>,
  );
  show(trail(7, 20), trail(8, 30));
  expect(mockDraw.mock.calls).toEqual([[20], [30]]);
  mockDraw.mockClear();
  // Trail 8 is a new object with equal points. It may not be drawn again, so its former object has
  // to survive on the way to the memoised line, which compares props by identity.
  show(trail(7, 21), trail(8, 30));
  expect(mockDraw.mock.calls).toEqual([[21]]);
});
