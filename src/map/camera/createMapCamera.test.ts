import type { MapViewHandle } from '../../platform/map';
import * as platform from '../../platform/platformName';
import { turnToNorth } from './CameraControl';
import { createMapCamera } from './createMapCamera';

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const [here, there] = [
  { latitude: 59.3, longitude: 18.1 },
  { latitude: 59.4, longitude: 18.2 },
];

/** Zooms in on a dog that moves on 300 ms later, and once more when the map has come to rest. */
const chase = () => {
  const animateCamera = jest.fn();
  const camera = createMapCamera({ current: { animateCamera } as unknown as MapViewHandle });
  camera.move({ center: here, zoom: 17 }, 450);
  jest.advanceTimersByTime(300);
  camera.move({ center: there }, 950);
  jest.advanceTimersByTime(1000);
  camera.move({ center: here }, 950);
  return animateCamera.mock.calls.map(([goal]) => goal);
};

it('ends its zooming when the next move comes too early', () => {
  expect(chase()).toEqual([
    { center: here, zoom: 17 },
    { center: there, zoom: 17 },
    { center: here },
  ]);
});

it('zooms from where the camera is, or is on its way to', async () => {
  const animateCamera = jest.fn();
  const view = { center: here, heading: 0, zoom: 13.4 };
  const getCamera = async () => view;
  const map = { animateCamera, getCamera } as Partial<MapViewHandle> as MapViewHandle;
  const camera = createMapCamera({ current: map });
  await camera.zoomBy(1, 200);
  await camera.zoomBy(1, 200);
  jest.advanceTimersByTime(1000);
  await camera.zoomBy(-1, 200);
  jest.advanceTimersByTime(1000);
  // Two fingers have gone closer than the button does.
  view.zoom = 22;
  await camera.zoomBy(1, 200);
  expect(animateCamera.mock.calls.map(([goal]) => goal.zoom)).toEqual([14.4, 15.4, 12.4, 22]);
});

it('keeps a point in sight, and still while it can', async () => {
  const animateCamera = jest.fn();
  const getMapBoundaries = async () => ({
    southWest: { latitude: 59, longitude: 18 },
    northEast: { latitude: 60, longitude: 19 },
  });
  const map = { animateCamera, getMapBoundaries } as Partial<MapViewHandle> as MapViewHandle;
  const camera = createMapCamera({ current: map });
  const [middle, edge, beyond] = [18.5, 18.95, 19.2].map(longitude => ({
    latitude: 59.5,
    longitude,
  }));
  const goals = () => animateCamera.mock.calls.map(([goal]) => goal);
  let shown = middle;
  const show = (point: typeof middle) => {
    shown = point;
    return camera.keepInSight(() => shown, 950);
  };
  for (const point of [middle, edge]) await show(point);
  expect(goals()).toEqual([{ center: edge }]);

  // Points shown while the camera still moves: afterwards it goes to the last one.
  for (const point of [middle, edge, beyond]) show(point);
  await jest.advanceTimersByTimeAsync(1000);
  expect(goals()).toEqual([{ center: edge }, { center: beyond }]);
});

it('makes one move at a time on Apple’s maps, and loses none that was asked for', async () => {
  jest.spyOn(platform, 'platformName').mockReturnValue('ios');
  expect(chase()).toEqual([
    { center: here, zoom: 17 },
    { center: there, zoom: 17 },
  ]);

  const animateCamera = jest.fn();
  const getCamera = async () => ({ center: here, heading: 0, altitude: 1000 });
  const map = { animateCamera, getCamera } as Partial<MapViewHandle> as MapViewHandle;
  const camera = createMapCamera({ current: map });
  const follow = (center: typeof here) => camera.move({ center }, 950, true);
  follow(here);
  await camera.zoomBy(1, 200);
  await camera.zoomBy(1, 200);
  follow(there);
  jest.advanceTimersByTime(1000);
  follow(there);
  expect(animateCamera.mock.calls.map(([goal]) => goal)).toEqual([
    { center: here },
    { center: here, altitude: 250 },
  ]);
  jest.advanceTimersByTime(250);
  follow(there);
  expect(animateCamera).toHaveBeenLastCalledWith({ center: there }, expect.anything());
});

it('goes close to the user although he walks on meanwhile', () => {
  const [animateCamera, animateToRegion] = [jest.fn(), jest.fn()];
  const map = { animateCamera, animateToRegion } as Partial<MapViewHandle> as MapViewHandle;
  const camera = createMapCamera({ current: map });
  const walkOn = () => camera.move({ center: there }, 950, true);
  camera.moveToRegion({ ...here, latitudeDelta: 0.02, longitudeDelta: 0.02 }, 300);
  walkOn();
  expect(animateCamera).not.toHaveBeenCalled();
  jest.advanceTimersByTime(400);
  walkOn();
  expect(animateCamera).toHaveBeenCalledWith({ center: there }, expect.anything());
});

it('turns to north only once it has come to the ground that it shows', async () => {
  const animateCamera = jest.fn();
  const start = Date.now();
  const getCamera = async () => {
    const way = Math.min(1, (Date.now() - start) / 1200);
    return { center: { ...here, latitude: here.latitude + way }, heading: 80, zoom: 13 };
  };
  const map = { animateCamera, getCamera } as Partial<MapViewHandle> as MapViewHandle;
  turnToNorth(createMapCamera({ current: map }), () => false);
  await jest.advanceTimersByTimeAsync(1150);
  expect(animateCamera).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect(animateCamera.mock.calls).toEqual([[{ heading: 0 }, expect.anything()]]);
});

it('moves on after the phone’s clock was set back', () => {
  jest.spyOn(platform, 'platformName').mockReturnValue('ios');
  const animateCamera = jest.fn();
  const camera = createMapCamera({ current: { animateCamera } as unknown as MapViewHandle });
  camera.move({ center: here }, 450);
  jest.setSystemTime(0);
  jest.advanceTimersByTime(1000);
  camera.move({ center: there }, 450);
  expect(animateCamera).toHaveBeenCalledTimes(2);
});

it('knows the middle of a map that the user has flung, and the goal of its own move', async () => {
  const map = {
    animateCamera: jest.fn(),
    fitToCoordinates: jest.fn(),
    getCamera: async () => ({ center: here, heading: 0, zoom: 13 }),
  };
  const camera = createMapCamera({ current: map as Partial<MapViewHandle> as MapViewHandle });
  expect(await camera.findMiddle()).toEqual(here);
  camera.move({ center: there }, 500);
  expect(await camera.findMiddle()).toEqual(there);
  jest.advanceTimersByTime(1000);
  expect(await camera.findMiddle()).toEqual(here);

  // A ground that is shown ends the way to a dog, also for the zoom buttons.
  camera.move({ center: there }, 950);
  camera.fit([here], {});
  expect(await camera.findMiddle()).toEqual(here);
  await camera.zoomBy(1, 200);
  expect(map.animateCamera).toHaveBeenLastCalledWith({ zoom: 14 }, expect.anything());
});
