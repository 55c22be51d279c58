import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { type Attempts, createOnce, nextAttempts } from '../../api/lostAnswers';
import { refreshAll } from '../../api/refreshAll';
import type { InvitationResults } from '../../components/InvitationResult';
import type { TextKey } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { createTeam, getTeams } from '../actions';
import { sendTeamInvites } from '../invitations';
import type { InviteCandidateRecord } from '../records';
import { parts, type TeamForm } from './parts';

/** How far the creation has come. Another try goes on from there. */
export type Progress = { attempts?: Attempts<{ name: string }>; teamId?: number; done: string[] };

export type Creation = {
  teamId?: number;
  /** The names of all parts of which something has failed. */
  failed: TextKey[];
  /** True when nothing is left for another try. */
  isDone: boolean;
  invitations?: InvitationResults;
};

/** Gives the team all parts that it lacks. When one fails, the others are still given. */
const giveParts =
  (
    form: TeamForm,
    teamId: number,
    done: Set<string>,
    finish: (part: string) => void,
  ): Step<Promise<TextKey[]>> =>
  async dispatch => {
    const wanted = form.imported?.ground ? { ...form, chosen: undefined, drawn: undefined } : form;
    const failed = new Set<TextKey>();
    for (const [part, [name, give]] of Object.entries(parts)) {
      const giving = !done.has(part) && give(wanted, teamId);
      const outcome = !giving || (await dispatch(giving));
      if (outcome === false) failed.add(name);
      else finish(part);
    }
    return [...failed];
  };

/**
 * Creates the team, invites its hunters and gives it its parts. What is passed to `note` is not
 * done again by another try.
 */
export const createWholeTeam =
  (
    form: TeamForm,
    { attempts: earlier, teamId, done: given }: Progress,
    note: (noted: { progress: Progress } | Pick<TeamForm, 'invitees'>) => void,
  ): Step<Promise<Creation>> =>
  async (dispatch, getState) => {
    const { name, invitees } = form;
    const attempts = nextAttempts(earlier, { name }, getState().teamReducer.teams);
    const way = { create: () => createTeam(name), read: getTeams };
    if (teamId === undefined) note({ progress: { attempts, done: given } });
    const id = teamId ?? (await dispatch(createOnce(way, attempts)))?.id;
    dispatch(logAction({ activityId: activity.teamFormSubmitted }));
    if (id === undefined) return { failed: [], isDone: false };

    const done = new Set(given);
    const finish = (part?: string) => {
      if (part) done.add(part);
      note({ progress: { teamId: id, done: [...done] } });
    };
    finish();
    let missing = invitees;
    const settle = (invitee: InviteCandidateRecord) => {
      missing = missing.filter(one => one !== invitee);
      note({ invitees: missing });
    };
    const inviting =
      invitees.length > 0 ? dispatch(sendTeamInvites(invitees, { id, name }, settle)) : undefined;
    const failed = await dispatch(giveParts(form, id, done, finish));
    const invitations = await inviting;
    dispatch(refreshAll([getTeams()]));
    const isDone = missing.length === 0 && Object.keys(parts).every(part => done.has(part));
    return { teamId: id, failed, isDone, invitations };
  };
