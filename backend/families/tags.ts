/*
 * Lists, creates, changes and deletes map tags together with their photos. The tags live in the
 * list from `tagsOf`, which the handlers change in place, while the photos lie in the model's
 * media under `PHOTOS`. A tag's details arrive as JSON in the form field `poi`, new photos as
 * files beside it. After each change `tellAll` sends out word to fetch the tags again.
 */
import type { Model } from '../model';
import { refusals } from '../refusals';
import { data, done, reply, route, type SignedInCall, textIn } from '../router';
import { createState } from '../state';
import { dropFile, keepPicture } from '../uploads';
import { birds, demoTags, mammals, type Tag, tagPhotos, tagTypes } from '../world/tags';

const PHOTOS = 'uploads/poi/';

export const tagsOf = createState((model: Model): Tag[] => {
  // The demo tags hold bare file names, so their pictures must be stored under the folder that
  // uploads use, too.
  for (const [file, photo] of Object.entries(tagPhotos)) model.media.set(PHOTOS + file, photo);
  // Handlers edit and remove tags in place; the copy keeps `demoTags` as it was.
  return structuredClone(demoTags);
});

/** The tags of a team, or the user's own that belong to none. */
const list = ({ model, user, query }: SignedInCall) => {
  // Without a `teamId` this is 0, which stands for the user's own tags. From the untouched demo
  // data, user 1001 then gets tags 501 to 513, while `teamId=601` gives 515 and 516, whoever made
  // them.
  const teamId = Number(query.get('teamId'));
  const isShown = (tag: Tag) => tag.team_id === teamId && (teamId > 0 || tag.user_id === user.id);
  return data(tagsOf(model).filter(isShown));
};

const find = ({ model, params }: SignedInCall) =>
  tagsOf(model).find(({ id }) => id === Number(params.id));

/** Whoever looks at the same tags, on this phone or another one, fetches them anew. */
const tellAll = ({ model, user }: SignedInCall, { team_id }: Tag) =>
  model.tell({ action: 'getPois' }, team_id ? undefined : user.id);

const keepPhotos = async ({ model, form }: SignedInCall) => {
  const names = await Promise.all(
    form.getAll('file[]').map(file => keepPicture(model, PHOTOS, file)),
  );
  // Files that could not be kept drop out; the rest stay in the order in which they were sent.
  return names.flatMap(file => (file ? [{ file }] : []));
};

const readTag = ({ form }: SignedInCall): Partial<Tag> => JSON.parse(textIn(form, 'poi') || '{}');

const create = async (call: SignedInCall) => {
  const { latitude, longitude, ...details } = readTag(call);
  if (!latitude || !longitude) return reply(refusals.badRequest);
  // Nobody is in a team yet.
  if (call.form.has('teamId')) return reply({ status: 403 });
  const { model, user } = call;
  // Spread last into the tag, so that an id, owner, team or photo list in the sent details has no
  // effect. Photos are stored only now, after the checks, so a refused request leaves none behind.
  const own = { id: model.nextId(), user_id: user.id, team_id: 0, images: await keepPhotos(call) };
  const tag = { ...details, latitude, longitude, ...own } as Tag;
  tagsOf(model).push(tag);
  tellAll(call, tag);
  return data(tag);
};

/** Photos that the app does not send back are deleted. */
const change = async (call: SignedInCall) => {
  const tag = find(call);
  // Also catches a tag that isn't found, whose owner is undefined.
  if (tag?.user_id !== call.user.id) return reply(refusals.badRequest);
  // Leaving out `images` means keeping none. If a tag has dawn, bog and night, and the app sends
  // dawn and night with one new file, bog is dropped and the new photo goes to the end.
  const { images = [], ...details } = readTag(call);
  for (const { file } of tag.images)
    if (!images.some(kept => kept.file === file)) dropFile(call.model, PHOTOS, file);
  const added = await keepPhotos(call);
  Object.assign(tag, details, { id: tag.id, images: [...images, ...added] });
  tellAll(call, tag);
  return data(tag);
};

const remove = (call: SignedInCall) => {
  const tag = find(call);
  if (tag?.user_id !== call.user.id) return reply(refusals.badRequest);
  const all = tagsOf(call.model);
  // Removes the tag from the shared list itself; a filtered copy would leave it there.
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
    return tag ? data(tag) : reply(refusals.badRequest);
  }),
  route('POST', 'pois/:id', change),
  route('DELETE', 'pois/:id', remove),
  route('GET', 'pois/types-v2', () => data(tagTypes)),
  route('GET', 'pois/types/bird', () => data(birds)),
  route('GET', 'pois/types/mammal', () => data(mammals)),
];
