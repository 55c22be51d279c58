import { Dimensions } from 'react-native';
import Supercluster from 'supercluster';
import type { LocatedDevice } from '../../devices/records';
import type { Point } from '../../resources/utils/geometry';
import type { ClusterPoint, MapRegion, OwnPosition } from '../records';

/** From this zoom on, heads that still have no room are spread around the middle of their group. */
const SPREAD_ZOOM = 18.5;

/** Points between the heads of a spread group, whatever their number. */
const SPACING = 38;

/**
 * Each head stands at this angle from the one before, like seeds in a sunflower: evenly spaced for
 * any number.
 */
const GOLDEN_ANGLE = Math.PI * (3 - Math.sqrt(5));

const degreesInPoint = ({ longitudeDelta }: MapRegion) =>
  longitudeDelta / Dimensions.get('window').width;

/** The zoom as map services count it: at 0 the world is 256 points wide. */
const zoomOf = (region: MapRegion) => Math.log2(360 / 256 / degreesInPoint(region));

/** Places for `count` heads around a middle, spaced for the region that the screen shows. */
const spread = ({ latitude, longitude }: Point, count: number, region: MapRegion): Point[] => {
  const across = degreesInPoint(region);
  const up = across * Math.cos((latitude * Math.PI) / 180);
  return Array.from({ length: count }, (_, place) => {
    const distance = SPACING * Math.sqrt(place + 1);
    const angle = place * GOLDEN_ANGLE;
    return {
      latitude: latitude + up * distance * Math.cos(angle),
      longitude: longitude + across * distance * Math.sin(angle),
    };
  });
};

const settings = {
  minZoom: 1,
  maxZoom: 20,
  minPoints: 2,
  extent: 512,
  nodeSize: 64,
  /**
   * Heads nearer than this are gathered: about a head's width, whatever the width of the window.
   */
  radius: 24,
};

export type Cluster = { id: number; center: Point; members: ClusterPoint[] };

/** The heads that the map draws one by one, and the groups of the others. */
export type Grouped = {
  devices: LocatedDevice[];
  me: OwnPosition | null;
  clusters: Cluster[];
  /**
   * For each head of a spread group: the middle of the group and the place where the head is drawn.
   */
  offsets: Map<LocatedDevice | OwnPosition, [middle: Point, place: Point]>;
};

/** Where a head is drawn: at its own position, or beside it when its group is spread. */
export const placeOn = (offsets: Grouped['offsets'], who: LocatedDevice | OwnPosition): Point => {
  const own = 'position' in who ? who.position : who;
  const { latitude, longitude } = offsets.get(who)?.[1] ?? own;
  return { latitude, longitude };
};

type Index = Supercluster<ClusterPoint['properties']>;

export const placeOfMember = ({ geometry }: Pick<ClusterPoint, 'geometry'>): Point => {
  const [longitude, latitude] = geometry.coordinates;
  return { latitude, longitude };
};

const toPoint = ({ latitude, longitude }: Point, properties: ClusterPoint['properties']) => ({
  type: 'Feature' as const,
  geometry: { type: 'Point' as const, coordinates: [longitude, latitude] },
  properties,
});

export const indexOf = (devices: LocatedDevice[], me: OwnPosition | null): Index => {
  const points = devices.map(device => toPoint(device.position, { device }));
  if (me) points.push(toPoint(me, { myMarker: true }));
  return new Supercluster<ClusterPoint['properties']>(settings).load(points);
};

/**
 * Twice the visible region, also of a turned map: heads just outside are there when the map is
 * dragged.
 */
const boxAround = (region: MapRegion): [number, number, number, number] => {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  const shrink = Math.cos((latitude * Math.PI) / 180);
  const across = Math.max(longitudeDelta, latitudeDelta / shrink);
  const up = across * shrink;
  return [longitude - across, latitude - up, longitude + across, latitude + up];
};

/**
 * Gathers heads that are close together. `maySpread` allows spread groups, which come after the
 * user has pressed a group too large for the overview.
 */
export const groupMarkers = (
  index: Index,
  me: OwnPosition | null,
  region: MapRegion,
  maySpread: boolean,
): Grouped => {
  const zoom = zoomOf(region);
  const isSpread = maySpread && zoom >= SPREAD_ZOOM;
  const grouped: Grouped = { devices: [], me: null, clusters: [], offsets: new Map() };

  const put = ({ properties }: Pick<ClusterPoint, 'properties'>) => {
    const device = properties.device as LocatedDevice | undefined;
    if (device) grouped.devices.push(device);
    else grouped.me = me;
    return device ?? (me as OwnPosition);
  };

  // A group's pin is wider than a head, so neighbours are gathered as if the map were two levels
  // further out.
  const level = Math.max(settings.minZoom, Math.round(zoom) - 2);
  for (const item of index.getClusters(boxAround(region), level)) {
    if (!item.properties.cluster) {
      put(item);
      continue;
    }
    const id = item.properties.cluster_id as number;
    const members = index.getLeaves(id, Number.POSITIVE_INFINITY);
    const center = placeOfMember(item);
    if (!isSpread) grouped.clusters.push({ id, center, members });
    else
      spread(center, members.length, region).forEach((place, at) => {
        grouped.offsets.set(put(members[at]), [center, place]);
      });
  }
  return grouped;
};
