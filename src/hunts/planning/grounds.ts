import type { GeofenceRecord } from '../../annotations/records';
import type { Step } from '../../store/types';
import { getTeams } from '../../teams/actions';
import { getTeamGround } from '../../teams/ground/actions';
import type { TeamRecord } from '../../teams/records';
import { userTeams$ } from '../../teams/selectors';

/** A hunting ground with the team that has it. */
export type HuntGroundOption = Pick<GeofenceRecord, 'id' | 'name' | 'attributes'> & {
  team_id: number;
};

export type GroundChoice = {
  options: HuntGroundOption[];
  /** What the user needs before he can plan a hunt. Missing while the backend has not answered. */
  lacks?: 'team' | 'ground';
};

/**
 * The grounds of the user's teams, or false when none could be read. A ground that can't be read
 * now stays as it was `known`.
 */
export const getGroundOptions =
  (known: HuntGroundOption[]): Step<Promise<GroundChoice | false>> =>
  async (dispatch, getState) => {
    const listed = userTeams$(getState());
    const teams = listed.length > 0 ? listed : await dispatch(getTeams());
    if (!teams) return false;
    const read = async ({ id: team_id }: TeamRecord) => {
      const ground = await dispatch(getTeamGround(team_id));
      if (!ground) return ground;
      const { id, name, attributes } = ground;
      return { id, name, attributes, team_id };
    };
    const grounds = await Promise.all(teams.map(read));
    const options = grounds.flatMap(
      (ground, place) =>
        (ground === false ? known.find(({ team_id }) => team_id === teams[place].id) : ground) ??
        [],
    );
    if (options.length > 0) return { options };
    return !grounds.includes(false) && { options, lacks: teams.length > 0 ? 'ground' : 'team' };
  };
