/*
 * Carries out one press on a zoom button: stores the new zoom, moves the camera and logs the
 * press.
 */
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import type { Step } from '../../store/types';
import { setMapZoom } from '../setters';
import type { MapCamera } from './createMapCamera';
import { zoomStep } from './zoom';

/** One press on a zoom button. */
export const zoomBy =
  (direction: 1 | -1, camera: MapCamera): Step =>
  (dispatch, getState) => {
    // A press during a busy camera is dropped whole, neither stored nor logged.
    if (camera.isBusy()) return;
    const { zoom, region } = getState().mapReducer;
    const next = zoomStep(zoom, direction, region);
    dispatch(setMapZoom(next.zoom));
    // At either end there is no region, yet the zoom is stored and the press logged.
    if (next.region) camera.moveToRegion(next.region, 200);
    dispatch(logAction({ activityId: direction > 0 ? activity.zoomedIn : activity.zoomedOut }));
  };
