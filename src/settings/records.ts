export const settingsActionType = {
  switchMapCircles: 'SWITCH_MAP_CIRCLES',
  setMeasureDistance: 'SET_MEASURE_DISTANCE',
  switchMapScaleBar: 'SWITCH_MAP_SCALE_BAR',
  switchMapClusters: 'SWITCH_MAP_CLUSTERS',
  updateMarkersLabels: 'UPDATE_MARKER_LABELS',
  switchCompass: 'SWITCH_COMPASS',
  setShowCompassHeading: 'SWITCH_COMPASS_HEADING',
  restartListeningToCompassInMap: 'RESTART_COMPASS_HEADING',
  setHasCompassF: 'SET_HAS_COMPASS_FUNC',
  setShouldCompassTrack: 'SET_SHOULD_COMPASS_TRACK',
  switchScreenAlive: 'SWITCH_SCREEN_ALIVE',
  setKeyboardIsVisible: 'SET_KEYBOARD_IS_VISIBLE',
  setLanguage: 'SET_LANGUAGE',
  setUntoldLanguageOf: 'SET_UNTOLD_LANGUAGE_OF',
  setNetworkConnection: 'SET_NETWORK_CONNECTION',
  setSocketsConnected: 'SET_SOCKETS_CONNECTED',
  reconnectAbly: 'SHOULD_RECONNECT_ABLY',
  setSetDeviceUniqueId: 'SET_DEVICE_UNIQUE_ID',
  setNetworkErrorTimes: 'SET_NETWORK_ERROR_TIMES',
  setNetworkErrorVisible: 'SET_NETWORK_ERROR_VISIBLE',
  toggleDebugMode: 'TOGGLE_DEBUG_MODE',
  toggleDebugModal: 'TOGGLE_DEBUG_MODAL',
  setStepsCounterAvailable: 'SET_STEPS_COUNTER_AVAILABLE',
  setLastDistanceReadings: 'SET_LAST_DISTANCE_READINGS',
  setLastStepsReadings: 'SET_LAST_STEPS_READINGS',
  setLastUpdates: 'SET_LAST_UPDATES',
  setMarkersSize: 'SET_MARKERS_SIZE',
  setTrailsHeight: 'SET_TRAIL_HEIGHT',
  setGeofencesHeight: 'SET_GEOFENCES_HEIGHT',
} as const;

export type MarkerLabels = { hunter: boolean; tag: boolean; dog: boolean; vehicle: boolean };

/** Points on the screen, 25 to 100; `device` is a dog's tracker. */
export type MarkersSize = { tag: number; device: number; hunter: number; vehicle: number };

/** Line widths, 1 to 7; `user` is the user's own trail, `hunter` that of others. */
export type TrailsHeight = { user: number; device: number; hunter: number; vehicle: number };

/** Line widths, 1 to 7. */
export type GeofencesHeight = {
  huntingGround: number;
  forbiddenArea: number;
  subArea: number;
  geofence: number;
};

/** When each kind was last fetched: milliseconds, or an empty text before the first time. */
export type LastUpdates = Record<
  'devices' | 'geofences' | 'deviceTrails' | 'hunterTrails' | 'barkingTrails',
  number | ''
>;

export type SettingsState = {
  showMapCircles: boolean;
  measureDistance: boolean;
  showMapScaleBar: boolean;
  mapClusters: boolean;
  markerLabel: MarkerLabels;
  showCompass: boolean;
  showPhoneDirection: boolean;
  showCompassHeading: boolean;
  restartListeningToCompassInMap: boolean;
  hasCompassF: boolean;
  shouldCompassTrack: boolean;
  keepScreenAlive: boolean;
  keyboardIsVisible: boolean;
  language: string;
  /** The user whose account doesn't know yet that he has chosen this language; 0 for nobody. */
  untoldLanguageOf: number;
  /** Null until the phone has told whether there is a network. */
  hasNetworkConnection: boolean | null;
  socketsConnected: boolean;
  shouldAblyReconnect: boolean;
  deviceUniqueId: string;
  netWorkErrorTimes: number;
  netWorkErrorVisible: boolean;
  debugMode: boolean;
  isDebugModalVisible: boolean;
  stepsCounterAvailable: boolean;
  lastDistanceReadings: string;
  lastStepsReadings: string;
  lastUpdates: LastUpdates;
  markersSize: MarkersSize;
  trailsHeight: TrailsHeight;
  geofencesHeight: GeofencesHeight;
};
