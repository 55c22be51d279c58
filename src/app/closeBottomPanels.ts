import { setTagSheetVisible } from '../annotations/setters';
import {
  BottomPanelHistoryManager,
  BottomPanelMapSettingsManager,
  BottomPanelTeamsManager,
  DogDropdownManager,
  FilterManager,
} from '../map/managers';
import { setNotificationVisible } from '../notifications/setters';
import type { Step } from '../store/types';
import { setTeamPanelVisible } from '../teams/setters';
import { setHistoryPanelStatus, setShowDogsExtendedModal } from '../tracking/setters';

/** Clears the map of what is only looked at. An info panel and a tag in the making stay. */
export const closeBottomPanels = (): Step => dispatch => {
  dispatch(setHistoryPanelStatus(false));
  dispatch(setNotificationVisible(false));
  dispatch(setTagSheetVisible(false));
  dispatch(setTeamPanelVisible(false));
  FilterManager.closeFilter();
  DogDropdownManager.close();
  dispatch(setShowDogsExtendedModal(false));
  BottomPanelHistoryManager.close();
  BottomPanelTeamsManager.close();
  BottomPanelMapSettingsManager.close();
};
