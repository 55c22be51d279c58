import { shallowEqual } from 'react-redux';
import { useParams } from '../../resources/navigation';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { isFree, isPlacingTag } from '../occupation';
import { useCompassHeading } from '../position/useCompass';
import type { CameraInputs } from './records';

/** The camera's inputs that come from the store. */
export const readInputs = (state: RootState) => {
  const { userReducer, devicesReducer, mapReducer, hunterInfoReducer, tagReducer, teamReducer } =
    state;
  const { animateToNewTagPosition, newTag } = tagReducer;
  const { historyData, historyActiveIndex } = hunterInfoReducer;
  return {
    devices: devicesReducer.devices,
    ownPosition: mapReducer.currentPosition,
    userId: userReducer.data.id,
    mapLoaded: mapReducer.mapLoaded,
    activeTracking: mapReducer.activeTracking,
    rotateEnabled: mapReducer.rotateEnabled,
    isLookingElsewhere: !isFree(state),
    mapCenteringInProgress: mapReducer.mapCenteringInProgress,
    mapCenteringType: mapReducer.mapCenteringType,
    activeDevice: devicesReducer.activeDevice,
    selectedTeamMember: teamReducer.selectedTeamMember,
    outline: userReducer.editingGeoFence.coordinates,
    geofences: userReducer.geofences,
    newTagToShow: isPlacingTag(state) && animateToNewTagPosition ? newTag : null,
    historyRoute: historyData[0],
    historyActiveIndex,
  };
};

export const useCameraInputs = (): CameraInputs => {
  const stored = useAppSelector(readInputs, shallowEqual);
  const compassHeading = useCompassHeading();
  const params = useParams<'Map'>();
  return { ...stored, ...params, compassHeading };
};
