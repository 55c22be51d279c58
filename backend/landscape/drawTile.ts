import { type Order, paint } from './painters';
import { pictureNamed } from './pictureStore';
import { type MapStyle, tileBounds } from './tiles';

interface Tile {
  z: number;
  x: number;
  y: number;
  style: MapStyle;
  /** Pixels to a side: 256, or 512 for sharp screens. */
  size?: number;
}

/** A picture of any piece of the landscape, drawn away from the main thread and kept. */
export const requestMap = (order: Order): Promise<Buffer> => {
  const { bounds, width, height, styles, format } = order;
  const { west, south, east, north } = bounds;
  const key = [west, south, east, north, width, height, styles, format].join(' ');
  return pictureNamed(key, () => paint(order));
};

/** A map tile as PNG. */
export const requestTile = ({ z, x, y, style, size = 256 }: Tile): Promise<Buffer> =>
  requestMap({
    bounds: tileBounds(z, x, y),
    width: size,
    height: size,
    styles: [style],
    format: 'png',
  });
