/*
 * Keeps pictures of licences for each account: the signed-in user can list, upload and delete his
 * own. A record in the account's map points to a stored file, so whatever removes a record drops
 * its file as well, here for one licence and in dropLicences for all of them.
 */
import type { Account } from '../model';
import { badRequest, data, done, reply, route, type SignedInCall, textIn } from '../router';
import { createState } from '../state';
import { dropFile, keepPicture } from '../uploads';

type Licence = { id: number; name: string; file: string };

const FOLDER = 'uploads/user/licence/';

export const licencesOf = createState((_owner: Account) => new Map<number, Licence>());

const list = ({ user }: SignedInCall) => data([...licencesOf(user).values()]);

const upload = async ({ user, form, model }: SignedInCall) => {
  const name = textIn(form, 'name');
  // Without a name the right side is not run, so no picture is stored for an upload that is
  // refused anyway.
  const file = name && (await keepPicture(model, FOLDER, form.get('file')));
  if (!file) return badRequest;
  const id = model.nextId();
  licencesOf(user).set(id, { id, name, file });
  return done;
};

const remove = ({ user, params, model }: SignedInCall) => {
  // The lookup is in the user's own map, so the id of somebody else's licence gives the same 404
  // as an unknown one.
  const licence = licencesOf(user).get(Number(params.id));
  if (!licence) return reply({ status: 404, message: 'No such license' }, 404);
  licencesOf(user).delete(licence.id);
  dropFile(model, FOLDER, licence.file);
  return done;
};

export const dropLicences = ({ user, model }: SignedInCall) => {
  // The files go before the map is cleared, as their names are read from it.
  for (const { file } of licencesOf(user).values()) dropFile(model, FOLDER, file);
  licencesOf(user).clear();
};

export const licences = [
  route('GET', 'users/licences', list),
  route('POST', 'users/upload/licence', upload),
  route('DELETE', 'users/licences/:id', remove),
];
