import { Dimensions } from 'react-native';
import type { Region } from '../../platform/map/map.types';
import type { Point } from '../../resources/utils/calculateCourse';

const WORLD = 360;
const NEAREST = 21;
const FARTHEST = 1;

export const zoomLevelToDelta = (zoom: number) => WORLD / 2 ** zoom;

/** Zoom levels as the store holds them: 0 shows the world across the screen. */
export const getZoomFromRegion = ({ longitudeDelta }: Pick<Region, 'longitudeDelta'>) =>
  Math.round(Math.log2(WORLD / longitudeDelta) * 100) / 100;

export const getRegionForZoom = (latitude: number, longitude: number, zoom: number): Region => {
  const { width, height } = Dimensions.get('window');
  const delta = zoomLevelToDelta(zoom);
  const longitudeDelta = Number.isFinite(delta) ? delta : 0.1;
  return {
    latitude,
    longitude,
    longitudeDelta,
    latitudeDelta: (longitudeDelta * width) / height,
  };
};

/** One press on a zoom button. At either end the camera stays, so there is no region to move to. */
export const zoomStep = (zoom: number, direction: 1 | -1, { latitude, longitude }: Point) => {
  if (direction > 0 && zoom >= NEAREST) return { zoom: NEAREST };
  if (direction < 0 && zoom <= FARTHEST) return { zoom: FARTHEST };
  const next = zoom + direction;
  return { zoom: next, region: getRegionForZoom(latitude, longitude, next) };
};
