import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { type Attempts, createOnce } from '../../api/lostAnswers';
import { refreshAll } from '../../api/refreshAll';
import type { InvitationResults } from '../../components/InvitationResult';
import type { TextKey } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { createTeam, getTeams } from '../actions';
import { sendTeamInvites } from '../invitations';
import { chooseOnMap } from '../panel/chooseOnMap';
import { parts, type TeamForm } from './parts';

/** How far the creation has come. Another try goes on from there. */
export type Progress = { attempts?: Attempts<{ name: string }>; teamId?: number; done: string[] };

export type Creation = {
  progress: Progress;
  /** What has failed, wholly or in part. */
  failed: TextKey[];
  /** Nothing is left for another try. */
  isDone: boolean;
  invitations?: InvitationResults;
};

/** Gives the team all parts that it lacks. One that fails stops none of the others. */
const giveParts =
  (form: TeamForm, teamId: number, given: string[]): Step<Promise<Creation>> =>
  async dispatch => {
    const wanted = form.imported?.ground ? { ...form, chosen: undefined, drawn: undefined } : form;
    const done = new Set(given);
    const failed = new Set<TextKey>();
    for (const [part, [name, give]] of Object.entries(parts)) {
      const giving = !done.has(part) && give(wanted, teamId);
      const outcome = !giving || (await dispatch(giving));
      if (outcome !== false) done.add(part);
      if (outcome === false || outcome === 'partly') failed.add(name);
    }
    return {
      progress: { teamId, done: [...done] },
      failed: [...failed],
      isDone: done.size === Object.keys(parts).length,
    };
  };

/** Creates the team, invites its hunters, gives it its parts and shows it on the map. */
export const createWholeTeam =
  (form: TeamForm, { attempts: earlier, teamId, done }: Progress): Step<Promise<Creation>> =>
  async (dispatch, getState) => {
    const { name, invitees } = form;
    const known = earlier?.known ?? getState().teamReducer.teams.map(({ id }) => id);
    const attempts = { sent: [...(earlier?.sent ?? []), { name }], known };
    const way = { create: () => createTeam(name), read: getTeams };
    const id = teamId ?? (await dispatch(createOnce(way, attempts)))?.id;
    dispatch(logAction({ activityId: activity.teamFormSubmitted }));
    if (id === undefined) return { progress: { attempts, done }, failed: [], isDone: false };

    const isToInvite = teamId === undefined && invitees.length > 0;
    const inviting = isToInvite ? dispatch(sendTeamInvites(invitees, { id, name })) : undefined;
    const creation = await dispatch(giveParts(form, id, done));
    dispatch(refreshAll([getTeams(), chooseOnMap(id)]));
    return { ...creation, invitations: await inviting };
  };
