import { type Spot, toPlace } from '../world/spot';

export type Area = {
  id: number;
  kind: 'ground' | 'part' | 'dog';
  user_id: number;
  /** 0 for an area that belongs to the user alone. */
  team_id: number;
  /** The hunting ground in which a part lies. */
  ground_id?: number;
  name: string;
  /** For a part its kind: "sub_area" or "forbidden_area". */
  description: string;
  /** The outline as a POLYGON text, latitude before longitude. */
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

/** The demo user's hunting ground with what lies in it, the yard of his dogs, and his teams' grounds. */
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
    attributes: {
      color: '#3c35e0',
      exitAlarm: true,
      enterAlarm: false,
      dogs: '7101',
      users: '1001',
    },
  },
  {
    id: 705,
    kind: 'ground',
    user_id: 1001,
    team_id: 601,
    name: 'Long lake',
    description: '',
    area: outline(
      [-6100, -900],
      [-6400, 900],
      [-5300, 2100],
      [-3700, 1900],
      [-2600, 900],
      [-2700, -800],
      [-3900, -1500],
      [-5200, -1400],
    ),
    attributes: { color: '#3c35e0' },
  },
  {
    id: 706,
    kind: 'ground',
    user_id: 1002,
    team_id: 602,
    name: 'Koppången',
    description: '',
    area: outline(
      [2500, -1600],
      [2300, 300],
      [3100, 1700],
      [4800, 2100],
      [6200, 1000],
      [6000, -900],
      [4700, -2000],
    ),
    attributes: { color: '#16840d' },
  },
  {
    id: 707,
    kind: 'part',
    user_id: 1002,
    team_id: 602,
    ground_id: 706,
    name: 'Farm',
    description: 'forbidden_area',
    area: outline([3300, -700], [3400, 100], [4300, 200], [4400, -600]),
    attributes: { color: '#cb1515' },
  },
  {
    id: 708,
    kind: 'ground',
    user_id: 1006,
    team_id: 603,
    name: 'Bear mountain',
    description: '',
    area: outline([-1900, 2600], [-1500, 4600], [600, 5200], [2100, 4300], [1700, 2700]),
    attributes: { color: '#9300ff' },
  },
  {
    id: 709,
    kind: 'ground',
    user_id: 1003,
    team_id: 604,
    name: 'Grouse moor',
    description: '',
    area: outline([-2600, -5200], [-2300, -3600], [-400, -3300], [300, -4700], [-1100, -5600]),
    attributes: { color: '#8a5a2b' },
  },
];
