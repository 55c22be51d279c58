/*
 * Defines the map's part of the store: its state at the start and the handler for each action that
 * changes it. Most handlers are built by `put` or `refresh` from the name of the field they serve,
 * so an action type and a field are tied together in one line. Signing out returns the whole part
 * to its starting state.
 */
import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh } from '../store/refresh';
import { type MapState, mapActionType, mapFilterValues } from './records';

/**
 * The two kinds of filter work in opposite senses: `mapFilters` lists the layers that are shown,
 * whereas the `disabled…` lists hold what is hidden. Empty lists there therefore hide nothing.
 * Property lines are missing from the layers because the first map isn't the Swedish topographic
 * one, and `chooseMapType` keeps the two in step. The region reaches 20 degrees north and south of
 * latitude 52, so from 32 to 72, and from -5 to 29 in longitude.
 */
const initial: MapState = {
  mapType: 'hybrid',
  mapFilters: [
    mapFilterValues.team,
    mapFilterValues.korvalun,
    mapFilterValues.tags,
    mapFilterValues.huntingGrounds,
    mapFilterValues.forbiddenAreas,
    mapFilterValues.subAreas,
    mapFilterValues.dogGeofences,
  ],
  disabledTagFilters: [],
  disabledDogFilters: [],
  disabledVehiclesFilters: [],
  disabledGroundFilters: [],
  currentPosition: null,
  zoom: 4,
  region: { latitude: 52, longitude: 12, latitudeDelta: 40, longitudeDelta: 34 },
  mapLoaded: false,
  mapCenteringInProgress: false,
  mapCenteringType: 'activeDevice',
  activeTracking: { type: null, id: null },
  clusterInfoDevices: [],
  WMSOfflineMode: false,
  WMSCachingEnabled: false,
  rotateEnabled: false,
  reanableMapRotation: false,
  isMapSettingsPanelOpen: false,
  lastShownSweedenAlert: null,
};

export const mapReducer = makeReducer<MapState>(initial, {
  [mapActionType.setMapType]: put('mapType'),
  // The time is taken here, in milliseconds, when the action is reduced; a payload would be
  // ignored.
  [mapActionType.setLastShownSwedenAlert]: state => ({
    ...state,
    lastShownSweedenAlert: Date.now(),
  }),
  [mapActionType.setMapFilters]: put('mapFilters'),
  [mapActionType.setDisabledTagFilters]: refresh('disabledTagFilters'),
  [mapActionType.setDisabledGroundFilters]: refresh('disabledGroundFilters'),
  [mapActionType.setDisabledDogFilters]: refresh('disabledDogFilters'),
  [mapActionType.setDisabledVehiclesFilters]: refresh('disabledVehiclesFilters'),
  [mapActionType.setMapCurrentPosition]: put('currentPosition'),
  [mapActionType.setMapZoom]: put('zoom'),
  [mapActionType.setMapRegion]: refresh('region'),
  [mapActionType.setMapLoaded]: put('mapLoaded'),
  [mapActionType.setMapCenteringInProgress]: put('mapCenteringInProgress'),
  [mapActionType.setMapCenteringType]: put('mapCenteringType'),
  [mapActionType.setMapActiveTracking]: refresh('activeTracking'),
  [mapActionType.setClusterInfoDevices]: put('clusterInfoDevices'),
  [mapActionType.setWMSOfflineMode]: put('WMSOfflineMode'),
  [mapActionType.setWMSCachingEnabled]: put('WMSCachingEnabled'),
  [mapActionType.setRotateEnable]: put('rotateEnabled'),
  [mapActionType.setReanableMapRotation]: put('reanableMapRotation'),
  [mapActionType.setIsMapSettingsPanelOpen]: put('isMapSettingsPanelOpen'),
  // This also sets `mapLoaded` back to false, so the next opening of the map counts as a first
  // sight again in `useMapStart`.
  [LOGOUT]: () => initial,
});
