import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { setShowCompassHeading } from '../settings/setters';
import type { Step } from '../store/types';
import { setHunterData } from '../tracking/setters';
import * as map from './records';

const type = map.mapActionType;

export const setMapType = createAction<map.MapType>(type.setMapType);
export const setMapZoom = createAction<number>(type.setMapZoom);
export const setMapRegion = createAction<map.MapRegion>(type.setMapRegion);
export const setMapLoaded = createAction(type.setMapLoaded, () => ({ payload: true }));
export const setLastShownSwedenAlert = createAction(type.setLastShownSwedenAlert, () => ({
  payload: Date.now(),
}));
export const setMapCenteringInProgress = createAction<boolean>(type.setMapCenteringInProgress);
export const setMapCenteringType = createAction<map.CenteringType | null>(type.setMapCenteringType);
export const setClusterInfoDevices = createAction<map.ClusterPoint[] | null>(
  type.setClusterInfoDevices,
);
export const setWMSOfflineMode = createAction<boolean>(type.setWMSOfflineMode);
export const setWMSCachingEnabled = createAction<boolean>(type.setWMSCachingEnabled);
export const setRotateEnable = createAction<boolean>(type.setRotateEnable);
export const setReanableMapRotation = createAction<boolean>(type.setReanableMapRotation);
/** Lets the map turn again if something has stopped that for a while. */
export const resumeMapRotation = (): Step => (dispatch, getState) => {
  if (!getState().mapReducer.reanableMapRotation) return;
  dispatch(setRotateEnable(true));
  dispatch(setReanableMapRotation(false));
};
export const setIsMapSettingsPanelOpen = createAction<boolean>(type.setIsMapSettingsPanelOpen);

/** Asks phones to take new pictures of the markers. */
export const setShouldRedrawDeviceMarker = createAction<boolean>(type.setShouldRedrawDeviceMarker);
export const setShouldRedrawHunterMarker = createAction<boolean>(type.setShouldRedrawHunterMarker);

export const setMapActiveTracking = createAction(
  type.setMapActiveTracking,
  (kind: map.ActiveTracking['type'], id?: map.ActiveTracking['id']) => ({
    payload: { type: kind, id },
  }),
);

/** Follows nobody from now on, nor the user with the compass: both would move the map back. */
export const endFollowing = (): Step => dispatch => {
  dispatch(setMapActiveTracking(null));
  dispatch(setShowCompassHeading(false));
};

/** Asks the map to move once to what is named. */
export const centreMapOn =
  (what: map.CenteringType): Step =>
  dispatch => {
    dispatch(endFollowing());
    dispatch(setMapCenteringType(what));
    dispatch(setMapCenteringInProgress(true));
  };

export const storeMapFilters = createAction<string[]>(type.setMapFilters);
export const setAllTagFiltersDisabled = createAction<string[]>(type.setDisabledTagFilters);
export const setAllGroundFiltersDisabled = createAction<string[]>(type.setDisabledGroundFilters);
export const setAllDogFiltersDisabled = createAction<number[]>(type.setDisabledDogFilters);
export const setAllVehicleFiltersDisabled = createAction<number[]>(type.setDisabledVehiclesFilters);

export const setAllTagFiltersActive = () => setAllTagFiltersDisabled([]);
export const setAllGroundFiltersActive = () => setAllGroundFiltersDisabled([]);
export const setAllDogFiltersActive = () => setAllDogFiltersDisabled([]);
export const setAllVehicleFiltersActive = () => setAllVehicleFiltersDisabled([]);

type FilterList = Extract<keyof map.MapState, 'mapFilters' | `disabled${string}`>;

/** Makes an action that removes an entry from the filter list `member`, or adds it at the end. */
const toggler =
  <Entry extends string | number>(member: FilterList, store: (list: Entry[]) => UnknownAction) =>
  (entry: Entry): Step =>
  (dispatch, getState) => {
    const list = (getState().mapReducer[member] ?? []) as Entry[];
    const others = list.filter(other => other !== entry);
    dispatch(store(others.length < list.length ? others : [...list, entry]));
  };

// These five switch one entry: on when it is off, off when it is on.
export const setMapFilters = toggler('mapFilters', storeMapFilters);
export const setDisabledTagFilters = toggler('disabledTagFilters', setAllTagFiltersDisabled);
export const setDisabledGroundFilters = toggler(
  'disabledGroundFilters',
  setAllGroundFiltersDisabled,
);
export const setDisabledDogFilters = toggler('disabledDogFilters', setAllDogFiltersDisabled);
export const setDisabledVehicleFilters = toggler(
  'disabledVehiclesFilters',
  setAllVehicleFiltersDisabled,
);

export const storeCurrentPosition = createAction<map.OwnPosition | null>(
  type.setMapCurrentPosition,
);

/**
 * Stores where the user is. An info panel that shows the user gets the time of the new position.
 */
export const setMapCurrentPosition =
  (position: map.OwnPosition | null): Step =>
  (dispatch, getState) => {
    const { hunterInfoReducer, mapReducer } = getState();
    const { hunterData, hunterInfoVisible } = hunterInfoReducer;
    if (hunterInfoVisible && mapReducer.activeTracking.type === 'myLocation')
      dispatch(setHunterData({ ...hunterData, lastUpdate: new Date().toISOString() }));
    dispatch(storeCurrentPosition(position));
  };
