import { getGeofences } from '../../annotations/actions';
import { showGrounds } from '../../map/filter/actions';
import { setMapCenteringInProgress, setMapCenteringType } from '../../map/setters';
import type { Step } from '../../store/types';
import { chooseTeam } from '../actions';

/** Nothing moves for an answer that never came, or that another choice has overtaken. */
const fitMapTo =
  (grounds: Promise<unknown>): Step<Promise<void>> =>
  async (dispatch, getState) => {
    if (!(await grounds) || getState().teamReducer.activeTeam === null) return;
    dispatch(setMapCenteringInProgress(true));
    dispatch(setMapCenteringType('activeTeamGeofence'));
  };

/** The map moves to the team's ground as soon as that has come. */
export const chooseOnMap =
  (teamId: number | null): Step<Promise<void>> =>
  dispatch => {
    if (teamId !== null) dispatch(showGrounds());
    return dispatch(fitMapTo(dispatch(chooseTeam(teamId))));
  };

export const showActiveGround = (): Step<Promise<void>> => dispatch =>
  dispatch(fitMapTo(dispatch(getGeofences())));
