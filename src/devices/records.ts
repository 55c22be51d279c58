import {
  type Described,
  flag,
  type Kind,
  list,
  number,
  openRecord,
  optional,
  orElse,
  partial,
  place,
  record,
  text,
} from '../api/record';
import type { MapRegion } from '../map/records';
import type { Point } from '../resources/utils';

export const GET_DEVICES = 'GET_DEVICES';
export const GET_BARKING_DEVICES = 'GET_BARKING_DEVICES';
export const GET_BARKING_DEVICES_BPM = 'GET_BARKING_DEVICES_BPM';
export const UPDATE_BARKING_DEVICES = 'UPDATE_BARKING_DEVICES';
export const UPDATE_BARKING_DEVICES_BPM = 'UPDATE_BARKING_DEVICES_BPM';
export const UPDATE_BARKING_DEVICES_TO_STOP = 'UPDATE_BARKING_DEVICES_TO_STOP';
export const UPDATE_DEVICE_SHARING = 'UPDATE_DEVICE_SHARING';
export const SINGLE_LOCATE_UPDATE = 'SINGLE_LOCATE_UPDATE';
export const SET_DOGS_ON_RELEASE = 'SET_DOGS_ON_RELEASE';
export const SET_ACTIVE_DEVICE = 'SET_ACTIVE_DEVICE';
export const SET_UPGRADING_DEVICES = 'SET_UPGRADING_DEVICES';
export const SET_DEVICE_TO_RERENDER = 'SET_DEVICE_TO_RERENDER';
export const SET_HUNTER_TO_RERENDER = 'SET_HUNTER_TO_RERENDER';
export const SET_OLD_BARKING = 'SET_OLD_BARKING';
export const SET_GEOFENCE_PIN = 'SET_GEOFENCE_PIN';

export const hunterInfoActionType = {
  setHunterData: 'SET_HUNTER_DATA',
  setDeviceTrailColor: 'SET_DEVICE_TRAIL_COLOR',
  setDeviceTrailDuration: 'SET_DEVICE_TRAIL_DURATION',
  setDeviceResetTrailDuration: 'SET_DEVICE_RESET_TRAIL_DURATION',
} as const;

/**
 * What a tracker reports with its position. The readings of a vehicle's sensors lie beside these
 * members, under the names that `SensorEntry` holds.
 */
const readings = openRecord({
  /** Percent, volts or a fraction of 1; `batteryValue` knows which. */
  batteryLevel: optional(number),
  charge: optional(flag),
  /** A vehicle's mileage in metres. */
  totalDistance: optional(number),
});

/** The last fix. Before a tracker's first fix there are no coordinates. */
const positionRecord = partial({
  /** A new id means a new fix. */
  id: number,
  ...place,
  /** Knots. */
  speed: number,
  /** When the fix was taken, UTC: `fixTime` for a tracker, `fixtime` for a hunter. */
  fixTime: text,
  fixtime: text,
  status: partial({ gsmSignalStrength: number }),
  attributes: readings,
});
export type PositionRecord = Described<typeof positionRecord>;

/** One temperature sensor of a vehicle. */
export type SensorEntry = {
  type: string;
  name?: string;
  /** Where `position.attributes` holds its temperature and humidity. */
  tem: string;
  hum: string;
  temperature?: number | string;
  humidity?: number;
  /** The phone's local time of the last change. */
  temUpdate?: string;
  humUpdate?: string;
  macAddress?: string;
  [other: string]: unknown;
};

/** 1 or 0. Some settings come as true or false. */
const onOff: Kind<number> = given => number(typeof given === 'boolean' ? Number(given) : given);

/** A tracker's settings as the server holds them. */
export const deviceSettings = partial({
  /** The id of the settings, not that of the tracker. */
  id: number,
  /** The IMEI. */
  uniqueid: text,
  model: text,
  /** Seconds; 0 = no trail. */
  trail_duration: number,
  trail_color: text,
  /** Seconds between two fixes. */
  update_interval: number,
  last_update_interval: number,
  /** Hours for which a short interval stays on. */
  duration: number,
  speed_tracking: onOff,
  hunt: onOff,
  low_power_mode: onOff,
  /** The light's level: 0 for off, up to 4. */
  flashlight: number,
  icon: text,
  photo: text,
  /** JSON text: {"sensors": SensorEntry[]}. */
  sensors: text,
  /** A dog's breed. */
  detail: text,
  birth: text,
  gender: text,
  weight: number,
  height: number,
  length: number,
  chest: number,
  neck: number,
  registration_number: text,
  low_battery_alarm: onOff,
  geofence_alarm: onOff,
  speed_limit: number,
  stop_alarm: onOff,
  unplug_alarm: onOff,
  heat_alarm: number,
  cool_alarm: number,
  bark_detector: onOff,
  bark_sensitivity: number,
});
export type DeviceSettings = Described<typeof deviceSettings>;

/** An own tracker, one that somebody shares with the user, or a fellow hunter's phone. */
export const deviceRecord = record({
  id: number,
  name: orElse(text, ''),
  model: optional(text),
  /** "online", or anything else for offline. */
  status: optional(text),
  /** A tracker's IMEI. */
  uniqueId: optional(text),
  myDevice: optional(flag),
  hunter: optional(flag),
  /** Only people have a user id. */
  user_id: optional(number),
  sharingPosition: optional(flag),
  /** Shared with the right to change settings and send commands. */
  sharingAdmin: optional(flag),
  owner: optional(partial({ account: text })),
  photo: optional(text),
  icon: optional(text),
  phone: optional(text),
  email: optional(text),
  attributes: optional(partial({ color: text })),
  position: optional(positionRecord),
  data: optional(deviceSettings),
});
export type DeviceRecord = Described<typeof deviceRecord>;

/** A device that has a place on the map. */
export type LocatedDevice = DeviceRecord & { position: PositionRecord & Point };

export const trailPoint = record({ ...place, id: optional(number) });
export type TrailPoint = Described<typeof trailPoint>;

const line = orElse(list(trailPoint), []);

export const deviceTrail = record({ device_id: number, positions: line });
export type DeviceTrail = Described<typeof deviceTrail>;

export const hunterTrail = record({
  user_id: number,
  device_id: optional(number),
  positions: line,
});
export type HunterTrail = Described<typeof hunterTrail>;

export const barkingTrail = record({
  device_id: number,
  /** One line for each stretch in which the dog barked. */
  positions: orElse(list(line), []),
  /** The points of the dog's trail that lie in those stretches. */
  position_ids: optional(list(number)),
});
export type BarkingTrail = Described<typeof barkingTrail>;

export const barkRecord = record({
  device_id: number,
  /** Barks a minute. */
  bpm: orElse(number, 0),
  /** 1 when the barking has ended. */
  stop: optional(number),
});
export type BarkRecord = Described<typeof barkRecord>;

/** A trail that was cleared, and now grows until it has its length again. */
export type TrailReset = {
  /** The length in seconds; -1 when the trail isn't cleared. */
  duration: number;
  /** When the trail has its length again, as ISO text. */
  expirationTime: string;
};

/** The colour of every trail until its owner chooses another one. */
export const TRAIL_COLOR = '#CE6619';

/** A command that a model of trackers knows. A vibration is sent back with all that the list holds of it. */
export const deviceCommandRecord = openRecord({
  id: number,
  command_type: text,
  value: orElse(text, ''),
  label: optional(text),
  model_name: text,
});
export type DeviceCommandRecord = Described<typeof deviceCommandRecord>;

export type UpgradingDevice = {
  deviceId: number;
  /** Milliseconds. */
  lastUpdateTS: number;
};

export type DevicesState = {
  devices: DeviceRecord[];
  /** The device that the settings screens and the next camera move are about. */
  activeDevice: DeviceRecord | null;
  deviceIdToRerender: number | null;
  hunterIdToRerender: number | null;
  /** By tracker id, as the next two members. */
  trailColors: Record<string, string>;
  trailDurations: Record<string, number>;
  trailResetDurations: Record<string, TrailReset>;
  trails: DeviceTrail[];
  barkingTrails: BarkingTrail[];
  barkingDevices: number[];
  barkingDevicesBpm: BarkRecord[];
  barkingDevicesToStop: BarkRecord[];
  shouldRedraw: boolean;
  shouldRedrawHunterMarker: boolean;
  /** A place to show for a moment. */
  oldBarking: MapRegion | false;
  geofencePin: MapRegion | false;
  /** The phone's local time of the last refresh. */
  lastFetch: string | false;
  lastSingleLocate: string | false;
  dogsOnRelease: number[];
  upgradingDevices: UpgradingDevice[];
};
