import { ask } from '../../components/ConfirmationModalNew';
import { showFailure } from '../../components/toast';
import { showGrounds } from '../../map/groundLayers';
import { centreMapOn } from '../../map/setters';
import { i18n } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { readCorners } from '../../resources/utils/geometry';
import type { RootState, Step } from '../../store/types';
import { chooseTeam } from '../../teams/actions';
import { getTeamGround } from '../../teams/ground/actions';
import type { HuntRecord } from '../records';

const isOnMap =
  ({ team_id, geofence_id }: HuntRecord) =>
  ({ teamReducer, userReducer }: RootState) =>
    teamReducer.activeTeam === team_id &&
    userReducer.geofences.some(({ id }) => id === geofence_id);

const tellGone = () => ask({ label: i18n.t('hunt.seeLocationError'), confirmText: i18n.t('ok') });

/**
 * Leads to the hunt's ground on the map, for which its team has to be the active one. `isWanted` tells
 * whether the user still waits for it when the ground has come.
 */
export const showHuntGround =
  (hunt: HuntRecord, isWanted: () => boolean): Step<Promise<unknown>> =>
  async (dispatch, getState) => {
    const wasActive = getState().teamReducer.activeTeam === hunt.team_id;
    if (!isOnMap(hunt)(getState())) {
      const ground = await dispatch(getTeamGround(hunt.team_id));
      if (!isWanted()) return;
      // With nothing to show the map keeps its team, which may be hunting now.
      if (!wasActive && ground !== false && !readCorners(ground?.area).length) return tellGone();
      // Without an answer the map keeps the ground that it shows: it might not come again either.
      const hasCome = ground !== false && (await dispatch(chooseTeam(hunt.team_id)));
      if (!isWanted()) return;
      if (!hasCome) return showFailure('errorScreen.somethingWentWrong');
    }
    const isThere = isOnMap(hunt)(getState());
    // The team may hunt on another ground by now.
    if (isThere || !wasActive) {
      dispatch(showGrounds());
      dispatch(centreMapOn('activeTeamGeofence'));
      navigate('Map');
    }
    if (!isThere) return tellGone();
  };
