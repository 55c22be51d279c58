import { badRequest, reply, type SignedInCall } from './router';
import { dropFile, keepPicture } from './uploads';

type Pictured = { photo?: unknown };

/** Answers the calls by which a user, a tracker, a team or a group gets a picture and loses it. */
export const photosIn = <Owner extends Pictured>(
  folder: string,
  tellOthers?: (owner: Owner, call: SignedInCall) => void,
) => {
  const replace = (owner: Owner, call: SignedInCall, photo: string | null) => {
    dropFile(call.model, folder, owner.photo);
    owner.photo = photo;
    tellOthers?.(owner, call);
    return reply({ status: 200, photo });
  };
  return {
    upload: async (owner: Owner, call: SignedInCall) => {
      const photo = await keepPicture(call.model, folder, call.form.get('file'));
      return photo ? replace(owner, call, photo) : badRequest;
    },
    remove: (owner: Owner, call: SignedInCall) => replace(owner, call, null),
  };
};
