import { setNotificationVisible } from '../../notifications/setters';
import type { MapViewHandle } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import type { Step } from '../../store/types';
import { setTeamPanelVisible } from '../../teams/setters';
import { setShowDogsExtendedModal, setVibroInfoVisible } from '../../tracking/setters';
import {
  BottomPanelHistoryManager,
  BottomPanelHunterManager,
  BottomPanelTagManager,
  BottomPanelTeamsManager,
  BottomPanelVibration,
  ClusterInfoManager,
  DogDropdownManager,
  FilterManager,
} from '../managers';
import { setClusterInfoDevices } from '../setters';
import { type Cluster, placeOf } from './clusters';
import { addCorner } from './presses';

/** The overview has places for so many. */
const OVERVIEW = 4;

const panels = [
  BottomPanelHunterManager,
  BottomPanelTagManager,
  BottomPanelHistoryManager,
  BottomPanelVibration,
  BottomPanelTeamsManager,
];

const edgePadding = { top: 220, left: 70, right: 180, bottom: 220 };

const clearMap = (): Step => dispatch => {
  for (const panel of panels) panel.close();
  dispatch(setNotificationVisible(false));
  dispatch(setVibroInfoVisible(false));
  dispatch(setTeamPanelVisible(false));
  FilterManager.closeFilter();
  DogDropdownManager.close();
  dispatch(setShowDogsExtendedModal(false));
};

/**
 * Opens the overview of a small group, or moves the map to the members of a large one, which the
 * result tells.
 */
export const pressCluster =
  ({ center, members }: Cluster, map: MapViewHandle | null): Step<boolean> =>
  (dispatch, getState) => {
    if (getState().userReducer.editingGeoFenceStatus) {
      dispatch(addCorner(center));
      return false;
    }
    dispatch(clearMap());
    if (members.length > OVERVIEW) {
      map?.fitToCoordinates(members.map(placeOf), { edgePadding, animated: true });
      return true;
    }
    // Elsewhere the map does so by itself.
    if (platformName() === 'ios') map?.animateCamera({ center });
    dispatch(setClusterInfoDevices(members));
    ClusterInfoManager.openClusterInfo();
    return false;
  };
