import type { Point } from '../resources/utils/geometry';

// biome-ignore lint/suspicious/noExplicitAny: each operation keeps the inputs that its handle names
type Operation = (...inputs: any[]) => void;

export type Manager<Handle> = Handle & { ref: Handle | null };

/**
 * Reaches a component from anywhere: its host puts the handle into `ref`, and the manager's own
 * operations pass every call on to it. Without a handle they do nothing.
 */
const handleHolder = <Handle extends { [Name in keyof Handle]?: Operation }>(
  ...operations: (keyof Handle)[]
): Manager<Handle> => {
  const manager = { ref: null } as Manager<Handle>;
  for (const name of operations) {
    const forward: Operation = (...inputs) => manager.ref?.[name]?.(...inputs);
    Object.assign(manager, { [name]: forward });
  }
  return manager;
};

/** For a component's `innerRef`. The handle of one that has gone stays: calls to it change nothing. */
export const keepIn =
  <Handle>(manager: { ref: Handle | null }) =>
  (handle: Handle | null) => {
    if (handle) manager.ref = handle;
  };

/** What a bottom panel offers. */
export type PanelHandle = {
  open: () => void;
  close: () => void;
  /** Whether it is on its way down. */
  isLeaving?: () => boolean;
  openExtra?: () => void;
};

const panelManager = () => handleHolder<PanelHandle>('open', 'openExtra', 'close', 'isLeaving');

export const BottomPanelHunterManager = panelManager();
export const BottomPanelTagManager = panelManager();
export const BottomPanelNewTagManager = panelManager();
export const BottomPanelHistoryManager = panelManager();
export const BottomPanelTeamsManager = panelManager();
export const BottomPanelVibration = panelManager();
export const BottomPanelMapSettingsManager = panelManager();

/** These two belong to the chat. */
export const BottomPanelGalleryPhotos = panelManager();
export const BottomPanelDocuments = panelManager();

export type ModalHandle = { open: () => void; close: () => void };

export const DeviceDropExtendedManager = handleHolder<ModalHandle>('open', 'close');
export const PermissionsModalManager = handleHolder<ModalHandle>('open', 'close');
export const GeofenceControlsModalManager = handleHolder<ModalHandle>('open', 'close');
export const GeofenceManualModalManager = handleHolder<ModalHandle>('open', 'close');

export type ClusterInfoHandle = { openClusterInfo: () => void; closeClusterInfo: () => void };

export const ClusterInfoManager = handleHolder<ClusterInfoHandle>(
  'openClusterInfo',
  'closeClusterInfo',
);

export type CenterMenuHandle = { onCloseCenterMenu: () => void };

export const CenterMenuManager = handleHolder<CenterMenuHandle>('onCloseCenterMenu');

/** The component that owns one of these two puts its own function in its place. */
export const FilterManager = { closeFilter: () => {} };
export const DogDropdownManager = { close: () => {} };

export type FitOptions = {
  edgePadding?: { top: number; right: number; bottom: number; left: number };
  animated?: boolean;
};

type MapHandle = {
  scaleToMarker: (point: Point) => void;
  fitToCoordinates: (points: Point[], options?: FitOptions) => void;
  resetHiddenCluster: () => void;
  findMiddle: () => Promise<Point | undefined>;
};

export const MapManager = handleHolder<MapHandle>(
  'scaleToMarker',
  'fitToCoordinates',
  'resetHiddenCluster',
  'findMiddle',
);
