import type { MapViewHandle } from '../../platform/map';
import { platformName } from '../../platform/platformName';
import type { Step } from '../../store/types';
import { ClusterInfoManager } from '../managers';
import { setClusterInfoDevices } from '../setters';
import { closeOnMapExcept } from '../surfaces';
import { type Cluster, placeOf } from './clusters';
import { addCorner } from './presses';

/** The overview has places for so many. */
const OVERVIEW = 4;

const edgePadding = { top: 220, left: 70, right: 180, bottom: 220 };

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
    dispatch(closeOnMapExcept('clusterInfo', 'newTag'));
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
