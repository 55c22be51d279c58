import { getGeofences, getPois, hasGroundsReply } from '../../annotations/actions';
import { showGrounds } from '../../map/groundLayers';
import { isFree } from '../../map/occupation';
import { centreMapOn } from '../../map/setters';
import type { Step } from '../../store/types';
import { chooseTeam } from '../actions';

/**
 * The map shows these layers of grounds, and moves to the team's as soon as that has come: not if
 * another team was chosen meanwhile.
 */
export const chooseOnMap =
  (teamId: number | null, layers?: string[]): Step<Promise<void>> =>
  async dispatch => {
    if (teamId !== null) dispatch(showGrounds(layers));
    const hasCome = await dispatch(chooseTeam(teamId));
    if (hasCome && teamId !== null) dispatch(centreMapOn('activeTeamGeofence'));
  };

/** For the open panel. Whoever has closed it by the time of the answer looks at something else. */
export const showActiveGround = (): Step<Promise<void>> => async (dispatch, getState) => {
  if (getState().teamReducer.activeTeam === null) return;
  dispatch(getPois());
  const hasCome = await dispatch(getGeofences());
  const { activeTeam, teamPanelVisible } = getState().teamReducer;
  if (hasCome && activeTeam !== null && teamPanelVisible)
    dispatch(centreMapOn('activeTeamGeofence'));
};

/** Another try for grounds that did not come. To those of a team just chosen the map has yet to move. */
export const readGroundsAgain = (): Step<Promise<void>> => async (dispatch, getState) => {
  const isAwaited = !hasGroundsReply(getState());
  const hasCome = await dispatch(getGeofences());
  if (hasCome && isAwaited && getState().teamReducer.activeTeam !== null && isFree(getState()))
    dispatch(centreMapOn('activeTeamGeofence'));
};
