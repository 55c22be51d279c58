/*
 * Tests the camera functions against a hand-made map, and judges them by what they return and by
 * the calls that reach its mocks. The fake collects resize callbacks in a list and event listeners
 * in a table, so that a test fires them itself and decides when.
 */
import type { Map as MapLibreMap } from 'maplibre-gl';
import { createHandle, regionOf } from './camera';
import { zoomOfRegion } from './mercator';
import { listen } from './openMap';

const spot = { latitude: 61, longitude: 15 };

type Size = { clientWidth: number; clientHeight: number };

/** A map whose canvas may not have the container's size yet. */
const mapIn = (container: Size, { canvas = container, bearing = 0 } = {}) => {
  const resizes: (() => void)[] = [];
  const tell: Record<string, (event: { originalEvent?: object }) => void> = {};
  const map = {
    getContainer: () => container,
    getCanvas: () => canvas,
    getCenter: () => ({ lat: 61, lng: 15 }),
    getZoom: () => 5.3,
    getBearing: () => bearing,
    once: (_event: 'resize', act: () => void) => resizes.push(act),
    on: (event: string, listener: (typeof tell)[string]) =>
      Object.assign(tell, { [event]: listener }),
    resize: jest.fn(),
    cameraForBounds: () => ({ zoom: 12 }),
    fitBounds: jest.fn(),
    easeTo: jest.fn(),
  };
  // Runs each action at once, as if the map had already loaded.
  const handle = createHandle(use => use(map as unknown as MapLibreMap));
  return { map, ...handle, regionOf: () => regionOf(map as never), resizes, tell };
};

it('tells the region that brings the same view back, also of a turned map', () => {
  const size = { width: 1400, height: 800 };
  const container = { clientWidth: size.width, clientHeight: size.height };
  const region = mapIn(container).regionOf();
  expect(mapIn(container, { bearing: 70 }).regionOf()).toEqual(region);
  // The fake map stands at 5.3, and MapLibre counts one level lower than regions do: 5.3 + 1 =
  // 6.3.
  expect(zoomOfRegion(region, size)).toBeCloseTo(6.3, 6);
});

it('fits a map that another screen covers when it shows again, in its new size', () => {
  const container = { clientWidth: 0, clientHeight: 0 };
  const canvas = { clientWidth: 400, clientHeight: 300 };
  const { map, fitToCoordinates, resizes } = mapIn(container, { canvas });
  fitToCoordinates([spot]);
  // The container is still 0 wide, so this resize only makes the move wait for another one.
  resizes.pop()?.();
  expect(map.fitBounds).not.toHaveBeenCalled();
  // The canvas still measures 400 against the container's 390, so the map has to measure itself
  // again before it fits.
  Object.assign(container, { clientWidth: 390, clientHeight: 844 });
  resizes.pop()?.();
  expect(map.resize).toHaveBeenCalledTimes(1);
  expect(map.fitBounds).toHaveBeenCalledTimes(1);
});

it('finishes the zooming that a press on a dog has stopped, but leaves the user’s own zoom', () => {
  const { map, tell, ...handle } = mapIn({ clientWidth: 390, clientHeight: 844 });
  listen(map as never, () => ({}));
  handle.fitToCoordinates([spot]);
  // The end of a move that carries no user event leaves the zoom goal of 12, which came from
  // cameraForBounds, in place.
  tell.moveend({});
  handle.animateCamera({ center: spot });
  expect(map.easeTo).toHaveBeenLastCalledWith(expect.objectContaining({ zoom: 12 }));
  // An original event marks a move by hand, which drops the goal, so the next press sends no zoom.
  tell.move({ originalEvent: {} });
  handle.animateCamera({ center: spot });
  expect(map.easeTo).toHaveBeenLastCalledWith(expect.not.objectContaining({ zoom: 12 }));
});

it('fits a route that has more points than a call takes', () => {
  const { map, fitToCoordinates } = mapIn({ clientWidth: 390, clientHeight: 844 });
  const route = Array.from({ length: 200_000 }, (_, second) => ({
    latitude: 61 + (second % 7) / 100,
    longitude: 15 - (second % 5) / 100,
  }));
  fitToCoordinates(route);
  // Longitude comes first. The steps reach 4 and 6 hundredths at most: 15 - 0.04 = 14.96 and 61 +
  // 0.06 = 61.06.
  expect(map.fitBounds.mock.calls[0][0]).toEqual([
    [14.96, 61],
    [15, 61.06],
  ]);
});

const fitOneSpot = (clientWidth: number, clientHeight: number) => {
  const { map, fitToCoordinates } = mapIn({ clientWidth, clientHeight });
  const edgePadding = { top: 220, left: 70, right: 180, bottom: 220 };
  fitToCoordinates([spot, spot], { edgePadding });
  const { padding, maxZoom } = map.fitBounds.mock.calls[0][1];
  // At zoom z MapLibre's world is 512 * 2^z pixels wide for 360 degrees, which turns the zoom
  // limit into the degrees that fit across the map.
  return { padding, degreesAcross: (360 * clientWidth) / (512 * 2 ** maxZoom) };
};

it.each([
  [390, 844],
  [844, 390],
  [1920, 1080],
])('goes as close to one spot on a map of %s x %s', (width, height) => {
  expect(fitOneSpot(width, height).degreesAcross).toBeCloseTo(0.0009);
});

it('leaves room between the paddings of a low map', () => {
  const { padding } = fitOneSpot(844, 390);
  // Padding may take 0.75 of the height, 292.5 of 390, so 220 + 220 shrinks to 146.25 each.
  // Across, 250 is well below 633 and stays.
  expect(padding.top + padding.bottom).toBeLessThan(300);
  expect(padding).toMatchObject({ left: 70, right: 180 });
});
