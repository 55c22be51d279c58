import { createSignal } from '../../resources/utils/createSignal';
import type { Point } from '../../resources/utils/geometry';
import { mapHeading } from '../camera/mapHeading';

/** Milliseconds after the last step in which the map counts as moving. */
const STEP = 50;

/** Milliseconds after the map has come to rest: the marks begin to fade, and are gone. */
const FADES = 2000;
const FADED = 2500;
const GONE = 2750;

type Middle = {
  place: Point;
  /** What is up on the screen: degrees clockwise from north. */
  heading: number;
  isMoving: boolean;
  /** Of all that is measured to it. */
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

/** To call whenever the map has moved on. Without a heading it is turned as it was. */
export const moveMiddle = (
  { latitude, longitude }: Point,
  { heading = mapHeading.get() }: { heading?: number } = {},
) => {
  clearTimeout(step);
  stopFading();
  middle.set({ place: { latitude, longitude }, heading, isMoving: true, opacity: 1 });
  step = setTimeout(() => change({ isMoving: false }), STEP);
};

/** To call when the map has come to rest. */
export const restMiddle = () => {
  stopFading();
  if (!middle.get()) return;
  change({ heading: mapHeading.get() });
  for (let time = FADES; time <= FADED; time += STEP) {
    const opacity = (FADED - time) / (FADED - FADES);
    fading.push(setTimeout(() => change({ opacity }), time));
  }
  fading.push(setTimeout(() => middle.set(null), GONE));
};
