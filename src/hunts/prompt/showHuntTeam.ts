import type { Step } from '../../store/types';
import { chooseOnMap } from '../../teams/panel/chooseOnMap';
import { getNotSelectedTeams, setSelectedHuntTeam } from '../actions';
import type { OngoingHuntTeamRecord } from '../records';

/** Shows the team of an ongoing hunt on the map and closes the prompt for that hunt. */
export const showHuntTeam =
  ({ hunt_id, team_id }: OngoingHuntTeamRecord): Step<Promise<void>> =>
  async dispatch => {
    dispatch(chooseOnMap(team_id));
    await dispatch(setSelectedHuntTeam(hunt_id));
    await dispatch(getNotSelectedTeams());
  };
