import type { RefObject } from 'react';
import type { Camera, EdgePadding, MapViewHandle, Region } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import type { Point } from '../../resources/utils/calculateCourse';

/** Milliseconds that a map takes to settle after a move. */
const SETTLING = 50;

/** Moves the mounted map; without one it does nothing. */
export const createMapCamera = (map: RefObject<MapViewHandle | null>) => {
  let freeFrom = 0;
  let goal: Partial<Camera> = {};
  const isMoving = () => Date.now() < freeFrom;
  /** Apple's maps finish a move before they take the next one. */
  const isBusy = () => isMoving() && platformName() === 'ios';

  const run = (duration: number, start: (handle: MapViewHandle) => void) => {
    if (!map.current || isBusy()) return;
    freeFrom = Date.now() + duration + SETTLING;
    start(map.current);
  };

  return {
    isBusy,
    move: (camera: Partial<Camera>, duration: number) => {
      // Where a dog moves on while the map still zooms in on it, the zooming must come to its end.
      const next = isMoving() ? { ...goal, ...camera } : camera;
      run(duration, handle => {
        goal = next;
        handle.animateCamera(next, { duration });
      });
    },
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
