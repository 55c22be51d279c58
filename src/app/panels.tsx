import type { ComponentType, Ref } from 'react';
import { NewTagSheet } from '../annotations/tags/NewTagSheet';
import { TagInfo } from '../annotations/tags/TagInfo';
import { Only } from '../components/Only';
import { HunterInfo } from '../devices/panel/HunterInfo';
import {
  BottomPanelHistoryManager,
  BottomPanelHunterManager,
  BottomPanelMapSettingsManager,
  BottomPanelNewTagManager,
  BottomPanelTagManager,
  BottomPanelTeamsManager,
  ClusterInfoManager,
  keepIn,
} from '../map/managers';
import { ClusterInfo } from '../map/markers/ClusterInfo';
import { MapSettingsPanel } from '../map/settings/MapSettingsPanel';
import { type Surface, surfaces } from '../map/surfaces';
import { HistoryInfo } from '../tracking/history/HistoryInfo';

const panel = <Handle,>(
  { isShown = () => true }: Surface,
  manager: { ref: Handle | null },
  Content?: ComponentType<{ innerRef: Ref<Handle> }>,
) => ({ isShown, content: Content && <Content innerRef={keepIn(manager)} /> });

/** From the lowest to the highest; one without a component is still to come. */
const panels = [
  panel(surfaces.clusterInfo, ClusterInfoManager, ClusterInfo),
  panel(surfaces.history, BottomPanelHistoryManager, HistoryInfo),
  panel(surfaces.hunter, BottomPanelHunterManager, HunterInfo),
  panel(surfaces.tag, BottomPanelTagManager, TagInfo),
  panel(surfaces.team, BottomPanelTeamsManager),
  panel(surfaces.mapSettings, BottomPanelMapSettingsManager, MapSettingsPanel),
  panel(surfaces.newTag, BottomPanelNewTagManager, NewTagSheet),
];

/** The sheets that open over the map. */
export const MapPanels = () =>
  panels.map(({ isShown, content }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
    <Only key={place} when={isShown}>
      {content}
    </Only>
  ));
