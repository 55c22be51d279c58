import type { Size, Square } from '../../platform/pictureEditor.types';

/**
 * The picture's place in the frame: the distance between their centres, and the zoom from the first
 * size.
 */
export type Framing = { x: number; y: number; zoom: number };

const MAX_ZOOM = 4;

/** The picture's first size, in which it just covers the square frame. */
export const covering = ({ width, height }: Size, frame: number): Size => {
  const scale = frame / Math.min(width, height);
  return { width: width * scale, height: height * scale };
};

/** Zooms so that the point of the picture under the finger or the mouse stays where it is. */
export const zoomAt = ({ x, y, zoom }: Framing, point: { x: number; y: number }, next: number) => {
  'worklet';
  const growth = next / zoom;
  return {
    x: point.x - (point.x - x) * growth,
    y: point.y - (point.y - y) * growth,
    zoom: next,
  };
};

const clamp = (value: number, limit: number) => {
  'worklet';
  return Math.min(Math.max(value, -limit), limit);
};

/** The nearest framing in which the picture fills the frame. */
export const filling = ({ x, y, zoom }: Framing, picture: Size, frame: number): Framing => {
  'worklet';
  const allowed = Math.min(Math.max(zoom, 1), MAX_ZOOM);
  return {
    x: clamp(x * (allowed / zoom), (picture.width * allowed - frame) / 2),
    y: clamp(y * (allowed / zoom), (picture.height * allowed - frame) / 2),
    zoom: allowed,
  };
};

/** The part of the picture inside the frame. */
export const framedSquare = ({ x, y, zoom }: Framing, picture: Size, frame: number): Square => {
  const width = picture.width * zoom;
  const height = picture.height * zoom;
  return {
    left: ((width - frame) / 2 - x) / width,
    top: ((height - frame) / 2 - y) / width,
    side: frame / width,
  };
};
