/*
 * Creates the shared objects through which other modules steer the map and open or close what lies
 * over it. Most pass calls on to the handle in their `ref` and do nothing while that is null. The
 * last two have no `ref`: their function is itself replaced, so callers have to look it up on the
 * object at each call.
 */
import type { Point } from '../../resources/utils/calculateCourse';
import { handleHolder } from './handleHolder';

type ModalHandle = { open: () => void; close: () => void };

export type FitOptions = {
  edgePadding?: { top: number; right: number; bottom: number; left: number };
  animated?: boolean;
};

export type MapHandle = {
  scaleToMarker: (point: Point) => void;
  fitToCoordinates: (points: Point[], options?: FitOptions) => void;
  resetHiddenCluster: () => void;
};

export type ClusterInfoHandle = { openClusterInfo: () => void; closeClusterInfo: () => void };

/**
 * The names have to cover the whole handle type. An operation left out here would still compile,
 * but be undefined when called.
 */
export const MapManager = handleHolder<MapHandle>(
  'scaleToMarker',
  'fitToCoordinates',
  'resetHiddenCluster',
);
export const ClusterInfoManager = handleHolder<ClusterInfoHandle>(
  'openClusterInfo',
  'closeClusterInfo',
);
export const DeviceDropExtendedManager = handleHolder<ModalHandle>('open', 'close');
export const PermissionsModalManager = handleHolder<ModalHandle>('open', 'close');
export const GeofenceControlsModalManager = handleHolder<ModalHandle>('open', 'close');
export const GeofenceManualModalManager = handleHolder<ModalHandle>('open', 'close');

/** The component that owns one of these two puts its own function in its place. */
export const FilterManager = { closeFilter: () => {} };
export const DogDropdownManager = { close: () => {} };
