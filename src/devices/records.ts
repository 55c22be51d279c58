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

/** The last fix. Before the first one there are no coordinates. */
export type PositionRecord = {
  /** A new id means a new fix. */
  id?: number;
  latitude?: number | null;
  longitude?: number | null;
  /** Knots. */
  speed?: number;
  /** A tracker's time of fix, UTC; a hunter's has the small t. */
  fixTime?: string;
  fixtime?: string;
  status?: { gsmSignalStrength?: number };
  attributes?: {
    /** Percent, volts or a fraction of 1; `batteryValue` knows which. */
    batteryLevel?: number;
    charge?: boolean;
    /** A vehicle's mileage in metres. */
    totalDistance?: number;
    /** Readings of a vehicle's sensors. */
    [reading: string]: unknown;
  };
};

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

/** A tracker's settings as the server holds them. */
export type DeviceSettings = {
  /** The row's own id, not the tracker's. */
  id?: number;
  model?: string;
  /** Seconds; 0 = no trail. */
  trail_duration?: number;
  trail_color?: string;
  /** Seconds between two fixes. */
  update_interval?: number;
  last_update_interval?: number;
  /** Hours for which a short interval stays on. */
  duration?: number | null;
  speed_tracking?: number;
  hunt?: number;
  low_power_mode?: number;
  /** 0 to 4. */
  flashlight?: number;
  icon?: string | null;
  photo?: string | null;
  /** JSON text: {"sensors": SensorEntry[]}. */
  sensors?: string | null;
  /** A dog's breed. */
  detail?: string | null;
  birth?: string | null;
  gender?: string | null;
  weight?: number | null;
  height?: number | null;
  length?: number | null;
  chest?: number | null;
  neck?: number | null;
  registration_number?: string | null;
  low_battery_alarm?: number;
  geofence_alarm?: number;
  speed_limit?: number;
  stop_alarm?: number;
  unplug_alarm?: number;
  heat_alarm?: number;
  cool_alarm?: number;
  bark_detector?: number;
  bark_sensitivity?: number;
  [other: string]: unknown;
};

/** An own tracker, one that somebody shares with the user, or a fellow hunter's phone. */
export type DeviceRecord = {
  id: number;
  name: string;
  model?: string;
  /** "online", or anything else for offline. */
  status?: string;
  /** A tracker's IMEI. */
  uniqueId?: string;
  myDevice?: boolean;
  hunter?: boolean;
  /** Only people have one. */
  user_id?: number;
  sharingPosition?: boolean;
  /** Shared with the right to change settings and send commands. */
  sharingAdmin?: boolean;
  owner?: { account?: string };
  photo?: string | null;
  icon?: string | null;
  phone?: string | null;
  email?: string | null;
  attributes?: { color?: string | null };
  position?: PositionRecord | null;
  data?: DeviceSettings | null;
};

/** A device that has a place on the map. */
export type LocatedDevice = DeviceRecord & { position: PositionRecord & Point };

export type TrailPoint = Point & { id?: number };

export type DeviceTrail = { device_id: number; positions: TrailPoint[] };

export type HunterTrail = { user_id: number; device_id?: number; positions: TrailPoint[] };

export type BarkingTrail = {
  device_id: number;
  /** One line for each stretch in which the dog barked. */
  positions: TrailPoint[][];
  /** The points of the dog's trail that lie in those stretches. */
  position_ids?: number[];
};

export type BarkRecord = {
  device_id: number;
  /** Barks a minute. */
  bpm: number;
  /** 1 when the barking has ended. */
  stop?: number | string;
};

/** Another trail length for a while. */
export type TrailReset = {
  /** Seconds; -1 = none. */
  duration: number;
  /** ISO text. */
  expirationTime: string;
};

/** What a tracker model can be told to do. */
export type DeviceCommandRecord = {
  id: number;
  command_type: string;
  value: string | number;
  label?: string;
  model_name: string;
};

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
  /** By tracker id, as the next two. */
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
