import { Dimensions } from 'react-native';
import { setNewTagData } from '../../annotations/setters';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import type { RootState, Step } from '../../store/types';
import { restMiddle } from '../measuring/middle';
import { countTiles, leaveSweden } from '../nationalMaps/sweden';
import { isPlacingTag } from '../occupation';
import { FIRST_REGION, type MapRegion } from '../records';
import { setMapRegion, setMapZoom } from '../setters';
import { startButtonZoom } from './buttonZoom';
import type { MapCamera } from './createMapCamera';
import { mapHeading } from './mapHeading';

const WORLD = 360;

export const zoomLevelToDelta = (zoom: number) => WORLD / 2 ** zoom;

/** Zoom levels as the store holds them: 0 shows the world across the screen. */
export const getZoomFromRegion = ({ longitudeDelta }: Pick<MapRegion, 'longitudeDelta'>) =>
  Math.round(Math.log2(WORLD / longitudeDelta) * 100) / 100;

/**
 * The region around a place at a zoom. The map zooms out until a region is visible as a whole, so
 * the height must not need a wider view than the width does.
 */
export const getRegionForZoom = (latitude: number, longitude: number, zoom: number): MapRegion => {
  const { width, height } = Dimensions.get('window');
  const longitudeDelta = zoomLevelToDelta(zoom);
  const latitudeDelta = (longitudeDelta * Math.min(width, height)) / Math.max(width, height);
  return { latitude, longitude, longitudeDelta, latitudeDelta };
};

const europe = { latitude: 52.5, longitude: 19.2, latitudeDelta: 8.5, longitudeDelta: 8.5 };

/** The region with which the map opens: where the user left it. */
export const firstRegion = ({ mapReducer }: RootState) =>
  mapReducer.region?.latitude ? mapReducer.region : europe;

/** Degrees: about a point on the screen while the map shows half of Europe. */
const HARDLY_MOVED = 0.1;

/** Whether the map still shows its very first region, moved neither by the user nor by the app. */
export const isUntouched = ({ longitude, longitudeDelta }: MapRegion) =>
  Math.abs(longitude - FIRST_REGION.longitude) < HARDLY_MOVED &&
  longitudeDelta > FIRST_REGION.longitudeDelta - HARDLY_MOVED;

/** Stores where the map has come to rest. A new tag is aimed with the map's centre. */
export const keepRegion =
  (region: MapRegion, heading = 0): Step =>
  (dispatch, getState) => {
    // Rounded, because each tiny turn would redraw every arrow on the map.
    mapHeading.set((Math.round(heading) + 360) % 360);
    const zoomBefore = getState().mapReducer.zoom;
    dispatch(setMapZoom(Math.max(1, getZoomFromRegion(region))));
    dispatch(setMapRegion(region));
    dispatch(countTiles(zoomBefore));
    dispatch(leaveSweden());
    restMiddle();
    const { tagCreationStep, newTag } = getState().tagReducer;
    const { latitude, longitude } = region;
    if (isPlacingTag(getState()) && tagCreationStep !== 2)
      dispatch(setNewTagData({ ...newTag, latitude, longitude }));
  };

/** Zooms by one level, for a press on a zoom button. */
export const zoomBy =
  (levels: 1 | -1, camera: MapCamera): Step =>
  dispatch => {
    startButtonZoom();
    camera.zoomBy(levels, 200);
    dispatch(logAction({ activityId: levels > 0 ? activity.zoomedIn : activity.zoomedOut }));
  };
