import { type RouteProp, useRoute } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { MapParams } from '../../resources/navigation';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { useCompassHeading } from '../position/useCompass';
import type { CameraInputs } from './records';

/** Whoever draws, places a tag or watches a past route has the map where he wants it. */
export const isLookingElsewhere = ({ userReducer, tagReducer, hunterInfoReducer }: RootState) =>
  tagReducer.isCreating ||
  hunterInfoReducer.historyPanelStatus ||
  userReducer.editingGeoFenceStatus;

/** What the store knows of it. */
export const readInputs = (state: RootState) => {
  const { userReducer, devicesReducer, mapReducer, hunterInfoReducer, tagReducer, teamReducer } =
    state;
  const { isCreating, animateToNewTagPosition, newTag } = tagReducer;
  const { historyPanelStatus, historyData, historyActiveIndex } = hunterInfoReducer;
  return {
    devices: devicesReducer.devices,
    ownPosition: mapReducer.currentPosition,
    userId: userReducer.data.id,
    mapLoaded: mapReducer.mapLoaded,
    activeTracking: mapReducer.activeTracking,
    isLookingElsewhere: isLookingElsewhere(state),
    hasHistory: historyPanelStatus,
    mapCenteringInProgress: mapReducer.mapCenteringInProgress,
    mapCenteringType: mapReducer.mapCenteringType,
    activeDevice: devicesReducer.activeDevice,
    selectedTeamMember: teamReducer.selectedTeamMember,
    outline: userReducer.editingGeoFence.coordinates,
    geofences: userReducer.geofences,
    newTagToShow: isCreating && animateToNewTagPosition ? newTag : null,
    historyRoute: historyData[0],
    historyActiveIndex,
  };
};

export const useCameraInputs = (): CameraInputs => {
  const stored = useAppSelector(readInputs, shallowEqual);
  const compassHeading = useCompassHeading();
  const { params } = useRoute<RouteProp<MapParams, 'Map'>>();
  return { ...stored, ...params, compassHeading };
};
