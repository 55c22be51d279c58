import { type Spot, toPlace } from './spot';

export type Area = {
  id: number;
  kind: 'ground' | 'part' | 'dog';
  user_id: number;
  /** 0 for what belongs to the user alone. */
  team_id: number;
  /** Of a part. */
  ground_id?: number;
  name: string;
  /** Of a part: which kind it is. */
  description: string;
  /** Latitude first. */
  area: string;
  attributes: Record<string, unknown>;
};

const outline = (...corners: [east: number, north: number][]) => {
  const places = corners.map(([x, y]): Spot => ({ x, y })).map(toPlace);
  const texts = places.map(
    ({ latitude, longitude }) => `${latitude.toFixed(6)} ${longitude.toFixed(6)}`,
  );
  return `POLYGON((${texts.join(', ')}))`;
};

const own = { user_id: 1001, team_id: 0 };

/** The demo user's hunting ground with what lies in it, and the yard that his dogs stay in. */
export const demoAreas: Area[] = [
  {
    ...own,
    id: 701,
    kind: 'ground',
    name: 'North ground',
    description: 'test_geofence_description',
    area: outline(
      [-1500, -1100],
      [-1750, 150],
      [-1300, 1250],
      [-200, 1650],
      [1100, 1400],
      [1650, 500],
      [1500, -700],
      [500, -1400],
      [-600, -1250],
    ),
    attributes: { color: '#fdaf00' },
  },
  {
    ...own,
    id: 702,
    kind: 'part',
    ground_id: 701,
    name: 'Nature reserve',
    description: 'forbidden_area',
    area: outline([700, 500], [1250, 650], [1350, 150], [900, -50]),
    attributes: { color: '#cb1515' },
  },
  {
    ...own,
    id: 703,
    kind: 'part',
    ground_id: 701,
    name: 'Moose stand',
    description: 'sub_area',
    area: outline([-1200, 300], [-950, 1000], [-200, 1150], [-350, 450]),
    attributes: { color: '#9300ff' },
  },
  {
    ...own,
    id: 704,
    kind: 'dog',
    name: 'Cabin yard',
    description: '',
    area: outline([850, -300], [1080, -270], [1120, -560], [880, -620]),
    attributes: { color: '#3c35e0', exitAlarm: true, enterAlarm: false, dogs: '', users: '1001' },
  },
];
