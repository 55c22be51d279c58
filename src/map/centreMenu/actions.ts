/*
 * Holds the steps behind the items of the centre menu: placing a tag, opening or drawing areas,
 * and scanning. The tag and area steps first free the map through freeMap; goToAreas adds the mode
 * and the offer of an unsaved form. After that, what the store holds decides which sheet, screen
 * or drawing opens. The press is logged last, where it is logged at all.
 */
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

/** Clears the map and stops following: drawing needs a map that stands still. */
const freeMap = (): Step => dispatch => {
  PermissionsModalManager.close();
  // The new tag's sheet is spared because placeTag opens it just before it frees the map.
  dispatch(closeOnMapExcept('newTag'));
  dispatch(setMapActiveTracking(null, null));
};

/** Prepares the map for areas, and offers the area form that was left unsaved. */
const goToAreas =
  (mode: GeoMode): Step =>
  dispatch => {
    dispatch(freeMap());
    dispatch(setGeofenceMode(mode));
    dispatch(offerUnsentForm('CreateGeofence'));
  };

/**
 * Starts a new tag at step 1 with fresh data. While the step is not 2, keepRegion aims the tag at
 * the map's centre whenever the map comes to rest.
 */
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
  // Without an active team the user acts for himself and is no guest.
  if (!activeTeam) return false;
  const team = [...teams, ...sharedTeams].find(({ id }) => id === activeTeam);
  // A team in neither list gives undefined here, which differs from the user's id, so the user is
  // treated as a guest and cannot change the ground.
  return team?.user_id !== userReducer.data.id;
};

/**
 * Opens the hunting ground, or starts to draw one. Guests of a team only see its ground on the map.
 */
export const goToHuntingGround = (): Step => (dispatch, getState) => {
  // Before the grounds have loaded, a team that has one would be offered a second.
  if (!hasGroundsReply(getState())) return showFailure('errorScreen.somethingWentWrong');
  const mode = GEO_MODES.huntingGround;
  dispatch(goToAreas(mode));

  const teamId = getState().teamReducer.activeTeam;
  // Only the first ground counts; with an empty list it is undefined.
  const [ground] = getState().userReducer.geofences;
  // Guests leave here with or without a ground, so they never reach the drawing, the form or the
  // log entry below.
  if (isGuestOfActiveTeam(getState())) {
    if (ground) navigate('Map', { fitToCoordinates: readCorners(ground.area) });
    return;
  }

  if (!ground) {
    dispatch(startOutline());
  } else if (teamId) {
    // With an active team its ground opens for editing; without one the user gets the list of
    // grounds.
    navigate('CreateGeofence', { area: subjectOf(ground, { mode, teamId }) });
  } else {
    navigate('GeofenceList');
  }
  dispatch(logAction({ activityId: activity.menuHuntingGround }));
};

export const goToDogGeofences = (): Step => (dispatch, getState) => {
  dispatch(goToAreas(GEO_MODES.geofence));
  // Also false while dogsGeofences is undefined, as a comparison with undefined is.
  const hasGeofence = getState().userReducer.dogsGeofences?.length > 0;
  // Those who have a dog geofence get its controls, the others the manual. The opened one comes
  // after goToAreas, which clears the map and would otherwise run over it.
  (hasGeofence ? GeofenceControlsModalManager : GeofenceManualModalManager).open();
  navigate('Map');
  dispatch(logAction({ activityId: activity.menuDogGeofence }));
};

export const openScanner = (): Step => dispatch => {
  navigate('QrCodeScanner');
  dispatch(logAction({ activityId: activity.scannerOpened }));
};
