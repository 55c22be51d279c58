import { setter } from '../store/setter';
import type { Step } from '../store/types';
import { hunterType } from '../tracking/records';
import {
  type ActiveTracking,
  type CenteringType,
  type ClusterPoint,
  type MapRegion,
  type MapState,
  type MapType,
  mapActionType,
  type OwnPosition,
} from './records';

export const setMapType = setter<MapType>(mapActionType.setMapType);
export const setMapZoom = setter<number>(mapActionType.setMapZoom);
export const setMapRegion = setter<MapRegion>(mapActionType.setMapRegion);
export const setMapLoaded = () => ({ type: mapActionType.setMapLoaded, payload: true });
export const setLastShownSwedenAlert = () => ({ type: mapActionType.setLastShownSwedenAlert });
export const setMapCenteringInProgress = setter<boolean>(mapActionType.setMapCenteringInProgress);
export const setMapCenteringType = setter<CenteringType | null>(mapActionType.setMapCenteringType);
export const setClusterInfoDevices = setter<ClusterPoint[] | null>(
  mapActionType.setClusterInfoDevices,
);
export const setWMSOfflineMode = setter<boolean>(mapActionType.setWMSOfflineMode);
export const setWMSCachingEnabled = setter<boolean>(mapActionType.setWMSCachingEnabled);
export const setRotateEnable = setter<boolean>(mapActionType.setRotateEnable);
export const setReanableMapRotation = setter<boolean>(mapActionType.setReanableMapRotation);
export const setIsMapSettingsPanelOpen = setter<boolean>(mapActionType.setIsMapSettingsPanelOpen);

/** Asks the markers on a phone to copy their looks into the map once more. */
export const setShouldRedrawDeviceMarker = setter<boolean>(
  mapActionType.setShouldRedrawDeviceMarker,
);
export const setShouldRedrawHunterMarker = setter<boolean>(
  mapActionType.setShouldRedrawHunterMarker,
);

export const setMapActiveTracking = (type: ActiveTracking['type'], id?: ActiveTracking['id']) => ({
  type: mapActionType.setMapActiveTracking,
  payload: { type, id },
});

/** An entry that is switched on again goes to the end. */
const toggled = <Entry>(list: Entry[], entry: Entry) =>
  list.includes(entry) ? list.filter(other => other !== entry) : [...list, entry];

type FilterList = Extract<keyof MapState, 'mapFilters' | `disabled${string}`>;

const toggler =
  <Member extends FilterList>(member: Member, type: string) =>
  (entry: MapState[Member][number]): Step =>
  (dispatch, getState) => {
    const list: (typeof entry)[] = getState().mapReducer[member] ?? [];
    dispatch({ type, payload: toggled(list, entry) });
  };

/** Switches a layer on when it is off, and off when it is on. */
export const setMapFilters = toggler('mapFilters', mapActionType.setMapFilters);
export const setDisabledTagFilters = toggler(
  'disabledTagFilters',
  mapActionType.setDisabledTagFilters,
);
export const setDisabledGroundFilters = toggler(
  'disabledGroundFilters',
  mapActionType.setDisabledGroundFilters,
);
export const setDisabledDogFilters = toggler(
  'disabledDogFilters',
  mapActionType.setDisabledDogFilters,
);
export const setDisabledVehicleFilters = toggler(
  'disabledVehiclesFilters',
  mapActionType.setDisabledVehiclesFilters,
);

const showAll = (type: string) => () => ({ type, payload: [] });

export const setAllTagFiltersActive = showAll(mapActionType.setDisabledTagFilters);
export const setAllGroundFiltersActive = showAll(mapActionType.setDisabledGroundFilters);
export const setAllDogFiltersActive = showAll(mapActionType.setDisabledDogFilters);
export const setAllVehicleFiltersActive = showAll(mapActionType.setDisabledVehiclesFilters);

export const setAllTagFiltersDisabled = setter<string[]>(mapActionType.setDisabledTagFilters);
export const setAllGroundFiltersDisabled = setter<string[]>(mapActionType.setDisabledGroundFilters);
export const setAllDogFiltersDisabled = setter<number[]>(mapActionType.setDisabledDogFilters);
export const setAllVehicleFiltersDisabled = setter<number[]>(
  mapActionType.setDisabledVehiclesFilters,
);

/** An open panel that shows the phone's own position learns that the position is fresh. */
export const setMapCurrentPosition =
  (position: OwnPosition | null): Step =>
  (dispatch, getState) => {
    const { hunterInfoReducer, mapReducer } = getState();
    const { hunterData, hunterInfoVisible } = hunterInfoReducer;
    if (hunterInfoVisible && mapReducer.activeTracking.type === 'myLocation') {
      dispatch({
        type: hunterType.setHunterData,
        payload: { ...hunterData, lastUpdate: new Date().toISOString() },
      });
    }
    dispatch({ type: mapActionType.setMapCurrentPosition, payload: position });
  };
