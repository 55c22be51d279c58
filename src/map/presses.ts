import type { TagRecord } from '../annotations/records';
import { setEditingGeoFence, setTagData } from '../annotations/setters';
import { activity } from '../api/activities';
import { logAction } from '../api/log';
import type { DeviceRecord, LocatedDevice } from '../devices/records';
import type { MapViewHandle } from '../platform/map';
import { platformName } from '../platform/platformName';
import { navigate } from '../resources/navigation';
import type { Point } from '../resources/utils/geometry';
import type { RootState, Step } from '../store/types';
import type { ShownRecord } from '../tracking/records';
import { loadHunterData } from '../tracking/setters';
import { ClusterInfoManager } from './managers';
import { type Cluster, placeOfMember } from './markers/clusters';
import { isDrawing, isInThePast, isPlacingTag } from './occupation';
import { setClusterInfoDevices, setMapActiveTracking } from './setters';
import { closeOnMapExcept, openOnMap } from './surfaces';

const open =
  (record: ShownRecord): Step =>
  dispatch => {
    dispatch(loadHunterData(record));
    dispatch(openOnMap('hunter'));
  };

/** Opens the info panel on a dog, a vehicle or a hunter. */
export const showInPanel = (device: DeviceRecord) =>
  open({ ...device, lastUpdate: device.position?.fixtime });

const ownRecord = ({ userReducer, mapReducer, hunterInfoReducer }: RootState): ShownRecord => {
  const { id, name, photo, icon, email, phone, country, sharingPosition } = userReducer.data;
  const { latitude, longitude, lastUpdate } = mapReducer.currentPosition ?? {};
  const batteryLevel = Number(hunterInfoReducer.batteryLevel) * 100;
  return {
    isMy: true,
    created: null,
    ...{ latitude, longitude, lastUpdate },
    ...{ name, photo, icon, email, phone, country, sharingPosition },
    user_id: id,
    position: { attributes: { batteryLevel } },
  };
};

/** Opens the info panel on the user. */
export const showMeInPanel = (): Step => (dispatch, getState) => {
  dispatch(open(ownRecord(getState())));
};

/** Adds a corner to the outline that is being drawn. A second press on the same place adds none. */
const addCorner =
  ({ latitude, longitude }: Point): Step =>
  (dispatch, getState) => {
    const { editingGeoFence } = getState().userReducer;
    const last = editingGeoFence.coordinates.at(-1);
    if (last?.latitude === latitude && last.longitude === longitude) return;
    const coordinates = [...editingGeoFence.coordinates, { latitude, longitude }];
    dispatch(setEditingGeoFence({ ...editingGeoFence, coordinates }));
  };

/** Adds a corner, or closes the outline if the place is its first corner. */
const addOrClose =
  (place: Point): Step =>
  (dispatch, getState) => {
    const { coordinates } = getState().userReducer.editingGeoFence;
    const [first] = coordinates;
    const isFirst = first?.latitude === place.latitude && first.longitude === place.longitude;
    if (isFirst && coordinates.length > 2) navigate('CreateGeofence');
    else dispatch(addCorner(place));
  };

/**
 * A press on the map itself: sets a corner while an outline is drawn, and ends the following, as
 * the user wants to look at that place.
 */
export const pressMap =
  (place: Point): Step =>
  (dispatch, getState) => {
    if (isDrawing(getState())) dispatch(addCorner(place));
    if (getState().mapReducer.activeTracking.type) dispatch(setMapActiveTracking(null));
  };

/**
 * A press on a dog, a vehicle or a hunter: opens the info panel, and the map follows from now on.
 */
export const pressDevice =
  (device: LocatedDevice): Step =>
  (dispatch, getState) => {
    const { hunter, id, user_id } = device;
    dispatch(
      logAction(
        hunter
          ? {
              activityId: activity.hunterMarkerPressed,
              payload: JSON.stringify({ hunterId: user_id }),
            }
          : { activityId: activity.deviceMarkerPressed, payload: JSON.stringify({ deviceId: id }) },
      ),
    );
    if (isDrawing(getState())) {
      dispatch(addOrClose(device.position));
      return;
    }
    dispatch(showInPanel(device));
    dispatch(hunter ? setMapActiveTracking('hunter', user_id) : setMapActiveTracking('device', id));
  };

/** A press on the user: opens the info panel, and the map follows the user from now on. */
export const pressMe =
  (place: Point): Step =>
  (dispatch, getState) => {
    if (isDrawing(getState())) {
      dispatch(addOrClose(place));
      return;
    }
    const { currentPosition } = getState().mapReducer;
    dispatch(showMeInPanel());
    dispatch(
      logAction({
        activityId: activity.ownMarkerPressed,
        payload: JSON.stringify({ currentPosition }),
      }),
    );
    dispatch(setMapActiveTracking('myLocation', getState().userReducer.data.id));
  };

/** A press on a tag opens its sheet, except while a past route is shown, whose panel stays. */
export const pressTag =
  (tag: TagRecord): Step =>
  (dispatch, getState) => {
    if (isDrawing(getState())) {
      dispatch(addOrClose(tag));
      return;
    }
    if (isInThePast(getState())) return;
    dispatch(setTagData(tag));
    dispatch(openOnMap('tag'));
    const payload = JSON.stringify({ tagId: tag.id });
    dispatch(logAction({ activityId: activity.tagMarkerPressed, payload }));
  };

/** The largest group for which the overview has room. */
const OVERVIEW_SIZE = 4;

const edgePadding = { top: 220, left: 70, right: 180, bottom: 220 };

/**
 * A press on a group: opens the overview of a small group, or moves the map to the members of a
 * large one. The result tells whether the group is large.
 */
export const pressCluster =
  ({ center, members }: Cluster, map: MapViewHandle | null): Step<boolean> =>
  (dispatch, getState) => {
    if (isDrawing(getState())) {
      dispatch(addCorner(center));
      return false;
    }
    dispatch(closeOnMapExcept('clusterInfo', 'newTag'));
    if (members.length > OVERVIEW_SIZE) {
      map?.fitToCoordinates(members.map(placeOfMember), { edgePadding, animated: true });
      return true;
    }
    // On Android and in a browser the map centres on a pressed marker by itself.
    if (platformName() === 'ios' && !isPlacingTag(getState())) map?.animateCamera({ center });
    dispatch(setClusterInfoDevices(members));
    ClusterInfoManager.openClusterInfo();
    return false;
  };
