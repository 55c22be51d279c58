import { createMarkerLayer } from './markerLayer';
import { projectorOf, scaleOfZoom, toSpot, type View, zoomOfRegion } from './mercator';

const size = { width: 400, height: 800 };
const region = { latitude: 61, longitude: 15, latitudeDelta: 0.02, longitudeDelta: 0.08 };

const viewOf = (place: { latitude: number; longitude: number }, heading = 0): View => ({
  middle: toSpot(place),
  scale: scaleOfZoom(zoomOfRegion(region, size)),
  heading,
  ...size,
});

const east = { latitude: 61, longitude: 15.02 };

it.each([
  ['north is up', viewOf(region), east, [300, 400]],
  ['east is up', viewOf(region, 90), east, [200, 300]],
  ['south is up', viewOf(region, 180), east, [100, 400]],
  [
    'the date line runs between',
    viewOf({ latitude: 0, longitude: 179.99 }),
    { latitude: 0, longitude: -179.99 },
    [300, 400],
  ],
])('finds a place on the screen: %s', (_how, view, place, [x, y]) => {
  const found = projectorOf(view)(toSpot(place));
  expect(found.x).toBeCloseTo(x, 3);
  expect(found.y).toBeCloseTo(y, 3);
});

describe('markers', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const start = () => {
    const layer = createMarkerLayer();
    layer.show(viewOf(region));
    const element = document.createElement('div');
    const marker = layer.add(element);
    marker.move(region);
    const { style } = element;
    const x = () => Number(/translate\((-?[\d.]+)px/.exec(style.transform)?.[1]);
    return { layer, marker, style, x };
  };

  it('glide, from where they are when they are sent elsewhere', () => {
    const { marker, x } = start();
    expect(x()).toBe(200);
    marker.move(east, 1000);
    jest.advanceTimersByTime(512);
    const halfWay = x();
    expect(halfWay).toBeGreaterThan(240);
    expect(halfWay).toBeLessThan(260);
    marker.move(region, 1000);
    jest.advanceTimersByTime(32);
    expect(Math.abs(x() - halfWay)).toBeLessThan(5);
    jest.advanceTimersByTime(1100);
    expect(x()).toBe(200);
  });

  it('keep their place when the map moves, and hide outside it', () => {
    const { layer, style, x } = start();
    layer.show(viewOf(east));
    expect(x()).toBe(100);
    layer.show(viewOf({ latitude: 61, longitude: 16 }));
    expect(style.display).toBe('none');
    layer.show(viewOf(region));
    expect([style.display, x()]).toEqual(['', 200]);
  });
});
