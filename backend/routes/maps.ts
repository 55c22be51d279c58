/*
 * Answers map requests with pictures: single tiles by zoom, column and row, and WMS images by
 * bounding box. Both handlers check their input first, then ask the landscape code for the bytes
 * and wrap them with picture, which lets clients cache them for a day. Tiles can be redirected to
 * another server by an environment variable, while WMS images are drawn here in either case.
 */
import { requestMap, requestTile } from '../landscape/drawTile';
import type { MapStyle } from '../landscape/tiles';
import { type Call, openRoute, type Reply, reply } from '../router';

const LARGEST_SIDE = 2048;
const DAY = 24 * 60 * 60;

const picture = (bytes: Uint8Array, type: string): Reply => ({
  headers: { 'content-type': type, 'cache-control': `max-age=${DAY}` },
  body: bytes,
});

const styles: MapStyle[] = ['standard', 'aerial', 'topographic', 'hybrid', 'terrain', 'cadaster'];

const baseTile = async ({ params, query }: Call) => {
  const [z, x, y] = [params.z, params.x, params.y].map(Number);
  const style = styles.find(name => name === params.style);
  // Number makes NaN of text that is no number, and isInteger rejects that as well as fractions.
  if (!style || ![z, x, y].every(Number.isInteger) || z < 0 || z > 22)
    return reply('Bad tile', 400);
  const outside = process.env.TILES_FROM;
  if (outside) {
    // Placeholders of one letter are filled from the route, so {z}/{x}/{y} becomes 5/17/9 for zoom
    // 5, column 17 and row 9. A longer one, such as {style}, doesn't match and stays as it is.
    const location = outside.replace(/{(\w)}/g, (_, name) => params[name] ?? '');
    return { status: 302, headers: { location }, body: '' };
  }
  const size = query.get('size') === '512' ? 512 : 256;
  return picture(await requestTile({ z, x, y, style, size }), 'image/png');
};

/** The styles in which layers of the map services are drawn here. */
const grounds: Record<string, MapStyle> = {
  Jaktkarta: 'topographic',
  orto_farg_kombinerad: 'orthophoto',
  'topo-no': 'norwegian',
  'topo-fi': 'finnish',
  otm: 'open',
};

const stylesOf = (layers: string[]): MapStyle[] => {
  // Names like cadaster-x or x_fastigheter add the boundary lines once, after the grounds,
  // wherever they stood in the request. Names that match nothing vanish in flatMap; if no style is
  // left, wms refuses the request.
  const hasLines = layers.some(name => /^cadaster-|_fastigheter$/.test(name));
  const ground = layers.flatMap(name => grounds[name] ?? []);
  return hasLines ? [...ground, 'cadaster'] : ground;
};

/** WMS 1.3.0 GetMap in EPSG:3857, as far as the app asks for it. */
const wms = async ({ query }: Call) => {
  // Missing numbers need no check of their own: a missing bbox leaves south, east and north
  // undefined and a missing width becomes 0, so the comparisons in isSound fail.
  const [west, south, east, north] = (query.get('bbox') ?? '').split(',').map(Number);
  const [width, height] = ['width', 'height'].map(name => Number(query.get(name)));
  const styles = stylesOf((query.get('layers') ?? '').split(','));
  const isSound =
    west < east &&
    south < north &&
    width > 0 &&
    height > 0 &&
    Math.max(width, height) <= LARGEST_SIDE &&
    styles.length > 0;
  if (!isSound) return reply('Bad map request', 400);
  const format = query.get('format') === 'image/jpeg' ? 'jpeg' : 'png';
  const bounds = { west, south, east, north };
  return picture(await requestMap({ bounds, width, height, styles, format }), `image/${format}`);
};

export const maps = [
  openRoute('GET', 'tiles/:style/:z/:x/:y', baseTile),
  openRoute('GET', 'tilecache/wms', wms),
  openRoute('GET', 'metria/wms', wms),
];
