import type { Model } from '../model';
import { refusals } from '../refusals';
import { data, reply, route, type SignedInCall, textIn } from '../router';
import { createState } from '../state';

type Tag = {
  id: number;
  user_id: number;
  /** 0 for a tag of the user's own. */
  team_id: number;
  latitude: number;
  longitude: number;
  [detail: string]: unknown;
};

export const tagsOf = createState((_model: Model) => [] as Tag[]);

const list = ({ model, user, query }: SignedInCall) => {
  const teamId = Number(query.get('teamId'));
  const isShown = (tag: Tag) => tag.team_id === teamId && (teamId > 0 || tag.user_id === user.id);
  return data(tagsOf(model).filter(isShown));
};

const create = ({ model, user, form }: SignedInCall) => {
  const { latitude, longitude, ...details } = JSON.parse(textIn(form, 'poi') || '{}');
  if (!latitude || !longitude) return reply(refusals.badRequest);
  // Nobody is in a team yet.
  if (form.has('teamId')) return reply({ status: 403 });
  const tag = { ...details, id: model.nextId(), user_id: user.id, team_id: 0, latitude, longitude };
  tagsOf(model).push(tag);
  return data(tag);
};

export const tags = [
  route('GET', 'pois', list),
  route('POST', 'pois', create),
  route('GET', 'pois/types-v2', () => data([])),
  route('GET', 'pois/types/bird', () => data([])),
  route('GET', 'pois/types/mammal', () => data([])),
];
