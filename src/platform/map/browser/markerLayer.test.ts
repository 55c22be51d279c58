/*
 * Checks where places land on the screen and how markers stand, glide and follow a dragged map.
 * The browser's animations are replaced by fakes that only record what they are given, and the
 * clock moves by hand. So a test reads the marker's own style, the two ends of its last animation
 * and the ground's shift, and adds them up where needed.
 */
import { createMarkerLayer } from './markerLayer';
import { projectorOf, scaleOfZoom, toSpot, type View, zoomOfRegion } from './mercator';

const size = { width: 400, height: 800 };
/**
 * The width decides the zoom: 400 pixels for 0.08 degrees, so 0.02 degrees of longitude are 100
 * pixels in these tests.
 */
const region = { latitude: 61, longitude: 15, latitudeDelta: 0.02, longitudeDelta: 0.08 };

const viewOf = (place: { latitude: number; longitude: number }, heading = 0): View => ({
  middle: toSpot(place),
  scale: scaleOfZoom(zoomOfRegion(region, size)),
  heading,
  ...size,
});

const east = { latitude: 61, longitude: 15.02 };

// With east up, the 100 pixels to the right become 100 upwards: 400 - 100 = 300. Across the date
// line the plain difference is nearly a whole world to the west; less that world, 0.02 degrees to
// the east remain.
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

  const middle = { x: 0.5, y: 0.5 };
  // The anchor is written into `translate`, so `transform` holds the place alone.
  const xOf = (transform: unknown) =>
    Number(/translate\((-?[\d.]+)px/.exec(String(transform))?.[1]);

  const start = () => {
    const layer = createMarkerLayer();
    layer.show(viewOf(region));
    const element = document.createElement('div');
    // A `startTime` of null is that of an animation whose first frame is not ready; the layer then
    // counts from the time of the move.
    const animate = jest.fn((_frames: Keyframe[]) => ({
      cancel: jest.fn(),
      startTime: null as number | null,
      currentTime: 0,
    }));
    Object.assign(element, { animate });
    const ways: { currentTime: number }[] = [];
    Object.assign(layer.ground, {
      animate: () => {
        const way = { currentTime: 0, pause: () => undefined, cancel: () => undefined };
        ways.push(way);
        return way;
      },
    });
    const marker = layer.add(element);
    const move = (place: typeof region | typeof east, duration?: number) =>
      marker.move(place, middle, duration);
    // The first move has nowhere to come from, so it sets the marker down without an animation.
    move(region);
    const { style } = element;
    const x = () => xOf(style.transform);
    /** The two places between which the browser moves the marker. */
    const way = () => animate.mock.lastCall?.[0].map(({ transform }) => xOf(transform));
    return { layer, move, style, x, way, animate, ways };
  };

  it('glide, from where they are when they are sent elsewhere', () => {
    const { move, x, way, animate } = start();
    expect([x(), way()]).toEqual([200, undefined]);
    move(east, 1000);
    expect([x(), way()]).toEqual([300, [200, 300]]);
    // A busy page begins late.
    animate.mock.results[0].value.startTime = performance.now() + 100;
    // The glide began 100 ms late, so 500 of its 1000 ms are over and the marker is halfway, at
    // 250. Counted from the move it would be near 265.
    jest.advanceTimersByTime(600);
    move(region, 1000);
    expect(way()).toEqual([expect.closeTo(250, 0), 200]);
  });

  it('glide on while the map moves, and after it', () => {
    const { layer, move, x, way, animate } = start();
    move(east, 1000);
    layer.show(viewOf(region), true);
    jest.advanceTimersByTime(500);
    // The last frame may be 16 ms old, and halfway the marker covers about 0.15 pixels per ms:
    // some 2.4 pixels off at most.
    expect(Math.abs(x() - 250)).toBeLessThan(5);
    expect(animate).toHaveBeenCalledTimes(1);
    expect(animate.mock.results[0].value.cancel).toHaveBeenCalled();
    // Both ends lie 100 pixels further left in this view, and the new animation is wound forward
    // to the 500 ms already gone.
    layer.show(viewOf(east));
    expect([x(), way()]).toEqual([200, [100, 200]]);
    expect(animate.mock.results[1].value.currentTime).toBe(500);
    // After 1100 ms the glide is over, so the third view only places the marker.
    jest.advanceTimersByTime(600);
    layer.show(viewOf(region));
    expect([x(), animate.mock.calls.length]).toEqual([300, 2]);
  });

  it('at rest are left alone while the map is dragged: their ground goes along', () => {
    const { layer, style, x, ways } = start();
    const beside = document.createElement('div');
    // This one starts at 200 + 350 = 550, beyond the width and its margin of 120, and is hidden.
    layer.add(beside).move({ latitude: 61, longitude: 15.07 }, middle);
    const before = style.transform;
    layer.show(viewOf(east), true);
    const [{ currentTime }] = ways;
    // The ground went 100 pixels left with the first drag, so this gives its present shift, -100
    // at first.
    const shift = () => ways[0].currentTime - currentTime - 100;
    expect(style.transform).toBe(before);
    // The other one has come into view.
    expect([beside.style.display, xOf(beside.style.transform)]).toEqual(['', expect.closeTo(550)]);

    // At twice the scale the marker belongs at 200 - 200 = 0, which its own style and the ground's
    // shift make up together.
    layer.show({ ...viewOf(east), scale: 2 * viewOf(east).scale }, true);
    expect(x() + shift()).toBeCloseTo(0);
    layer.show(viewOf(east));
    expect([x(), shift()]).toEqual([100, expect.closeTo(0)]);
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
