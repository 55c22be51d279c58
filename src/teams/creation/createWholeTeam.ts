import type { GeofenceRecord } from '../../annotations/records';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import type { InvitationResults } from '../../components/InvitationResult';
import type { PhotoChange } from '../../components/photos';
import type { TextKey } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { connectTeamGeofence, createTeam, getTeams, renameTeam, uploadTeamPhoto } from '../actions';
import { addTags, copyGround, createImported, getTagsInside } from '../ground/actions';
import type { GpxContent } from '../ground/gpx';
import { sendTeamInvites } from '../invitations';
import { chooseOnMap } from '../panel/chooseOnMap';
import type { InviteeRecord, TeamRecord } from '../records';

export type TeamForm = {
  name: string;
  photo: PhotoChange;
  invitees: InviteeRecord[];
  /** One of the user's own grounds, to be copied. */
  chosen?: GeofenceRecord;
  /** Drawn for this team. */
  drawn?: GeofenceRecord;
  /** From a GPX file. Its ground takes the place of the other two. */
  imported?: GpxContent;
};

/** False when it has failed, to be tried again. What is done in part is not: that part would come twice. */
type Outcome = boolean | number | 'partly';

type Work = (form: TeamForm, teamId: number) => Step<Promise<Outcome>> | false | null | undefined;

/** Only a team whose first creation got no answer may have another name by now. */
const correctName =
  ({ name }: TeamForm, teamId: number): Step<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const team = getState().teamReducer.teams.find(({ id }) => id === teamId);
    return !team || team.name === name || dispatch(renameTeam(teamId, name));
  };

const copyTags =
  ({ area }: GeofenceRecord, teamId: number): Step<Promise<Outcome>> =>
  async dispatch => {
    const tags = await dispatch(getTagsInside(area));
    if (!tags) return false;
    const added = await dispatch(addTags(tags, teamId));
    return added.length === tags.length || 'partly';
  };

const makeImported =
  (content: GpxContent, teamId: number): Step<Promise<Outcome>> =>
  async dispatch => {
    const made = await dispatch(createImported(content, teamId));
    if (!made) return false;
    const { areas, tags } = content;
    return (made.areas.length === areas.length && made.tags?.length === tags?.length) || 'partly';
  };

const GROUND = 'huntingGround.title';
const TAGS = 'mapFilter.tags';

/** What a new team gets, in this order, and what the user calls it. */
const works: Record<string, [name: TextKey, Work]> = {
  name: ['teamManage.input.name', correctName],
  photo: ['newTag.tagPhoto', ({ photo }, id) => photo && uploadTeamPhoto(id, photo)],
  copiedGround: [GROUND, ({ chosen }, id) => chosen && copyGround(chosen, id)],
  copiedTags: [TAGS, ({ chosen }, id) => chosen && copyTags(chosen, id)],
  drawnGround: [GROUND, ({ drawn }, id) => drawn && connectTeamGeofence(id, drawn.id)],
  drawnTags: [TAGS, ({ drawn }, id) => drawn && copyTags(drawn, id)],
  file: [GROUND, ({ imported }, id) => imported && makeImported(imported, id)],
};

/** A creation that has got no answer: the name that was sent, and the teams that were there before. */
type Attempt = { name: string; known: number[] };

/** How far it has come. The next try goes on from there. */
export type Progress = { attempt?: Attempt; teamId?: number; done: string[] };

const findCreated =
  ({ name, known }: Attempt): Step<Promise<TeamRecord | null | false>> =>
  async dispatch => {
    const teams = await dispatch(getTeams());
    return teams && (teams.find(team => team.name === name && !known.includes(team.id)) ?? null);
  };

/** Gives the team's id. What an earlier try has created without an answer is not created again. */
const createOnce =
  (attempt: Attempt, earlier?: Attempt): Step<Promise<number | false>> =>
  async dispatch => {
    const arrived = earlier ? await dispatch(findCreated(earlier)) : null;
    if (arrived) return arrived.id;
    if (arrived === false) return false;
    const id = await dispatch(createTeam(attempt.name));
    if (id !== false) return id;
    const created = await dispatch(findCreated(attempt));
    return created ? created.id : false;
  };

export type Creation = {
  progress: Progress;
  /** What has failed, wholly or in part. */
  failed: TextKey[];
  /** Nothing is left to be tried again. */
  isDone: boolean;
  invitations?: InvitationResults;
};

/** Creates the team with all that belongs to it. A work that fails stops none of the others. */
export const createWholeTeam =
  (form: TeamForm, { attempt: earlier, ...progress }: Progress): Step<Promise<Creation>> =>
  async (dispatch, getState) => {
    const { name, invitees, imported } = form;
    const known = earlier?.known ?? getState().teamReducer.teams.map(({ id }) => id);
    const attempt = { name, known };
    const teamId = progress.teamId ?? (await dispatch(createOnce(attempt, earlier)));
    if (teamId === false) {
      dispatch(logAction({ activityId: activity.teamFormSubmitted }));
      return { progress: { attempt, done: [] }, failed: [], isDone: false };
    }

    const isToInvite = progress.teamId === undefined && invitees.length > 0;
    const inviting = isToInvite && dispatch(sendTeamInvites(invitees, { id: teamId, name }));
    const wanted = imported?.ground ? { ...form, chosen: undefined, drawn: undefined } : form;
    const done = new Set(progress.done);
    const failed = new Set<TextKey>();
    for (const [key, [title, work]] of Object.entries(works)) {
      const step = !done.has(key) && work(wanted, teamId);
      const outcome = !step || (await dispatch(step));
      if (outcome !== false) done.add(key);
      if (outcome === false || outcome === 'partly') failed.add(title);
    }
    await Promise.all([dispatch(getTeams()), dispatch(chooseOnMap(teamId))]);
    dispatch(logAction({ activityId: activity.teamFormSubmitted }));
    return {
      progress: { teamId, done: [...done] },
      failed: [...failed],
      isDone: done.size === Object.keys(works).length,
      invitations: (await inviting) || undefined,
    };
  };
