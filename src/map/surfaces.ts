import type { UnknownAction } from '@reduxjs/toolkit';
import { setShowGuideDocsModal, setShowReviewModal } from '../account/setters';
import { setNewTagSheetVisible, setTagSheetVisible } from '../annotations/setters';
import { setNotificationVisible } from '../notifications/setters';
import type { RootState, Step } from '../store/types';
import { setTeamPanelVisible } from '../teams/setters';
import {
  setHistoryPanelStatus,
  setHunterInfoVisible,
  setShowDogsExtendedModal,
  setVibroInfoVisible,
} from '../tracking/setters';
import {
  BottomPanelHistoryManager,
  BottomPanelHunterManager,
  BottomPanelMapSettingsManager,
  BottomPanelNewTagManager,
  BottomPanelTagManager,
  BottomPanelTeamsManager,
  BottomPanelVibration,
  CenterMenuManager,
  ClusterInfoManager,
  DogDropdownManager,
  FilterManager,
  type Manager,
  type PanelHandle,
} from './managers';
import { resumeMapRotation, setIsMapSettingsPanelOpen } from './setters';

type Surface = {
  /** Closes a component that keeps its own state. */
  close?: () => void;
  /** The handle of a sheet, which glides down when the surface closes. */
  sheet?: Manager<PanelHandle>;
  /** Whether the surface is open, if the store knows. */
  isShown?: (state: RootState) => boolean;
  show?: (isShown: boolean) => UnknownAction;
  /**
   * Set for a sheet that may ask or finish something before it closes, and then updates the store
   * itself.
   */
  updatesStore?: boolean;
};

/** Every sheet, list and menu that can lie on the map, and how it is shown and closed. */
export const surfaces = {
  filter: { close: () => FilterManager.closeFilter() },
  dogDropdown: { close: () => DogDropdownManager.close() },
  centreMenu: { close: CenterMenuManager.onCloseCenterMenu },
  clusterInfo: { close: ClusterInfoManager.closeClusterInfo },
  notifications: {
    isShown: ({ notificationReducer }) => notificationReducer.isNotificationVisible,
    show: setNotificationVisible,
  },
  dogList: {
    isShown: ({ hunterInfoReducer }) => hunterInfoReducer.dogsExtentedModal,
    show: setShowDogsExtendedModal,
  },
  hunter: {
    sheet: BottomPanelHunterManager,
    isShown: ({ hunterInfoReducer }) => hunterInfoReducer.hunterInfoVisible,
    show: setHunterInfoVisible,
    updatesStore: true,
  },
  history: {
    sheet: BottomPanelHistoryManager,
    isShown: ({ hunterInfoReducer }) => hunterInfoReducer.historyPanelStatus,
    show: setHistoryPanelStatus,
  },
  vibration: {
    sheet: BottomPanelVibration,
    isShown: ({ hunterInfoReducer }) => hunterInfoReducer.vibroInfoVisible,
    show: setVibroInfoVisible,
  },
  tag: {
    sheet: BottomPanelTagManager,
    isShown: ({ tagReducer }) => tagReducer.tagSheetVisible,
    show: setTagSheetVisible,
  },
  newTag: {
    sheet: BottomPanelNewTagManager,
    isShown: ({ tagReducer }) => tagReducer.newTagSheetVisible,
    show: setNewTagSheetVisible,
    updatesStore: true,
  },
  team: {
    sheet: BottomPanelTeamsManager,
    isShown: ({ teamReducer }) => teamReducer.teamPanelVisible,
    show: setTeamPanelVisible,
  },
  mapSettings: {
    sheet: BottomPanelMapSettingsManager,
    isShown: ({ mapReducer }) => mapReducer.isMapSettingsPanelOpen,
    show: setIsMapSettingsPanelOpen,
  },
} satisfies Record<string, Surface>;

type SurfaceName = keyof typeof surfaces;

const entries = Object.entries(surfaces) as [SurfaceName, Surface][];

/** Whether a panel or list has opened since: the store knows most, but not all of them. */
export const hasOpened = (before: RootState, now: RootState) =>
  entries.some(([, { isShown }]) => isShown?.(now) && !isShown(before)) ||
  (surfaces.hunter.isShown(now) &&
    now.hunterInfoReducer.hunterInfoBSTS !== before.hunterInfoReducer.hunterInfoBSTS);

const switchOff =
  ({ isShown, show }: Surface): Step =>
  (dispatch, getState) => {
    if (show && isShown?.(getState())) dispatch(show(false));
  };

const closeWhere =
  (isMeant: (name: SurfaceName) => boolean): Step =>
  dispatch => {
    for (const [name, surface] of entries) {
      if (!isMeant(name)) continue;
      surface.close?.();
      surface.sheet?.close();
      if (!surface.updatesStore) dispatch(switchOff(surface));
    }
  };

export const closeOnMap = (...names: SurfaceName[]) => closeWhere(name => names.includes(name));

/** Closes all surfaces but the kept ones, for something that opens: only one is open at a time. */
export const closeOnMapExcept = (...kept: SurfaceName[]) =>
  closeWhere(name => !kept.includes(name));

/** Opens a surface and closes the others. A sheet that is on its way down comes up again. */
export const openOnMap =
  (name: SurfaceName): Step =>
  (dispatch, getState) => {
    dispatch(closeOnMapExcept(name));
    const { isShown, show, sheet }: Surface = surfaces[name];
    if (show && !isShown?.(getState())) dispatch(show(true));
    sheet?.open();
  };

/**
 * Closes what the stored state still shows as open from the app's last run, and prompts no longer
 * due.
 */
export const forgetSurfaces = (): Step => dispatch => {
  for (const [, surface] of entries) dispatch(switchOff(surface));
  dispatch(setShowReviewModal(false));
  dispatch(setShowGuideDocsModal(false));
  dispatch(resumeMapRotation());
};
