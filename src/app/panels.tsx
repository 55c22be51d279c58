import { type ComponentType, type Ref, useLayoutEffect, useRef } from 'react';
import { Only } from '../components/Only';
import { ClusterInfoManager, keepIn, type Manager, type PanelHandle } from '../map/managers';
import { ClusterInfo } from '../map/markers/ClusterInfo';
import { surfaces } from '../map/surfaces';
import type { RootState } from '../store/types';
import { lazyScreen } from './lazyScreen';

type SheetHolder = Manager<PanelHandle>;

/**
 * A sheet may be closed while its code is still on its way: the sheet is then closed as soon as the
 * code has come.
 */
const useHandle = (manager: SheetHolder) => {
  const stage = useRef<'awaited' | 'unwanted' | 'there'>('awaited');
  useLayoutEffect(() => {
    if (stage.current === 'there') return;
    manager.ref = {
      open: () => {
        stage.current = 'awaited';
      },
      close: () => {
        stage.current = 'unwanted';
      },
    };
  }, [manager]);
  return (handle: PanelHandle | null) => {
    if (!handle) return;
    manager.ref = handle;
    if (stage.current === 'unwanted') handle.close();
    stage.current = 'there';
  };
};

type Sheet = ComponentType<{ innerRef: Ref<PanelHandle> }>;

type Props = { manager: SheetHolder; Content: Sheet };

const Panel = ({ manager, Content }: Props) => <Content innerRef={useHandle(manager)} />;

const panel = (
  { isShown, sheet }: { isShown: (state: RootState) => boolean; sheet: SheetHolder },
  load: () => Promise<{ default: Sheet }>,
) => ({ isShown, content: <Panel manager={sheet} Content={lazyScreen(load, 'soon')} /> });

/** The sheets over the map, from the lowest to the highest. */
const panels = [
  panel(surfaces.history, () => import('../tracking/history/HistoryInfo')),
  panel(surfaces.hunter, () => import('../devices/panel/HunterInfo')),
  panel(surfaces.tag, () => import('../annotations/tags/TagInfoNew')),
  panel(surfaces.team, () => import('../teams/panel/TeamsPanel')),
  panel(surfaces.mapSettings, () => import('../map/settings/MapSettingsPanel')),
  panel(surfaces.newTag, () => import('../annotations/tags/NewTagBottomSheet')),
];

const keepClusterInfo = keepIn(ClusterInfoManager);

/** The sheets that open over the map, each with code of its own. */
export const MapPanels = () => (
  <>
    <ClusterInfo innerRef={keepClusterInfo} />
    {panels.map(({ isShown, content }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <Only key={place} when={isShown}>
        {content}
      </Only>
    ))}
  </>
);
