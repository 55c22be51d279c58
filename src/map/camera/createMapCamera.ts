import type { RefObject } from 'react';
import type { Camera, EdgePadding, MapViewHandle, Region } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import type { Point } from '../../resources/utils/geometry';
import { wait } from '../../resources/utils/wait';

/** Milliseconds that a map takes to settle after a move. */
const SETTLING = 50;

const NEAREST = 21;
const FARTHEST = 1;

type Bounds = Awaited<ReturnType<MapViewHandle['getMapBoundaries']>>;

/** The share of the map, from its middle, that neither a panel nor a button covers. */
const SIGHT = { latitude: 0.38, longitude: 0.42 };

const isInSight = (point: Point, { northEast, southWest }: Bounds) =>
  (['latitude', 'longitude'] as const).every(axis => {
    const [from, to] = [southWest[axis], northEast[axis]];
    return Math.abs(point[axis] - (from + to) / 2) < SIGHT[axis] * (to - from);
  });

/** Moves the mounted map; without one it does nothing. */
export const createMapCamera = (map: RefObject<MapViewHandle | null>) => {
  // Unlike the phone's clock this one is never set back, which would hold the camera still.
  const now = () => performance.now();
  let freeFrom = 0;
  let goal: Partial<Camera> = {};
  const isMoving = () => now() < freeFrom;
  /** Apple's maps finish a move before they take the next one. */
  const isBusy = () => isMoving() && platformName() === 'ios';

  const run = (duration: number, start: (handle: MapViewHandle) => void) => {
    if (!map.current || isBusy()) return;
    freeFrom = now() + duration + SETTLING;
    start(map.current);
  };

  const move = (camera: Partial<Camera>, duration: number) => {
    // Where a dog moves on while the map still zooms in on it, the zooming must come to its end.
    const next = isMoving() ? { ...goal, ...camera } : camera;
    run(duration, handle => {
      goal = next;
      handle.animateCamera(next, { duration });
    });
  };

  let isAwaited = false;

  /** Goes to a point only when it gets near the edge. After a move that goes on it is found anew. */
  const keepInSight = async (find: () => Point | undefined, duration: number) => {
    if (isAwaited) return;
    isAwaited = true;
    while (isMoving()) await wait(freeFrom - now());
    isAwaited = false;
    const bounds = await map.current?.getMapBoundaries();
    const point = find();
    if (bounds && point && !isInSight(point, bounds)) move({ center: point }, duration);
  };

  /** So many levels in or out from where the camera is, or is on its way to. */
  const zoomBy = async (levels: number, duration: number) => {
    const camera = await map.current?.getCamera();
    const zoom = (isMoving() ? goal.zoom : undefined) ?? camera?.zoom;
    // Apple's maps know the height above the ground alone.
    if (zoom === undefined) move({ altitude: (camera?.altitude ?? 0) / 2 ** levels }, duration);
    else move({ zoom: Math.min(NEAREST, Math.max(FARTHEST, zoom + levels)) }, duration);
  };

  /** Where the middle is, though a fling may still carry it on; on a move of the app's, where that ends. */
  const findMiddle = async (): Promise<Point | undefined> => {
    if (isMoving() && goal.center) return goal.center;
    const camera = await map.current?.getCamera().catch(() => undefined);
    return camera?.center;
  };

  return {
    isBusy,
    findMiddle,
    move,
    keepInSight,
    zoomBy,
    moveToRegion: (region: Region, duration: number) =>
      run(duration, handle => {
        goal = {};
        handle.animateToRegion(region, duration);
      }),
    fit: (points: Point[], edgePadding: Partial<EdgePadding>) =>
      map.current?.fitToCoordinates(points, { edgePadding, animated: true }),
  };
};

export type MapCamera = ReturnType<typeof createMapCamera>;
