/*
 * Lists, stores and deletes a user's licences. The entries are kept in the model and their
 * pictures under `FOLDER`, so adding or removing one has to deal with both.
 */
import { refusals } from '../refusals';
import { data, reply, route, type SignedInCall } from '../router';
import { dropFile, keepPicture } from '../uploads';

export type Licence = { id: number; userId: number; name: string; file: string };

const FOLDER = 'uploads/user/licence/';

const list = ({ user, model }: SignedInCall) =>
  data(
    model.licences
      .filter(({ userId }) => userId === user.id)
      .map(({ id, name, file }) => ({ id, name, file })),
  );

const upload = async ({ user, form, model }: SignedInCall) => {
  const name = String(form.get('name') ?? '');
  // A blank name ends the expression early, so no picture is stored for a request that is refused
  // anyway.
  const file = name.trim() && (await keepPicture(model, FOLDER, form.get('file')));
  if (!file) return reply(refusals.badRequest);
  model.licences.push({ id: model.nextId(), userId: user.id, name, file });
  return reply({ status: 200 });
};

const remove = ({ user, params, model }: SignedInCall) => {
  // The owner is part of the search, so somebody else's licence gets the same 404 as one that
  // doesn't exist.
  const place = model.licences.findIndex(
    ({ id, userId }) => id === Number(params.id) && userId === user.id,
  );
  if (place < 0) return reply({ status: 404, message: 'No such license' }, 404);
  const [licence] = model.licences.splice(place, 1);
  dropFile(model, FOLDER, licence.file);
  return reply({ status: 200 });
};

export const licences = [
  route('GET', 'users/licences', list),
  route('POST', 'users/upload/licence', upload),
  route('DELETE', 'users/licences/:id', remove),
];
