import { setEditingGeoFence } from '../../annotations/setters';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import type { LocatedDevice } from '../../devices/records';
import { navigate } from '../../resources/navigation';
import type { Point } from '../../resources/utils/calculateCourse';
import type { Step } from '../../store/types';
import { showInPanel, showMeInPanel } from '../screen/showInPanel';
import { setMapActiveTracking } from '../setters';

/** While an outline is drawn, whatever stands on the map is a place for its next corner. */
export const addCorner =
  ({ latitude, longitude }: Point): Step =>
  (dispatch, getState) => {
    const { editingGeoFence } = getState().userReducer;
    const coordinates = [...editingGeoFence.coordinates, { latitude, longitude }];
    dispatch(setEditingGeoFence({ ...editingGeoFence, coordinates }));
  };

/** The same, but the first corner closes the outline. */
const addOrClose =
  (place: Point): Step =>
  (dispatch, getState) => {
    const { coordinates } = getState().userReducer.editingGeoFence;
    const [first] = coordinates;
    const isFirst = first?.latitude === place.latitude && first.longitude === place.longitude;
    if (isFirst && coordinates.length > 2) navigate('CreateGeofence');
    else dispatch(addCorner(place));
  };

const isDrawing = (): Step<boolean> => (_, getState) =>
  getState().userReducer.editingGeoFenceStatus;

/** Opens the info panel on a dog, a vehicle or a hunter; the map follows from now on. */
export const pressDevice =
  (device: LocatedDevice): Step =>
  dispatch => {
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
    if (dispatch(isDrawing())) {
      dispatch(addOrClose(device.position));
      return;
    }
    dispatch(showInPanel(device));
    dispatch(hunter ? setMapActiveTracking('hunter', user_id) : setMapActiveTracking('device', id));
  };

/** The same for the user himself. */
export const pressMe =
  (place: Point): Step =>
  (dispatch, getState) => {
    if (dispatch(isDrawing())) {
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
