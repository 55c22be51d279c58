import type { RefObject } from 'react';
import type { Camera, EdgePadding, MapViewHandle, Region } from '../../platform/map/map.types';
import { platformName } from '../../platform/platformName';
import type { Point } from '../../resources/utils/calculateCourse';

/** For how long after a move Apple's maps take no other one. */
const SETTLING = 50;

/** Moves the mounted map; without one it does nothing. */
export const createMapCamera = (map: RefObject<MapViewHandle | null>) => {
  let freeFrom = 0;
  const isBusy = () => platformName() === 'ios' && Date.now() < freeFrom;

  const run = (duration: number, start: (handle: MapViewHandle) => void) => {
    if (!map.current || isBusy()) return;
    freeFrom = Date.now() + duration + SETTLING;
    start(map.current);
  };

  return {
    isBusy,
    move: (camera: Partial<Camera>, duration: number) =>
      run(duration, handle => handle.animateCamera(camera, { duration })),
    moveToRegion: (region: Region, duration: number) =>
      run(duration, handle => handle.animateToRegion(region, duration)),
    fit: (points: Point[], edgePadding: Partial<EdgePadding>) =>
      map.current?.fitToCoordinates(points, { edgePadding, animated: true }),
  };
};

export type MapCamera = ReturnType<typeof createMapCamera>;
