/*
 * Defines the action creators for the settings slice, with their type names taken from the
 * records. They come in three shapes: most carry the single value they are called with, the
 * switches carry nothing, and the last group builds a record with one key. The reducers have to
 * expect the matching shape, since a creator only packs the action and changes no state itself.
 */
import { createAction } from '@reduxjs/toolkit';
import {
  type GeofencesHeight,
  type LastUpdates,
  type MarkerLabels,
  type MarkersSize,
  type TrailsHeight,
  settingsActionType as type,
} from './records';

/**
 * From here on the argument becomes the payload as it is; the type parameter checks the caller at
 * compile time, not at run time.
 */
export const setLanguage = createAction<string>(type.setLanguage);
export const setUntoldLanguageOf = createAction<number>(type.setUntoldLanguageOf);
export const setKeyboardIsVisible = createAction<boolean>(type.setKeyboardIsVisible);
export const setNetworkConnection = createAction<boolean>(type.setNetworkConnection);
export const setSocketsConnected = createAction<boolean>(type.setSocketsConnected);
/** Asks the realtime client to close its socket and to open a new one. */
export const reconnectAbly = createAction<boolean>(type.reconnectAbly);
export const setSetDeviceUniqueId = createAction<string>(type.setSetDeviceUniqueId);
export const setNetworkErrorTimes = createAction<number>(type.setNetworkErrorTimes);
export const setNetworkErrorVisible = createAction<boolean>(type.setNetworkErrorVisible);
export const setStepsCounterAvailable = createAction<boolean>(type.setStepsCounterAvailable);
export const setLastDistanceReadings = createAction<string>(type.setLastDistanceReadings);
export const setLastStepsReadings = createAction<string>(type.setLastStepsReadings);
export const setShowCompassHeading = createAction<boolean>(type.setShowCompassHeading);
/**
 * Although it reads like a command, its type demands a boolean, so it can't be dispatched with
 * empty brackets.
 */
export const restartListeningToCompassInMap = createAction<boolean>(
  type.restartListeningToCompassInMap,
);
export const setHasCompassF = createAction<boolean>(type.setHasCompassF);
export const setShouldCompassTrack = createAction<boolean>(type.setShouldCompassTrack);

/** Each of these turns its setting into the opposite. */
export const switchMapCircles = createAction(type.switchMapCircles);
/**
 * Takes no value despite its name, unlike the setters above; the reducer has to work out the new
 * state from the old one.
 */
export const setMeasureDistance = createAction(type.setMeasureDistance);
export const switchMapScaleBar = createAction(type.switchMapScaleBar);
export const switchMapClusters = createAction(type.switchMapClusters);
export const switchCompass = createAction(type.switchCompass);
export const switchScreenAlive = createAction(type.switchScreenAlive);
export const toggleDebugMode = createAction(type.toggleDebugMode);
export const toggleDebugModal = createAction(type.toggleDebugModal);

/** The next ones change one kind and leave the others. */
const only = <Kind extends string, Value>(kind: Kind, value: Value) => ({
  payload: { [kind]: value } as Record<Kind, Value>,
});

/**
 * `only` serves directly as the prepare function with its types filled in, so the call takes the
 * kind first and then the value.
 */
export const setLastUpdates = createAction(type.setLastUpdates, only<keyof LastUpdates, number>);
/**
 * The kind comes first here too: ('dog', true) gives the payload { dog: true }.
 */
export const updateMarkersLabels = createAction(
  type.updateMarkersLabels,
  only<keyof MarkerLabels, boolean>,
);
/**
 * The size comes first and the kind second, the reverse of the label action, and the wrapper swaps
 * them for `only`. The call (80, 'tag') gives the payload { tag: 80 }, which says nothing of the
 * other markers.
 */
export const setMarkersSize = createAction(
  type.setMarkersSize,
  (size: number, kind: keyof MarkersSize) => only(kind, size),
);
export const setTrailsHeight = createAction(
  type.setTrailsHeight,
  (width: number, kind: keyof TrailsHeight) => only(kind, width),
);
/**
 * Same order of arguments as for markers and trails: (3, 'subArea') gives { subArea: 3 }.
 */
export const setGeofencesHeight = createAction(
  type.setGeofencesHeight,
  (width: number, kind: keyof GeofencesHeight) => only(kind, width),
);
