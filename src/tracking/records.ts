import type {
  DeviceCommandRecord,
  DeviceRecord,
  HunterTrail,
  TrailReset,
} from '../devices/records';
import type { Point } from '../resources/utils';

export const SET_ALL_COMMANDS = 'SET_ALL_COMMANDS';
export const SET_USER_SPEED = 'SET_USER_SPEED';

export const hunterInfoActionType = {
  setHunterLoading: 'SET_HUNTER_LOADING',
  setHunterData: 'SET_HUNTER_DATA',
  setDeviceInfo: 'SET_DEVICE_INFO',
  setHunterInfoVisible: 'SET_HUNTER_INFO_VISIBLE',
  setHunterTrail: 'SET_HUNTER_TRAIL',
  setHunterTrailColor: 'SET_HUNTER_TRAIL_COLOR',
  setHunterTrailDuration: 'SET_HUNTER_TRAIL_DURATION',
  setRestHunterTrailDuration: 'SET_RESET_HUNTER_TRAIL_DURATION',
  setHunterBatteryLevel: 'SET_HUNTER_BATTERY_LEVEL',
  setHunterSignalStrength: 'SET_HUNTER_SIGNAL_STRENGTH',
  setHistoryPanelStatus: 'SET_HISTORY_ACTIVE',
  setHistoryActiveIndex: 'SET_HISTORY_ACTIVE_INDEX',
  setHistoryActiveSliderIndex: 'SET_HISTORY_ACTIVE_SLIDER_INDEX',
  setHistoryMotionSpeed: 'SET_HISTORY_MOTION_SPEED',
  setHistoryData: 'SET_HISTORY_DATA',
  resetHistoryData: 'RESET_HISTORY_DATA',
  setShowInProfile: 'SET_SHOW_IN_PROFILE',
  setVibroInfoVisible: 'SET_VIBRO_INFO_VISIBLE',
  setHistoryBarkingTrails: 'GET_HISTORY_BARKING_TRAILS',
  setHunterExtraData: 'SET_HUNTER_INFO_EXTRA_DATA',
  setShowDogsExtendedModal: 'SET_SHOW_DOGS_EXTENDED_MODAL',
} as const;

export const hunterType = {
  setHunterData: 'SET_HUNTER_DATA',
  updateHunterData: 'UPDATE_HUNTER_DATA',
} as const;

export const sharingActionType = {
  startDeviceSharing: 'START_DEVICE_SHARING',
  endDeviceSharing: 'END_DEVICE_SHARING',
  startUserSharing: 'START_USER_SHARING',
  endUserSharing: 'END_USER_SHARING',
  getDeviceTrails: 'GET_DEVICE_TRAILS',
  getHunterTrails: 'GET_HUNTER_TRAILS',
  getBarkingTrails: 'GET_BARKING_TRAILS',
} as const;

/** Whom the info panel shows: a device, a fellow hunter, or the user (`isMy`, without an `id`). */
export type ShownRecord = Partial<DeviceRecord> & {
  isMy?: boolean;
  created?: null;
  latitude?: number;
  longitude?: number;
  country?: string;
  /** When the position was taken. */
  lastUpdate?: string;
};

export type HunterData = ShownRecord & {
  /** What the user may tell this tracker to do. */
  commands: DeviceCommandRecord[];
};

export type HistoryPoint = Point & {
  id: string;
  /** km/h. */
  speed: number;
  distance?: number;
  batteryLevel?: number;
  address: string | null;
  /** UTC without zone. */
  time: string;
  isDogBarked: boolean;
};

export type HistoryRoute = {
  /** Oldest first. */
  coords: HistoryPoint[];
  nodes: never[];
  /** km. */
  totalDistance: number;
  /** km/h. */
  topSpeed: number;
  /** Seconds. */
  barkingTime: number | false;
  /** Barks a minute. */
  bpm: number;
};

/**
 * A setting of trails, by user id. An empty list in its place means that nothing was ever chosen;
 * the backend is told so, too.
 */
type ByUserId<Setting> = Record<string, Setting>;

/** Whether the user has ever chosen. Before that no trail of a fellow hunter is drawn. */
export const isChosen = (settings: ByUserId<unknown>) => !Array.isArray(settings);

export type HunterInfoState = {
  isLoading: boolean;
  hunterData: HunterData | null;
  /** The device whose information or settings screen is open. */
  deviceInfo: ShownRecord | null;
  trail: unknown[];
  trails: HunterTrail[];
  trailColors: ByUserId<string>;
  /** Seconds; 0 = no trail. */
  trailDurations: ByUserId<number>;
  trailResetDurations: ByUserId<TrailReset>;
  /** The phone's own battery, from 0 to 1. */
  batteryLevel: number | null;
  signalStrength: number | null;
  historyPanelStatus: boolean;
  historyActiveIndex: number;
  historyActiveSliderIndex: number;
  /** The speed of the playback: milliseconds a step. */
  historyMotionSpeed: number;
  /** The loaded route, as the only entry. */
  historyData: HistoryRoute[];
  historyBarkingTrails: Point[][];
  showInProfile: { id: number; [detail: string]: unknown }[];
  hunterInfoVisible: boolean;
  /** When the info panel last opened or closed, in milliseconds. */
  hunterInfoBSTS: number;
  vibroInfoVisible: boolean;
  dogsExtentedModal: boolean;
  allCommands: DeviceCommandRecord[];
  /** Metres a second. */
  userSpeed: number;
};
