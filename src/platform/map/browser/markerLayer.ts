import type { LatLng } from '../map.types';
import { EASE, ease } from './ease';
import { projectorOf, type Spot, toSpot, type View } from './mercator';

/** Pixels outside the view at which a marker still shows, as its picture is large. */
const MARGIN = 120;

/** A marker's way to its spot; `start` and `duration` in milliseconds. */
type Glide = { from: Spot; start: number; duration: number; isSteady: boolean };

type Marker = {
  element: HTMLElement;
  /** Where the marker stands or goes to; missing until it is placed for the first time. */
  spot?: Spot;
  /** What its own style says, before rounding; the ground's shift comes on top. */
  written?: Spot;
  glide?: Glide;
  motion?: Animation;
  isShown: boolean;
};

const between = ({ from, start, duration, isSteady }: Glide, to: Spot, now: number): Spot => {
  const time = Math.min(1, Math.max(0, (now - start) / duration));
  const share = isSteady ? time : ease(time);
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
};

/** Texts are sharp on whole pixels only. */
const sharp = ({ x, y }: Spot): Spot => ({ x: Math.round(x), y: Math.round(y) });

const isSeen = (one: Spot, other: Spot, { width, height }: View) =>
  Math.max(one.x, other.x) > -MARGIN &&
  Math.max(one.y, other.y) > -MARGIN &&
  Math.min(one.x, other.x) < width + MARGIN &&
  Math.min(one.y, other.y) < height + MARGIN;

const standing = ({ x, y }: Spot) => `translate(${x}px,${y}px)`;

/** Pixels that nobody sees. */
const NOTHING = 0.01;

const isSame = (one: Spot | undefined, other: Spot) =>
  one && Math.abs(one.x - other.x) < NOTHING && Math.abs(one.y - other.y) < NOTHING;

const minus = (one: Spot, other: Spot): Spot => ({ x: one.x - other.x, y: one.y - other.y });

/** Pixels that the ground can go either way; what lies beyond is written into the markers. */
const REACH = 4000;

const withinReach = ({ x, y }: Spot): Spot => ({
  x: Math.max(-REACH, Math.min(REACH, x)),
  y: Math.max(-REACH, Math.min(REACH, y)),
});

/**
 * Moves an element along with the map. The browser sorts all layers anew each time that a style puts an
 * element elsewhere, but not while an animation does. So two halted ones are wound to and fro: a
 * millisecond is a pixel.
 */
const slide = (element: HTMLElement) => {
  let ways: Animation[] = [];
  const start = (frames: PropertyIndexedKeyframes) => {
    const way = element.animate(frames, { duration: 2 * REACH, fill: 'both' });
    way.pause();
    return way;
  };
  return ({ x, y }: Spot) => {
    if (!ways.length && !x && !y) return;
    if (!ways.length)
      ways = [
        start({ translate: [`${-REACH}px`, `${REACH}px`] }),
        start({ transform: [`translateY(${-REACH}px)`, `translateY(${REACH}px)`] }),
      ];
    ways[0].currentTime = REACH + x;
    ways[1].currentTime = REACH + y;
  };
};

const noShift = { x: 0, y: 0 };

/**
 * Keeps elements on their places on the map. React draws what is in them; where they stand is
 * written straight into their style, so that a moving marker costs no drawing at all. A map that is
 * dragged takes along the ground on which all of them stand.
 */
export const createMarkerLayer = () => {
  const element = document.createElement('div');
  // Not "hidden": a marker at the edge that gets the focus would scroll all of them off their places.
  element.style.cssText = 'position:absolute;inset:0;overflow:clip;pointer-events:none';
  const ground = document.createElement('div');
  ground.style.cssText = 'position:absolute;inset:0;will-change:transform';
  element.append(ground);
  const slideGround = slide(ground);
  const markers = new Set<Marker>();
  let project: ((spot: Spot) => Spot) | undefined;
  let view: View | undefined;
  /** The map's middle when it last stood still. */
  let origin: Spot | undefined;
  let shift: Spot = noShift;
  let isMoving = false;
  let isWaiting = false;

  /** Takes a marker back from the browser, which began its glide once the first frame was ready. */
  const halt = (marker: Marker) => {
    const { glide, motion } = marker;
    const now = performance.now();
    if (glide && motion?.startTime) glide.start = Number(motion.startTime);
    if (glide && now >= glide.start + glide.duration) marker.glide = undefined;
    motion?.cancel();
    marker.motion = undefined;
    return now;
  };

  const place = (marker: Marker) => {
    if (!project || !view || !marker.spot) return;
    const now = halt(marker);
    const { element: head, spot, glide } = marker;
    const end = project(spot);
    const begin = glide ? project(glide.from) : end;
    const isShown = isSeen(begin, end, view);
    if (isShown !== marker.isShown) {
      marker.isShown = isShown;
      head.style.display = isShown ? '' : 'none';
    }
    if (!isShown) return;
    if (isMoving) {
      if (glide && !isWaiting) requestAnimationFrame(step);
      isWaiting ||= Boolean(glide);
      const next = minus(glide ? project(between(glide, spot, now)) : end, shift);
      if (isSame(marker.written, next)) return;
      marker.written = next;
      head.style.transform = standing(next);
      return;
    }
    const transform = standing(sharp(end));
    head.style.transform = transform;
    marker.written = end;
    const first = glide && standing(sharp(begin));
    // The browser moves the marker by itself, however busy the page is. A move of no pixel would be
    // the page's work.
    if (!glide || first === transform) return;
    const motion = head.animate([{ transform: first }, { transform }], {
      duration: glide.duration,
      easing: glide.isSteady ? 'linear' : EASE,
      fill: 'backwards',
    });
    // A marker that goes from place to place must not pause at each of them.
    if (glide.isSteady) motion.startTime = glide.start;
    else motion.currentTime = now - glide.start;
    marker.motion = motion;
  };

  /** While the map moves, the markers are placed anew in each frame. */
  const step = () => {
    isWaiting = false;
    if (isMoving) for (const marker of markers) if (marker.glide) place(marker);
  };

  return {
    element,
    ground,

    add: (content: HTMLElement) => {
      const marker: Marker = { element: content, isShown: false };
      content.style.display = 'none';
      markers.add(marker);
      return {
        /**
         * Puts the element's `anchor` on a place. Without a duration (ms) it stands there at once, as it
         * does the first time.
         */
        move: (coordinate: LatLng, anchor: Spot, duration = 0, isSteady = false) => {
          const start = halt(marker);
          const { spot, glide } = marker;
          const to = toSpot(coordinate);
          if (to.x !== spot?.x || to.y !== spot.y) {
            // Whoever moves once moves again. A layer of its own for each tag would slow down every frame.
            if (spot) content.style.willChange = 'transform';
            const from = spot && glide ? between(glide, spot, start) : spot;
            marker.glide = from && duration > 0 ? { from, start, duration, isSteady } : undefined;
          }
          marker.spot = to;
          // Shares of its size stay out of `transform`: with them each frame of a glide is the page's work.
          content.style.translate = `${-100 * anchor.x}% ${-100 * anchor.y}%`;
          place(marker);
        },
        remove: () => {
          markers.delete(marker);
        },
      };
    },

    show: (next: View, isOnTheMove = false) => {
      view = next;
      project = projectorOf(next);
      isMoving = isOnTheMove;
      if (!isMoving) origin = next.middle;
      const middle = { x: next.width / 2, y: next.height / 2 };
      shift = isMoving && origin ? withinReach(minus(project(origin), middle)) : noShift;
      slideGround(shift);
      markers.forEach(place);
    },
  };
};
