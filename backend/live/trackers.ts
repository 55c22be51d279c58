/**
 * A tracker as the backend keeps it, without its position, which the simulation in `world/` gives.
 */
export type Tracker = {
  id: number;
  /** The IMEI, which also stands on its box. */
  uniqueId: string;
  ownerId: number;
  name: string;
  model: string;
  /** Whether the owner shares the tracker's position with others. */
  sharingPosition: boolean;
  /** Users who may change its settings as its owner does. */
  admins: Set<number>;
  photo: string | null;
  icon: string;
  /** Colour of the ring around the photo. */
  color: string;
  /** The tracker's settings, by the names that the app uses. */
  settings: Record<string, unknown>;
};

type Looks = { icon: string; trail: string } & Partial<Tracker>;

export const imeiOf = (id: number) => `860000000000${id}`;

export const tracker = (
  id: number,
  ownerId: number,
  name: string,
  model: string,
  { icon, trail, settings, ...rest }: Looks,
): Tracker => ({
  id,
  uniqueId: imeiOf(id),
  ownerId,
  name,
  model,
  sharingPosition: true,
  admins: new Set(),
  photo: null,
  icon,
  color: '#eded37',
  ...rest,
  settings: {
    trail_duration: 3600,
    trail_color: trail,
    update_interval: 5,
    duration: null,
    last_update_interval: 30,
    speed_tracking: 0,
    hunt: 0,
    low_power_mode: 0,
    flashlight: 0,
    sensors: null,
    detail: '',
    birth: null,
    gender: null,
    weight: null,
    height: null,
    length: null,
    chest: null,
    neck: null,
    registration_number: '',
    low_battery_alarm: 1,
    geofence_alarm: 0,
    speed_limit: 0,
    stop_alarm: 0,
    unplug_alarm: 0,
    heat_alarm: 0,
    cool_alarm: 0,
    bark_detector: 1,
    bark_sensitivity: 5,
    ...settings,
  },
});

/** The two sensor places of a vehicle; at the second no sensor is bound yet. */
const sensors = [
  {
    type: 'bleTemp1',
    name: 'Dog box',
    tem: 't1',
    hum: 'h1',
    temperature: 4.1,
    humidity: 60,
    temUpdate: '',
    humUpdate: '',
    macAddress: 'A1B2C3D4E5F6',
  },
  { type: 'bleTemp2', name: 'Freezer', tem: 't2', hum: 'h2', macAddress: '' },
];

const bella = {
  detail: 'Beagle',
  birth: '2021-05-01',
  gender: 'F',
  weight: 12,
  height: 35,
  length: 60,
  chest: 55,
  neck: 35,
};

/** The demo's trackers. Each backend gets records of its own, as users change them. */
export const createTrackers = (): Tracker[] => [
  tracker(101, 1001, 'Bella', 'Korvalun Vinto', {
    icon: 'beagle-red',
    trail: '#CE6619',
    settings: bella,
  }),
  tracker(102, 1001, 'Rex', 'Korvalun Vinto', {
    icon: 'husky-blue',
    trail: '#285ae6',
    settings: { geofence_alarm: 1 },
  }),
  tracker(103, 1001, 'Ronja', 'Korvalun Dovra', { icon: 'fox-yellow', trail: '#ebc74c' }),
  tracker(104, 1001, 'Truck', 'Korvalun Kallo', {
    icon: 'car',
    trail: '#8b07e8',
    sharingPosition: false,
    settings: { registration_number: 'ABC123', sensors: JSON.stringify({ sensors }) },
  }),
  tracker(301, 1002, 'Tyra', 'Korvalun Semli Pro 4G', {
    icon: 'dalmatian',
    trail: '#6be664',
    admins: new Set([1001]),
  }),
  tracker(302, 1003, 'Zorro', 'Korvalun Vinto', {
    icon: 'bear-green',
    trail: '#4cc6eb',
    settings: { detail: 'Jämthund', birth: '2019-11-12', gender: 'M', weight: 30, height: 60 },
  }),
];
