import { setNewTagData } from '../../annotations/setters';
import type { Point } from '../../resources/utils/calculateCourse';
import type { Step } from '../../store/types';
import { getZoomFromRegion } from '../camera/zoom';
import { addCorner } from '../markers/presses';
import type { MapRegion } from '../records';
import { setMapActiveTracking, setMapRegion, setMapZoom } from '../setters';

/** The map has come to rest. A new tag is aimed with the map's centre. */
export const keepRegion =
  (region: MapRegion): Step =>
  (dispatch, getState) => {
    dispatch(setMapZoom(Math.max(1, getZoomFromRegion(region))));
    dispatch(setMapRegion(region));
    const { isCreating, tagCreationStep, newTag } = getState().tagReducer;
    const { latitude, longitude } = region;
    if (isCreating && tagCreationStep !== 2)
      dispatch(setNewTagData({ ...newTag, latitude, longitude }));
  };

/** Whoever touches the map itself wants to look there, or to set a corner. */
export const pressMap =
  (place: Point): Step =>
  (dispatch, getState) => {
    if (getState().userReducer.editingGeoFenceStatus) dispatch(addCorner(place));
    if (getState().mapReducer.activeTracking.type) dispatch(setMapActiveTracking(null));
  };
