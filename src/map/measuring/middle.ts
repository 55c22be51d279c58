import { createSignal } from '../../resources/utils/createSignal';
import type { Point } from '../../resources/utils/geometry';
import { mapHeading } from '../camera/mapHeading';

/** The map counts as moving for this long after its last step. */
const STEP_MS = 50;

/**
 * Once the map has come to rest, its marks begin to fade, are invisible, and are removed after
 * these times.
 */
const FADE_FROM_MS = 2000;
const FADED_MS = 2500;
const REMOVED_MS = 2750;

type Middle = {
  place: Point;
  /** The direction that is up on the screen: degrees clockwise from north. */
  heading: number;
  isMoving: boolean;
  /** The opacity of the crosshair, the rings and the lines to the middle. */
  opacity: number;
};

/** The map's middle from when it begins to move until its marks are gone. */
export const middle = createSignal<Middle | null>(null);

const change = (part: Partial<Middle>) => {
  const current = middle.get();
  if (current) middle.set({ ...current, ...part });
};

let step: ReturnType<typeof setTimeout> | undefined;
let fading: ReturnType<typeof setTimeout>[] = [];

const stopFading = () => {
  fading.forEach(clearTimeout);
  fading = [];
};

/**
 * To call whenever the map has moved on. Without a heading the map counts as turned as it was at
 * rest.
 */
export const moveMiddle = (
  { latitude, longitude }: Point,
  { heading = mapHeading.get() }: { heading?: number } = {},
) => {
  clearTimeout(step);
  stopFading();
  middle.set({ place: { latitude, longitude }, heading, isMoving: true, opacity: 1 });
  step = setTimeout(() => change({ isMoving: false }), STEP_MS);
};

/** To call when the map has come to rest. */
export const restMiddle = () => {
  stopFading();
  if (!middle.get()) return;
  change({ heading: mapHeading.get() });
  for (let time = FADE_FROM_MS; time <= FADED_MS; time += STEP_MS) {
    const opacity = (FADED_MS - time) / (FADED_MS - FADE_FROM_MS);
    fading.push(setTimeout(() => change({ opacity }), time));
  }
  fading.push(setTimeout(() => middle.set(null), REMOVED_MS));
};
