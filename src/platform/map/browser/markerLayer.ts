import type { LatLng } from '../map.types';
import { ease } from './ease';
import { projectorOf, type Spot, toSpot, type View } from './mercator';

/** Heads are large: one whose place is this near (pixels) outside the view still shows. */
const MARGIN = 120;

type Glide = { from: Spot; to: Spot; start: number; duration: number; isSteady: boolean };

type Marker = {
  element: HTMLElement;
  /** None until it is told where it stands. */
  spot?: Spot;
  glide?: Glide;
  isShown: boolean;
};

const between = ({ from, to, start, duration, isSteady }: Glide, now: number): Spot => {
  const time = Math.min(1, Math.max(0, (now - start) / duration));
  const share = isSteady ? time : ease(time);
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
};

/**
 * Keeps elements on their places on the map. React draws what is in them; where they stand is
 * written straight into their style, so that a moving marker costs no drawing at all.
 */
export const createMarkerLayer = () => {
  const element = document.createElement('div');
  // Not "hidden": a marker at the edge that gets the focus would scroll all of them off their places.
  element.style.cssText = 'position:absolute;inset:0;overflow:clip;pointer-events:none';
  const markers = new Set<Marker>();
  const gliding = new Set<Marker>();
  let project: ((spot: Spot) => Spot) | undefined;
  let view: View | undefined;
  let isMoving = false;

  const place = (marker: Marker) => {
    if (!project || !view || !marker.spot) return;
    let { x, y } = project(marker.spot);
    const isShown =
      x > -MARGIN && y > -MARGIN && x < view.width + MARGIN && y < view.height + MARGIN;
    if (isShown !== marker.isShown) {
      marker.isShown = isShown;
      marker.element.style.display = isShown ? '' : 'none';
    }
    if (!isShown) return;
    if (!isMoving && !marker.glide) {
      // Texts are sharp on whole pixels only.
      x = Math.round(x);
      y = Math.round(y);
    }
    marker.element.style.transform = `translate(${x}px,${y}px)`;
  };

  const step = (now: number) => {
    for (const marker of gliding) {
      const glide = marker.glide as Glide;
      marker.spot = between(glide, now);
      if (now >= glide.start + glide.duration) {
        marker.glide = undefined;
        gliding.delete(marker);
      }
      place(marker);
    }
    if (gliding.size) requestAnimationFrame(step);
  };

  const glideTo = (marker: Marker, way: Omit<Glide, 'start'>) => {
    if (!gliding.size) requestAnimationFrame(step);
    marker.glide = { ...way, start: performance.now() };
    gliding.add(marker);
  };

  const jumpTo = (marker: Marker, to: Spot) => {
    marker.glide = undefined;
    gliding.delete(marker);
    marker.spot = to;
    place(marker);
  };

  /** Without a duration (ms) it stands there at once, as it does the first time. */
  const move = (marker: Marker, coordinate: LatLng, duration = 0, isSteady = false) => {
    const to = toSpot(coordinate);
    const target = marker.glide?.to ?? marker.spot;
    if (to.x === target?.x && to.y === target.y) return;
    if (marker.spot && duration > 0) glideTo(marker, { from: marker.spot, to, duration, isSteady });
    else jumpTo(marker, to);
  };

  return {
    element,

    add: (content: HTMLElement) => {
      const marker: Marker = { element: content, isShown: false };
      content.style.display = 'none';
      markers.add(marker);
      return {
        move: (coordinate: LatLng, duration?: number, isSteady?: boolean) =>
          move(marker, coordinate, duration, isSteady),
        remove: () => {
          markers.delete(marker);
          gliding.delete(marker);
        },
      };
    },

    show: (next: View, isOnTheMove = false) => {
      view = next;
      project = projectorOf(next);
      isMoving = isOnTheMove;
      markers.forEach(place);
    },
  };
};
