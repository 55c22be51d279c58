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
import type { InviteeRecord } from '../records';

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

/** False when something of it has failed. Another try gives only what is missing. */
type Outcome = boolean | number;

type Give = (form: TeamForm, teamId: number) => Step<Promise<Outcome>> | false | null | undefined;

/**
 * The name can differ only if the first attempt to create the team got no answer and the user then
 * changed it.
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

/** The team may have its ground although the answer was lost. */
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

/** What a new team gets, in this order, and what the user calls it. */
export const parts: Record<string, [name: TextKey, Give]> = {
  name: ['teamManage.input.name', correctName],
  photo: ['newTag.tagPhoto', ({ photo }, id) => photo && uploadTeamPhoto(id, photo)],
  copiedGround: [GROUND, ({ chosen }, id) => chosen && copyGround(chosen, id)],
  copiedTags: [TAGS, ({ chosen }, id) => chosen && copyTags(chosen, id)],
  drawnGround: [GROUND, ({ drawn }, id) => drawn && connect(drawn, id)],
  drawnTags: [TAGS, ({ drawn }, id) => drawn && copyTags(drawn, id)],
  file: [GROUND, ({ imported }, id) => imported && makeImported(imported, id)],
};
