import { hasGroundsReply } from '../../annotations/actions';
import { startOutline, subjectOf } from '../../annotations/areas/outline';
import { GEO_MODES, type GeoMode } from '../../annotations/records';
import {
  setCreatingStatusTagAction,
  setGeofenceMode,
  setNewTagDataInitial,
  setNewTagSheetVisible,
  setTagCreationStep,
} from '../../annotations/setters';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { offerUnsentForm } from '../../components/form/keptForm';
import { showFailure } from '../../components/toast';
import { navigate } from '../../resources/navigation';
import { readCorners } from '../../resources/utils/geometry';
import type { RootState, Step } from '../../store/types';
import {
  GeofenceControlsModalManager,
  GeofenceManualModalManager,
  PermissionsModalManager,
} from '../managers';
import { setMapActiveTracking } from '../setters';
import { closeOnMapExcept } from '../surfaces';

/** Whoever draws on the map needs it to stand still, with nothing on it. */
const freeMap = (): Step => dispatch => {
  PermissionsModalManager.close();
  dispatch(closeOnMapExcept('newTag'));
  dispatch(setMapActiveTracking(null, null));
};

/** Whoever goes to his areas may be looking for the one that was not saved. */
const goToAreas =
  (mode: GeoMode): Step =>
  dispatch => {
    dispatch(freeMap());
    dispatch(setGeofenceMode(mode));
    dispatch(offerUnsentForm('CreateGeofence'));
  };

export const placeTag = (): Step => dispatch => {
  dispatch(setNewTagSheetVisible(true));
  dispatch(freeMap());
  dispatch(setCreatingStatusTagAction(true));
  dispatch(setTagCreationStep(1));
  dispatch(setNewTagDataInitial());
  dispatch(logAction({ activityId: activity.menuTag }));
};

const isGuestOfActiveTeam = ({ teamReducer, userReducer }: RootState) => {
  const { activeTeam, teams, sharedTeams } = teamReducer;
  if (!activeTeam) return false;
  const team = [...teams, ...sharedTeams].find(({ id }) => id === activeTeam);
  return team?.user_id !== userReducer.data.id;
};

/** Only a team's leader changes its hunting ground; the others are shown where it lies. */
export const goToHuntingGround = (): Step => (dispatch, getState) => {
  // Else a team could get a second ground.
  if (!hasGroundsReply(getState())) return showFailure('errorScreen.somethingWentWrong');
  const mode = GEO_MODES.huntingGround;
  dispatch(goToAreas(mode));

  const teamId = getState().teamReducer.activeTeam;
  const [ground] = getState().userReducer.geofences;
  if (isGuestOfActiveTeam(getState())) {
    if (ground) navigate('Map', { fitToCoordinates: readCorners(ground.area) });
    return;
  }

  if (!ground) {
    dispatch(startOutline());
  } else if (teamId) {
    navigate('CreateGeofence', { area: subjectOf(ground, { mode, teamId }) });
  } else {
    navigate('GeofenceList');
  }
  dispatch(logAction({ activityId: activity.menuHuntingGround }));
};

export const goToDogGeofences = (): Step => (dispatch, getState) => {
  dispatch(goToAreas(GEO_MODES.geofence));
  const hasGeofence = getState().userReducer.dogsGeofences?.length > 0;
  (hasGeofence ? GeofenceControlsModalManager : GeofenceManualModalManager).open();
  navigate('Map');
  dispatch(logAction({ activityId: activity.menuDogGeofence }));
};

export const openScanner = (): Step => dispatch => {
  navigate('QrCodeScanner');
  dispatch(logAction({ activityId: activity.scannerOpened }));
};
