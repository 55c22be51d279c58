export type LocationFix = {
  coords: {
    latitude: number;
    longitude: number;
    /** Metres. */
    accuracy: number;
    /** Metres a second. */
    speed?: number;
    /** Degrees from north, clockwise. */
    heading?: number;
    altitude?: number;
  };
  timestamp: number | string;
};

export type TrackingMode = {
  /** Whether tracking goes on while the app is closed, and starts with the phone. */
  inBackground: boolean;
  /** What an Android phone shows for as long as it tracks. */
  notification: { title: string; text: string; sticky: boolean };
};

export type TrackingSettings = TrackingMode & {
  /** Where the service uploads each fix at once and by itself, with `params` beside it. */
  upload: {
    url: string;
    params: { timezone: string; userId?: number };
    headers: Record<string, string>;
  };
  /** Why the app asks for the position all the time. */
  rationale: { title: string; message: string; positiveAction: string; negativeAction: string };
};

export type LocationProvider = {
  /** 0 not asked yet, 1 restricted, 2 denied, 3 always, 4 while in use. */
  status: number;
  /** The phone's location services as a whole. */
  enabled: boolean;
  /** 0 precise, 1 approximate. */
  accuracyAuthorization: number;
};

type Unsubscribe = () => void;

/** Follows the phone and uploads where it is, whether or not a screen runs. */
export type BackgroundLocation = {
  /** Goes on with the settings of last time if the phone was tracked when the app ended. */
  resume: () => Promise<void>;
  /** Applies the settings, also while tracking runs; tells whether it does. */
  setUp: (settings: TrackingSettings) => Promise<boolean>;
  setMode: (mode: TrackingMode) => Promise<void>;
  start: () => Promise<void>;
  /** Ends the tracking. Fixes that were not uploaded by then are dropped. */
  stop: () => Promise<void>;
  isEnabled: () => Promise<boolean>;
  /** Takes the phone for moving, so that fresh fixes come at once. */
  wake: () => Promise<void>;
  /** One fix now, which is uploaded like any other. */
  currentFix: () => Promise<LocationFix>;
  provider: () => Promise<LocationProvider>;
  /** Whether the phone lets the tracking run on. Otherwise it may end it to spare the battery. */
  isExemptFromBatterySaving: () => Promise<boolean>;
  /** Opens the system's page on battery saving, where there is one. */
  openBatterySettings: () => Promise<void>;
  onFix: (listener: (fix: LocationFix) => void, onError: (code: number) => void) => Unsubscribe;
  onMotionChange: (listener: () => void) => Unsubscribe;
  onHeartbeat: (listener: () => void) => Unsubscribe;
};
