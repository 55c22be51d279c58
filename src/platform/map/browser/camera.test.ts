import type { Map as MapLibreMap } from 'maplibre-gl';
import { createHandle, regionOf } from './camera';
import { zoomOfRegion } from './mercator';

const spot = { latitude: 61, longitude: 15 };

it('tells the region that brings the same view back, also of a turned map', () => {
  const size = { width: 1400, height: 800 };
  const map = (bearing: number) =>
    ({
      getContainer: () => ({ clientWidth: size.width, clientHeight: size.height }),
      getCenter: () => ({ lat: 61, lng: 15 }),
      getZoom: () => 5.3,
      getBearing: () => bearing,
    }) as unknown as MapLibreMap;
  expect(regionOf(map(70))).toEqual(regionOf(map(0)));
  expect(zoomOfRegion(regionOf(map(0)), size)).toBeCloseTo(6.3, 6);
});

it('fits a map that another screen covers when it shows again', () => {
  const container = { clientWidth: 0, clientHeight: 0 };
  const resizes: (() => void)[] = [];
  const map = {
    getContainer: () => container,
    getCenter: () => ({ lat: 61, lng: 15 }),
    getZoom: () => 12,
    getBearing: () => 0,
    once: (_event: 'resize', act: () => void) => resizes.push(act),
    fitBounds: jest.fn(),
  };
  createHandle(use => use(map as unknown as MapLibreMap)).fitToCoordinates([spot]);
  resizes.pop()?.();
  expect(map.fitBounds).not.toHaveBeenCalled();
  Object.assign(container, { clientWidth: 390, clientHeight: 844 });
  resizes.pop()?.();
  expect(map.fitBounds).toHaveBeenCalledTimes(1);
});

const fitOneSpot = (clientWidth: number, clientHeight: number) => {
  const fitBounds = jest.fn();
  const map = {
    getContainer: () => ({ clientWidth, clientHeight }),
    getCenter: () => ({ lat: 61, lng: 15 }),
    getZoom: () => 12,
    getBearing: () => 0,
    fitBounds,
  } as unknown as MapLibreMap;
  const edgePadding = { top: 220, left: 70, right: 180, bottom: 220 };
  createHandle(use => use(map)).fitToCoordinates([spot, spot], { edgePadding });
  const { padding, maxZoom } = fitBounds.mock.calls[0][1];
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
  expect(padding.top + padding.bottom).toBeLessThan(300);
  expect(padding).toMatchObject({ left: 70, right: 180 });
});

it('fits its points once it shows, when another screen covers it', () => {
  const shown = { clientWidth: 0, clientHeight: 0 };
  let onResize = () => {};
  const map = {
    getContainer: () => shown,
    getCenter: () => ({ lat: 61, lng: 15 }),
    getZoom: () => 12,
    getBearing: () => 0,
    once: (_: string, listener: () => void) => (onResize = listener),
    fitBounds: jest.fn(),
  };
  createHandle(use => use(map as unknown as MapLibreMap)).fitToCoordinates([spot]);
  onResize();
  expect(map.fitBounds).not.toHaveBeenCalled();
  Object.assign(shown, { clientWidth: 390, clientHeight: 844 });
  onResize();
  expect(map.fitBounds).toHaveBeenCalledTimes(1);
});
