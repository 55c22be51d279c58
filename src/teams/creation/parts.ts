import type { GeofenceRecord } from '../../annotations/records';
import type { PhotoChange } from '../../components/photos';
import type { TextKey } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { connectTeamGeofence, renameTeam, uploadTeamPhoto } from '../actions';
import {
  addTags,
  copyGround,
  createImported,
  getTagsInside,
  getTeamGround,
} from '../ground/actions';
import type { GpxContent } from '../ground/gpx';
import type { InviteCandidateRecord } from '../records';

export type TeamForm = {
  name: string;
  photo: PhotoChange;
  invitees: InviteCandidateRecord[];
  /** One of the user's own hunting grounds, which the team gets a copy of. */
  chosen?: GeofenceRecord;
  /** A hunting ground that was drawn for this team. */
  drawn?: GeofenceRecord;
  /** The content of a GPX file. Its hunting ground takes the place of the other two. */
  imported?: GpxContent;
};

/** False when a part has failed, wholly or not. Another try gives only what is missing. */
type Outcome = boolean | number;

type Give = (form: TeamForm, teamId: number) => Step<Promise<Outcome>> | false | null | undefined;

/**
 * Corrects the team's name. It can differ only if the first attempt to create the team got no
 * answer and the user then changed the name.
 */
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
    const missing = await dispatch(addTags(tags, teamId));
    return missing.length === 0;
  };

/**
 * Gives the team the ground that was drawn. If the answer got lost, the team may have it already.
 */
const connect =
  ({ id }: GeofenceRecord, teamId: number): Step<Promise<Outcome>> =>
  async dispatch => {
    if (await dispatch(connectTeamGeofence(teamId, id))) return true;
    const ground = await dispatch(getTeamGround(teamId));
    return ground ? ground.id === id : false;
  };

const makeImported =
  (content: GpxContent, teamId: number): Step<Promise<Outcome>> =>
  async dispatch => {
    const made = await dispatch(createImported(content, teamId));
    if (!made) return false;
    const count = ({ areas, tags = [] }: GpxContent) => areas.length + tags.length;
    return count(made) === count(content);
  };

const GROUND = 'huntingGround.title';
const TAGS = 'mapFilter.tags';

/** What a new team gets, in this order. The names tell the user which parts have failed. */
export const parts: Record<string, [name: TextKey, Give]> = {
  name: ['teamManage.input.name', correctName],
  photo: ['newTag.tagPhoto', ({ photo }, id) => photo && uploadTeamPhoto(id, photo)],
  copiedGround: [GROUND, ({ chosen }, id) => chosen && copyGround(chosen, id)],
  copiedTags: [TAGS, ({ chosen }, id) => chosen && copyTags(chosen, id)],
  drawnGround: [GROUND, ({ drawn }, id) => drawn && connect(drawn, id)],
  drawnTags: [TAGS, ({ drawn }, id) => drawn && copyTags(drawn, id)],
  file: [GROUND, ({ imported }, id) => imported && makeImported(imported, id)],
};
