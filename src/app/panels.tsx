import type { ComponentType, Ref } from 'react';
import {
  BottomPanelHistoryManager,
  BottomPanelHunterManager,
  BottomPanelMapSettingsManager,
  BottomPanelNewTagManager,
  BottomPanelTagManager,
  BottomPanelTeamsManager,
  ClusterInfoManager,
} from '../map/managers';
import type { RootState } from '../store/types';

type PanelInfo<Handle> = {
  name: string;
  isShown: (state: RootState) => boolean;
  manager: { ref: Handle | null };
  component?: ComponentType<{ innerRef: Ref<Handle> }>;
};

const panel = <Handle,>({ name, isShown, manager, component: Content }: PanelInfo<Handle>) => {
  // The manager keeps the handle of a panel that has gone: calls to it then change nothing.
  const keepHandle = (handle: Handle | null) => {
    if (handle) manager.ref = handle;
  };
  return { name, isShown, render: () => Content && <Content innerRef={keepHandle} /> };
};

export type Panel = ReturnType<typeof panel>;

/** What opens over the map; a later one lies above an earlier one. */
export const panels: Panel[] = [
  panel({
    name: 'ClusterInfo',
    isShown: () => true,
    manager: ClusterInfoManager,
  }),
  panel({
    name: 'HistoryInfo',
    isShown: ({ hunterInfoReducer }) => hunterInfoReducer.historyPanelStatus,
    manager: BottomPanelHistoryManager,
  }),
  panel({
    name: 'HunterInfo',
    isShown: ({ hunterInfoReducer }) => hunterInfoReducer.hunterInfoVisible,
    manager: BottomPanelHunterManager,
  }),
  panel({
    name: 'TagInfoNew',
    isShown: ({ tagReducer }) => tagReducer.tagSheetVisible,
    manager: BottomPanelTagManager,
  }),
  panel({
    name: 'TeamsPanel',
    isShown: ({ teamReducer }) => teamReducer.teamPanelVisible,
    manager: BottomPanelTeamsManager,
  }),
  panel({
    name: 'MapSettingsPanel',
    isShown: ({ mapReducer }) => mapReducer.isMapSettingsPanelOpen,
    manager: BottomPanelMapSettingsManager,
  }),
  panel({
    name: 'NewTagBottomSheet',
    isShown: ({ tagReducer }) => tagReducer.newTagSheetVisible,
    manager: BottomPanelNewTagManager,
  }),
];
