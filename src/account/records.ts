import type {
  EditedPoi,
  EditingGeofence,
  GeofenceRecord,
  GeoMode,
  SubAreaType,
  TagRecord,
} from '../annotations/records';
import { type Described, flag, type Kind, number, partial, text } from '../api/record';

export const SET_CREDENTIALS = 'SET_CREDENTIALS';
export const SET_REMEMBER_ME = 'SET_REMEMBER_ME';
export const SET_TOKEN = 'SET_TOKEN';
export const SET_USER = 'SET_USER';
export const UPDATE_USER_SETTING = 'UPDATE_USER_SETTING';
export const SET_UNSENT_OF = 'SET_UNSENT_OF';
export const SET_USER_RE_LOGGED_IN = 'SET_USER_RE_LOGGED_IN';
export const SET_USER_GSM_SIGNAL = 'SET_USER_GSM_SIGNAL';
export const GET_LATEST_FIRMWARE = 'GET_LATEST_FIRMWARE';
export const GET_FIRMWARE_VERSIONS = 'GET_FIRMWARE_VERSIONS';
export const SET_SHOW_REVIEW_MODAL = 'SET_SHOW_REVIEW_MODAL';
export const SET_SHOW_GUIDE_DOCS_MODAL = 'SET_SHOW_GUIDE_DOCS_MODAL';
export const SET_USER_ALARMS = 'SET_USER_ALARMS';
export const SET_FINGERPRINT_AUTH_STATUS = 'SET_FINGERPRINT_AUTH_STATUS';
export const SET_BACKGROUND_GEO_LOCATION_ACTIVE = 'SET_BACKGROUND_GEO_LOCATION_ACTIVE';
export const SET_BACKGROUND_GEO_LOCATION_ASKED = 'SET_BACKGROUND_GEO_LOCATION_ASKED';
export const SET_BACKGROUND_GEO_LOCATION_INTERVAL = 'SET_BACKGROUND_GEO_LOCATION_INTERVAL';

/** The account as the backend gives it; an empty record while nobody is signed in. */
export const userRecord = partial({
  id: number,
  /** The same id under the name that other records use for their owner. */
  user_id: number,
  name: text,
  first_name: text,
  last_name: text,
  email: text,
  phone: text,
  address: text,
  zipcode: text,
  city: text,
  /** The country's code of two letters. */
  country: text,
  language: text,
  /** File name of the user's photo. */
  photo: text,
  /** Name of an avatar; "undefined" and "null" mean none. */
  icon: text,
  trail_color: text,
  /** Length of the trail on the map, in seconds. */
  trail_duration: number,
  sharingPosition: flag,
  /** The id of the user's account at the subscription backend. */
  mms_user_id: number,
  JSESSIONID: text,
  PHPSESSID: text,
  created_at: text,
  /** How often the user has signed in. */
  logged: number,
  /** JSON text: the answer to the rating prompt for each platform. */
  review: text,
  /** 1 once the prompt for the guides has been answered. */
  showed_guide_popup: number,
  /** Type codes of unwanted notifications, joined by commas. */
  block_notifications: text,
  /** The e-mail address that also gets the notifications. */
  fwd_email: text,
});

export type UserRecord = Described<typeof userRecord>;

/** Reads an account. Anything else in its place is a failure, and the stored record stays. */
export const accountRecord: Kind<UserRecord> = given => {
  const user = userRecord(given);
  return Number(user?.id) > 0 ? user : undefined;
};

/** A version of the trackers' firmware; `value` is its id. */
export const firmwareRecord = partial({ value: number, name: text });
export type FirmwareRecord = Described<typeof firmwareRecord>;

export type UserState = {
  /** The password lies in the phone's secure store, never here. */
  credentials: { username: string };
  /**
   * Whether the login form is to fill itself in: "1" or "0"; the number 0 until the first choice.
   */
  rememberMe: string | number;
  /** The phone's address for push messages. */
  token: string;
  data: UserRecord;
  /** The id of a user who was refused: what he has not sent yet waits for him. 0 without one. */
  unsentOf: number;
  userGsmSignal: number | null;
  alarms: unknown[];
  pois: TagRecord[];
  backgroundGeoLocationActive: boolean;
  backgroundGeoLocationAsked: boolean;
  backgroundGeoLocationInterval: number;
  editingGeoFenceStatus: boolean;
  editingGeoFence: EditingGeofence;
  /** The active team's hunting grounds. */
  geofences: GeofenceRecord[];
  dogsGeofences: GeofenceRecord[];
  geofenceMode: GeoMode;
  subAreaType: SubAreaType | false;
  editingPoi: EditedPoi;
  /** True when signing in by finger or face is switched on. */
  fingerPrintAuthStatus: boolean;
  /** Counts refused sign-ins that the app has tried by itself, from -1. */
  reLoggedIn: number;
  showReviewModal: boolean;
  showGuideDocsModal: boolean;
  latestFirmware: FirmwareRecord | false;
  firmwareVersions: FirmwareRecord[];
};
