import { isWithin } from '../areas';
import { birds, demoTags, mammals, type Tag, tagPhotos, tagTypes } from '../demo/tags';
import type { Model } from '../model';
import { badRequest, data, done, reply, route, type SignedInCall, textIn } from '../router';
import { createState } from '../state';
import { dropFile, keepPicture } from '../uploads';
import { findTeam, seesTeam, tellTeam } from './teams';

const PHOTOS = 'uploads/poi/';

export const tagsOf = createState((model: Model): Tag[] => {
  for (const [file, photo] of Object.entries(tagPhotos)) model.media.set(PHOTOS + file, photo);
  return structuredClone(demoTags);
});

const sees = (call: SignedInCall, { team_id, user_id }: Tag) =>
  team_id ? seesTeam(call, team_id) : user_id === call.user.id;

/** The tags of a team, or the user's own without a team. With an `area` only the tags in it. */
const list = (call: SignedInCall) => {
  const teamId = Number(call.query.get('teamId'));
  const area = call.query.get('area');
  const tags = tagsOf(call.model).filter(tag => tag.team_id === teamId && sees(call, tag));
  return data(area === null ? tags : tags.filter(isWithin(area)));
};

const find = (call: SignedInCall) =>
  tagsOf(call.model).find(tag => tag.id === Number(call.params.id) && sees(call, tag));

/** The named tag if the user may change it: his own, or one of a team that he leads. */
const findOwn = (call: SignedInCall) => {
  const tag = find(call);
  const owners = [tag?.user_id, findTeam(call.model, tag?.team_id)?.user_id];
  return owners.includes(call.user.id) ? tag : undefined;
};

/** Tells everybody who sees the tag to fetch tags anew, also on the user's other phones. */
const tellAll = ({ model, user }: SignedInCall, { team_id }: Tag) => {
  const team = findTeam(model, team_id);
  if (team) tellTeam(model, team, 'getPois');
  else model.tell({ action: 'getPois' }, user.id);
};

const keepPhotos = async ({ model, form }: SignedInCall) => {
  const names = await Promise.all(
    form.getAll('file[]').map(file => keepPicture(model, PHOTOS, file)),
  );
  return names.flatMap(file => (file ? [{ file }] : []));
};

/** Copies the photos for a copied tag, which keeps them when the original tag is deleted. */
const copyPhotos = (model: Model, images: Tag['images']) =>
  images.flatMap(({ file }) => {
    const photo = model.media.get(PHOTOS + file);
    if (!photo) return [];
    const copy = `${model.nextId()}-${file}`;
    model.media.set(PHOTOS + copy, photo);
    return { file: copy };
  });

const twinKeys = ['team_id', 'name', 'type', 'latitude', 'longitude'] as const;
/** Whether two tags are the same: an import doesn't create one again that exists. */
const isTwin = (one: Tag, other: Tag) => twinKeys.every(key => one[key] === other[key]);

const readTag = ({ form }: SignedInCall): Partial<Tag> => JSON.parse(textIn(form, 'poi') || '{}');

const create = async (call: SignedInCall) => {
  const { latitude, longitude, images = [], ...details } = readTag(call);
  if (!latitude || !longitude) return badRequest;
  const { model, user, form } = call;
  const team_id = Number(textIn(form, 'teamId'));
  if (team_id && !seesTeam(call, team_id)) return reply({ status: 403 });
  const tag = { ...details, latitude, longitude, team_id } as Tag;
  const known = form.has('check') && tagsOf(model).find(other => isTwin(tag, other));
  if (known) return data(known);
  const photos = [...copyPhotos(model, images), ...(await keepPhotos(call))];
  Object.assign(tag, { id: model.nextId(), user_id: user.id, images: photos });
  tagsOf(model).push(tag);
  tellAll(call, tag);
  return data(tag);
};

/** Photos that the app does not send back are deleted. */
const change = async (call: SignedInCall) => {
  const tag = findOwn(call);
  if (!tag) return badRequest;
  const { images = [], ...details } = readTag(call);
  for (const { file } of tag.images)
    if (!images.some(kept => kept.file === file)) dropFile(call.model, PHOTOS, file);
  const added = await keepPhotos(call);
  const { id, user_id, team_id } = tag;
  Object.assign(tag, details, { id, user_id, team_id, images: [...images, ...added] });
  tellAll(call, tag);
  return data(tag);
};

const remove = (call: SignedInCall) => {
  const tag = findOwn(call);
  if (!tag) return badRequest;
  const all = tagsOf(call.model);
  all.splice(all.indexOf(tag), 1);
  for (const { file } of tag.images) dropFile(call.model, PHOTOS, file);
  tellAll(call, tag);
  return done;
};

export const tags = [
  route('GET', 'pois', list),
  route('POST', 'pois', create),
  route('GET', 'pois/:id', call => {
    const tag = find(call);
    return tag ? data(tag) : badRequest;
  }),
  route('POST', 'pois/:id', change),
  route('DELETE', 'pois/:id', remove),
  route('GET', 'pois/types-v2', () => data(tagTypes)),
  route('GET', 'pois/types/bird', () => data(birds)),
  route('GET', 'pois/types/mammal', () => data(mammals)),
];
