import { setEditingGeoFence, setEditingGeoFenceStatus } from '../../annotations/setters';
import { DogDropdownManager, FilterManager } from '../../map/managers';
import { setNotificationVisible } from '../../notifications/setters';
import { navigate } from '../../resources/navigation';
import type { Step } from '../../store/types';
import { setShowDogsExtendedModal } from '../../tracking/setters';

/** Takes the last corner back; without one there is nothing to draw on. */
export const undoCorner = (): Step => (dispatch, getState) => {
  const outline = getState().userReducer.editingGeoFence;
  const corners = outline?.coordinates ?? [];
  if (corners.length > 0) {
    dispatch(setEditingGeoFence({ ...outline, coordinates: corners.slice(0, -1) }));
  } else {
    dispatch(setEditingGeoFenceStatus(false));
    navigate('Map');
  }
};

/** The centre menu shares its place with nothing else that opens over the map. */
export const clearWayForMenu = (): Step => dispatch => {
  FilterManager.closeFilter();
  dispatch(setNotificationVisible(false));
  DogDropdownManager.close();
  dispatch(setShowDogsExtendedModal(false));
};
