import { getGeofences } from '../../annotations/actions';
import { showGrounds } from '../../map/groundLayers';
import { centreMapOn } from '../../map/setters';
import type { Step } from '../../store/types';
import { chooseTeam } from '../actions';

/**
 * Moves the map to the team's ground when that has come. Not if another team was chosen meanwhile,
 * or the panel closed: then the user looks at something else.
 */
const fitMapTo =
  (grounds: Promise<unknown>): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const isPanelOpen = () => getState().teamReducer.teamPanelVisible;
    const isForPanel = isPanelOpen();
    const hasCome = await grounds;
    if (!hasCome || getState().teamReducer.activeTeam === null) return;
    if (isForPanel && !isPanelOpen()) return;
    dispatch(centreMapOn('activeTeamGeofence'));
  };

/** The map moves to the team's ground as soon as that has come, and shows these layers of grounds. */
export const chooseOnMap =
  (teamId: number | null, layers?: string[]): Step<Promise<void>> =>
  dispatch => {
    if (teamId !== null) dispatch(showGrounds(layers));
    return dispatch(fitMapTo(dispatch(chooseTeam(teamId))));
  };

export const showActiveGround = (): Step => (dispatch, getState) => {
  if (getState().teamReducer.activeTeam !== null) dispatch(fitMapTo(dispatch(getGeofences())));
};
