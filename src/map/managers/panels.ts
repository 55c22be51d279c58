import { handleHolder } from './handleHolder';

/** What a bottom panel offers. */
export type PanelHandle = { open: () => void; close: () => void; openExtra?: () => void };

const panelManager = () => handleHolder<PanelHandle>('open', 'openExtra', 'close');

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

/** The panels over the map, of which as a rule one is open. */
export const bottomPanels = {
  hunter: BottomPanelHunterManager,
  tag: BottomPanelTagManager,
  newTag: BottomPanelNewTagManager,
  history: BottomPanelHistoryManager,
  team: BottomPanelTeamsManager,
  vibration: BottomPanelVibration,
  mapSettings: BottomPanelMapSettingsManager,
};

/** Closes all of them when no key is given. */
export const closeBottomPanelsExcept = (key?: keyof typeof bottomPanels) => {
  for (const [name, manager] of Object.entries(bottomPanels)) if (name !== key) manager.close();
};
