import type { MapVisits } from '../../notifications/list/row';
import { closeUpOf } from '../../resources/utils/geometry';
import { useAppDispatch } from '../../store/hooks';
import { setMapActiveTracking, setMapCenteringType } from '../setters';
import type { MapCamera } from './createMapCamera';
import { allRound, fitTo } from './places';

/** Milliseconds. */
const MOVE = 300;

/** Takes the map to where something has happened. */
export const useVisits = (camera: MapCamera): MapVisits => {
  const dispatch = useAppDispatch();
  // Else the next position of whom the map follows would take it back.
  const endFollowing = () => {
    dispatch(setMapActiveTracking(null));
    dispatch(setMapCenteringType(null));
  };
  return {
    onMapShow: point => {
      endFollowing();
      camera.moveToRegion(closeUpOf(point), MOVE);
    },
    onMapShowGeofence: outline => {
      endFollowing();
      for (const command of fitTo(outline, allRound(100)))
        if (command.do === 'fit') camera.fit(command.points, command.edgePadding);
    },
  };
};
