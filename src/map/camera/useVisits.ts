/*
 * Gives the notification list two ways to move the map, to a point or to an outline. Both first
 * leave whoever is followed and clear the centering type, then move the camera.
 */
import type { MapVisits } from '../../notifications/list/row';
import { closeUpOf } from '../../resources/utils/geometry';
import { useAppDispatch } from '../../store/hooks';
import { setMapCenteringType } from '../setters';
import type { MapCamera } from './createMapCamera';
import { leaveEverybody } from './leaveEverybody';
import { allRound, fitTo } from './places';

const MOVE_MS = 300;

/** Moves the map to where something has happened, for the list of notifications. */
export const useVisits = (camera: MapCamera): MapVisits => {
  const dispatch = useAppDispatch();
  const leave = () => {
    dispatch(leaveEverybody());
    dispatch(setMapCenteringType(null));
  };
  return {
    onMapShow: point => {
      leave();
      camera.moveToRegion(closeUpOf(point), MOVE_MS);
    },
    onMapShowGeofence: outline => {
      leave();
      // Only commands to fit are carried out here; fitTo may give others, and those are passed
      // over.
      for (const command of fitTo(outline, allRound(100)))
        if (command.do === 'fit') camera.fit(command.points, command.edgePadding);
    },
  };
};
