import { Dimensions } from 'react-native';
import Supercluster from 'supercluster';
import type { LocatedDevice } from '../../devices/records';
import type { Point } from '../../resources/utils/calculateCourse';
import { getZoomFromRegion } from '../camera/view';
import type { ClusterPoint, MapRegion, OwnPosition } from '../records';

/** From this zoom on, the members of groups that can't be parted stand round their middle. */
const SPREAD_ZOOM = 18;

/** Points; leaves each head its room, however many there are. */
const SPACING = 38;

/** The angle at which seeds stand in a sunflower. */
const GOLDEN_ANGLE = Math.PI * (3 - Math.sqrt(5));

/** Places for so many heads round a middle, as seen in the region. */
const spread = (
  { latitude, longitude }: Point,
  count: number,
  { longitudeDelta }: Pick<MapRegion, 'longitudeDelta'>,
): Point[] => {
  const across = longitudeDelta / Dimensions.get('window').width;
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
};

export type Cluster = { id: number; center: Point; members: ClusterPoint[] };

/** What the map draws. */
export type Grouped = {
  devices: LocatedDevice[];
  me: OwnPosition | null;
  clusters: Cluster[];
  /** From the middle of a spread group to its members. */
  threads: [Point, Point][];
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
  const radius = Dimensions.get('window').width * 0.06;
  return new Supercluster<ClusterPoint['properties']>({ ...settings, radius }).load(points);
};

/** Twice the view: who waits just outside is there when the map is dragged. */
const boxAround = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  [
    longitude - longitudeDelta,
    latitude - latitudeDelta,
    longitude + longitudeDelta,
    latitude + latitudeDelta,
  ] as [number, number, number, number];

/** `maySpread` once the user has opened a group too large for the overview of its members. */
export const groupMarkers = (
  index: Index,
  me: OwnPosition | null,
  region: MapRegion,
  maySpread: boolean,
): Grouped => {
  const zoom = Math.max(settings.minZoom, getZoomFromRegion(region));
  const isSpread = maySpread && zoom >= SPREAD_ZOOM;
  const grouped: Grouped = { devices: [], me: null, clusters: [], threads: [] };

  const put = ({ properties }: Pick<ClusterPoint, 'properties'>, place?: Point) => {
    const device = properties.device as LocatedDevice | undefined;
    if (!device) grouped.me = me && place ? { ...me, ...place } : me;
    else if (!place) grouped.devices.push(device);
    else grouped.devices.push({ ...device, position: { ...device.position, ...place } });
  };

  // A group's pin is wider than a head: it gathers what is near one level further out.
  for (const item of index.getClusters(boxAround(region), Math.floor(zoom) - 1)) {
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
        put(members[at], place);
        grouped.threads.push([center, place]);
      });
  }
  return grouped;
};
