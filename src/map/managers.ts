import type { Point } from '../resources/utils/geometry';

// biome-ignore lint/suspicious/noExplicitAny: each operation keeps the inputs that its handle names
type Operation = (...inputs: any[]) => void;

export type Manager<Handle> = Handle & { ref: Handle | null };

/**
 * Makes a manager, through which a component is reached from anywhere. The component's host puts a
 * handle into `ref`, and the manager passes calls on to it. Without a handle calls do nothing.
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

/**
 * Makes an `innerRef` that stores the component's handle in a manager. The handle stays when the
 * component has gone: calls to it then change nothing.
 */
export const keepIn =
  <Handle>(manager: { ref: Handle | null }) =>
  (handle: Handle | null) => {
    if (handle) manager.ref = handle;
  };

/** The operations of a bottom panel. */
export type PanelHandle = {
  open: () => void;
  close: () => void;
  /** Whether the panel is on its way down. */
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

/** The next two panels belong to the chat. */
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

/** The filter and the dogs button replace these functions with their own. */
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
  /** Gives a function to ask after a wait: does the map still show what it does now? */
  watchView: () => () => Promise<boolean>;
};

export const MapManager = handleHolder<MapHandle>(
  'scaleToMarker',
  'fitToCoordinates',
  'resetHiddenCluster',
  'findMiddle',
  'watchView',
);
