import type { Camera } from '../../platform/map';
import { distance } from '../../resources/utils/geometry';
import { wait } from '../../resources/utils/wait';
import type { MapCamera } from './createMapCamera';

/**
 * About how many metres the map shows across. Apple's maps have no zoom levels, only the height above
 * the ground.
 */
const widthOf = ({ zoom = 0, altitude = 40_000_000 / 2 ** zoom }: Camera) => altitude;

/** How far the map was moved since an earlier view, as a share of what it shows now. */
const shift = (before: Camera, now: Camera) => distance(before.center, now.center) / widthOf(now);

/** By how many levels it was zoomed. */
const zoomed = (one: Camera, other: Camera) => Math.abs(Math.log2(widthOf(one) / widthOf(other)));

const isNear = (before: Camera, now: Camera, most: number) =>
  shift(before, now) < most && zoomed(before, now) < most;

/**
 * Shares of the map's width: a map that moves less lies still; a glove may move it by mistake; two
 * fingers that zoom it move it, too, but the former middle stays in sight.
 */
const [STILL, SLIP, PINCH] = [0.001, 0.05, 0.5];

const LOOKS_AGAIN_MS = 50;

/** Settles when the map lies still: it may have been flung just before. */
const findRest = async ({ getCamera }: MapCamera) => {
  let last: Camera | undefined;
  let now = await getCamera();
  while (now && !(last && isNear(last, now, STILL))) {
    await wait(LOOKS_AGAIN_MS);
    last = now;
    now = await getCamera();
  }
  return now;
};

/** A move that the map was just told has begun by then, and a turn with the compass is over. */
const UNDER_WAY_MS = 500;

/** Settles when the move that was just begun is over. */
export const findNextRest = async (camera: MapCamera) => {
  await wait(UNDER_WAY_MS);
  return findRest(camera);
};

/** What the map shows after it has moved by itself. */
let ownView: Promise<Camera | undefined> | undefined;

/** To call when the map moves although nobody has asked for it. */
export const noteOwnMove = (camera: MapCamera) => {
  ownView = findNextRest(camera);
};

/**
 * Gives a function to ask after a wait: does the map still show what it does now? With `mayZoom` it
 * may show it closer or from farther away.
 */
export const watchView = (camera: MapCamera, mayZoom: boolean) => {
  let before: Camera | undefined;
  const lastOwnView = ownView;
  findRest(camera).then(view => {
    before = view;
  });
  return async () => {
    if (ownView !== lastOwnView) before = await ownView;
    const now = before && (await camera.getCamera());
    if (!before || !now || isNear(before, now, SLIP)) return true;
    return mayZoom && zoomed(before, now) > SLIP && shift(before, now) < PINCH;
  };
};
