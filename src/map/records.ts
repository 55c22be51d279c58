import { between, type Described, place, record } from '../api/record';
import type { DeviceRecord } from '../devices/records';

export const mapActionType = {
  setMapType: 'SET_MAP_TYPE',
  setLastShownSwedenAlert: 'SET_LAST_SHOWN_SWEDEN_ALERT',
  setMapFilters: 'SET_MAP_FILTERS',
  setDisabledTagFilters: 'SET_DISABLED_TAG_FILTERS',
  setDisabledGroundFilters: 'SET_DISABLED_GROUND_FILTERS',
  setDisabledDogFilters: 'SET_DISABLED_DOG_FILTERS',
  setDisabledVehiclesFilters: 'SET_DISABLED_VEHICLE_FILTERS',
  setMapCurrentPosition: 'SET_MAP_CURRENT_POSITION',
  setMapZoom: 'SET_MAP_ZOOM',
  setMapRegion: 'SET_MAP_REGION',
  setMapLoaded: 'SET_MAP_LOADED',
  setMapCenteringInProgress: 'SET_MAP_CENTERING_IN_PROGRESS',
  setMapCenteringType: 'SET_MAP_CENTERING_TYPE',
  setMapActiveTracking: 'SET_MAP_ACTIVE_TRACKING',
  setClusterInfoDevices: 'SET_CLUSTER_INFO_DEVICES',
  setWMSOfflineMode: 'SET_WMS_OFFLINE_MODE',
  setWMSCachingEnabled: 'SET_WMS_CACHING_ENABLED',
  setRotateEnable: 'SET_ROTATE_ENABLED',
  setReanableMapRotation: 'SET_RENABLE_MAP_ROTATION',
  // The slice of the devices handles the next two.
  setShouldRedrawDeviceMarker: 'SHOULD_REDRAW_DEVICE_MARKER',
  setShouldRedrawHunterMarker: 'SHOULD_REDRAW_HUNTER_MARKER',
  setIsMapSettingsPanelOpen: 'SET_IS_MAP_SETTINGS_PANEL_OPEN',
} as const;

/** The map's layers. The backend gets the values of those that are on. */
export const mapFilterValues = {
  team: 'team',
  korvalun: 'korvalun',
  cameras: 'cameras',
  tags: 'tags',
  geofences: 'geofences',
  huntingGrounds: 'hunting_ground',
  forbiddenAreas: 'forbidden_area',
  subAreas: 'sub_area',
  dogGeofences: 'dogGeofences',
  properties: 'properties',
} as const;

/** The maps to choose from, in the order in which they are offered. */
export const mapTypes = [
  { type: 'satellite' },
  { type: 'ORTHOPHOTO_SE' },
  { type: 'TOPOGRAPHIC_SE' },
  { type: 'TOPOGRAPHIC' },
  { type: 'TOPOGRAPHIC_NO' },
  { type: 'TOPOGRAPHIC_FI' },
  { type: 'standard' },
  { type: 'terrain' },
  { type: 'hybrid' },
] as const;

export type MapType = (typeof mapTypes)[number]['type'];

export const mapRegion = record({
  ...place,
  latitudeDelta: between(0, 180),
  longitudeDelta: between(0, 360),
});
export type MapRegion = Described<typeof mapRegion>;

/** Half of Europe, until the app knows where its user hunts. */
export const FIRST_REGION: MapRegion = {
  latitude: 52,
  longitude: 12,
  latitudeDelta: 40,
  longitudeDelta: 34,
};

/** Where the phone is, as the phone itself has found out. */
export type OwnPosition = {
  latitude: number;
  longitude: number;
  /** Metres. */
  accuracy?: number;
  /** Metres a second. */
  speed?: number;
  heading?: number;
  altitude?: number;
  /** When the app stored it, as ISO text. */
  lastUpdate?: string;
};

/** A camera move that another screen asks the map for. */
export type CenteringType = 'activeDevice' | 'teamMember' | 'geofence' | 'activeTeamGeofence';

/** What the map keeps in its centre while it moves. */
export type ActiveTracking = {
  type: 'myLocation' | 'device' | 'hunter' | null;
  id?: number | null;
};

/** A member of a cluster: the own position or a device. */
export type ClusterPoint = {
  type: 'Feature';
  /** Longitude first. */
  geometry: { type: 'Point'; coordinates: number[] };
  properties: { myMarker?: boolean; device?: DeviceRecord; [input: string]: unknown };
};

export type MapState = {
  mapType: MapType;
  /** Layers that are on, in the order in which they were switched on. */
  mapFilters: string[];
  disabledTagFilters: string[];
  disabledDogFilters: number[];
  disabledVehiclesFilters: number[];
  disabledGroundFilters: string[];
  currentPosition: OwnPosition | null;
  zoom: number;
  region: MapRegion;
  /** Whether the camera has moved to the devices once since the user signed in. */
  mapLoaded: boolean;
  mapCenteringInProgress: boolean;
  mapCenteringType: CenteringType | null;
  activeTracking: ActiveTracking;
  clusterInfoDevices: ClusterPoint[] | null;
  WMSOfflineMode: boolean;
  WMSCachingEnabled: boolean;
  rotateEnabled: boolean;
  /** Whether rotation comes back by itself, because it was only switched off for a while. */
  reanableMapRotation: boolean;
  isMapSettingsPanelOpen: boolean;
  /** When the user was last told that the Swedish maps end at the border, in milliseconds. */
  lastShownSweedenAlert: number | null;
};
