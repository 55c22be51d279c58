import { setter } from '../store/setter';
import type { Step } from '../store/types';
import {
  type GeofencesHeight,
  type LastUpdates,
  type MarkerLabels,
  type MarkersSize,
  type SettingsState,
  type TrailsHeight,
  settingsActionType as type,
} from './records';

export const setLanguage = setter<string>(type.setLanguage);
export const setKeyboardIsVisible = setter<boolean>(type.setKeyboardIsVisible);
export const setNetworkConnection = setter<boolean>(type.setNetworkConnection);
export const setSocketsConnected = setter<boolean>(type.setSocketsConnected);
/** Asks the realtime client to close its socket and to open a new one. */
export const reconnectAbly = setter<boolean>(type.reconnectAbly);
export const setSetDeviceUniqueId = setter<string>(type.setSetDeviceUniqueId);
export const setNetworkErrorTimes = setter<number>(type.setNetworkErrorTimes);
export const setNetworkErrorVisible = setter<boolean>(type.setNetworkErrorVisible);
export const setStepsCounterAvailable = setter<boolean>(type.setStepsCounterAvailable);
export const setLastDistanceReadings = setter<string>(type.setLastDistanceReadings);
export const setLastStepsReadings = setter<string>(type.setLastStepsReadings);
export const setShowCompassHeading = setter<boolean>(type.setShowCompassHeading);
export const restartListeningToCompassInMap = setter<boolean>(type.restartListeningToCompassInMap);
export const setHasCompassF = setter<boolean>(type.setHasCompassF);
export const setShouldCompassTrack = setter<boolean>(type.setShouldCompassTrack);

export const setLastUpdates = (kind: keyof LastUpdates, time: number) => ({
  type: type.setLastUpdates,
  payload: { type: kind, time },
});

/** Reads and writes in one step, so that two quick presses end where they started. */
const flip =
  (actionType: string, member: keyof SettingsState) => (): Step => (dispatch, getState) => {
    dispatch({ type: actionType, payload: !getState().settingsReducer[member] });
  };

export const switchMapCircles = flip(type.switchMapCircles, 'showMapCircles');
export const setMeasureDistance = flip(type.setMeasureDistance, 'measureDistance');
export const switchMapScaleBar = flip(type.switchMapScaleBar, 'showMapScaleBar');
export const switchMapClusters = flip(type.switchMapClusters, 'mapClusters');
export const switchCompass = flip(type.switchCompass, 'showCompass');
export const switchScreenAlive = flip(type.switchScreenAlive, 'keepScreenAlive');
export const toggleDebugMode = flip(type.toggleDebugMode, 'debugMode');
export const toggleDebugModal = flip(type.toggleDebugModal, 'isDebugModalVisible');

type Groups = {
  markerLabel: MarkerLabels;
  markersSize: MarkersSize;
  trailsHeight: TrailsHeight;
  geofencesHeight: GeofencesHeight;
};

const changeKind =
  <Group extends keyof Groups>(
    actionType: string,
    group: Group,
    kind: keyof Groups[Group],
    value: boolean | number,
  ): Step =>
  (dispatch, getState) => {
    const stored = getState().settingsReducer[group];
    dispatch({ type: actionType, payload: { ...stored, [kind]: value } });
  };

export const updateMarkersLabels = (kind: keyof MarkerLabels, shown: boolean) =>
  changeKind(type.updateMarkersLabels, 'markerLabel', kind, shown);

export const setMarkersSize = (size: number, kind: keyof MarkersSize) =>
  changeKind(type.setMarkersSize, 'markersSize', kind, size);

export const setTrailsHeight = (width: number, kind: keyof TrailsHeight) =>
  changeKind(type.setTrailsHeight, 'trailsHeight', kind, width);

export const setGeofencesHeight = (width: number, kind: keyof GeofencesHeight) =>
  changeKind(type.setGeofencesHeight, 'geofencesHeight', kind, width);
