import type { Step } from '../../store/types';
import { chooseOnMap } from '../../teams/panel/chooseOnMap';
import { getNotSelectedTeams, setSelectedHuntTeam } from '../actions';
import type { OngoingHuntTeamRecord } from '../records';

/** For a hunter who is told that his hunt has begun. */
export const showHuntTeam =
  ({ hunt_id, team_id }: OngoingHuntTeamRecord): Step<Promise<void>> =>
  async dispatch => {
    dispatch(chooseOnMap(team_id));
    await dispatch(setSelectedHuntTeam(hunt_id));
    await dispatch(getNotSelectedTeams());
  };
