import { backendCall, type Call } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { uploadPart } from '../../platform/uploadPart';
import type { PickedPhoto } from './GalleryCropper';

type Upload<Value> = Pick<Call<Value>, 'method' | 'accepts' | 'reply'> & {
  /** Owner of the picture: "users", "devices/7", "team/5" or "contacts/group/3". */
  owner: string;
  photo: PickedPhoto;
};

/**
 * Uploads a photo. Gives true when the backend has stored it, or what it answers if `reply`
 * describes that.
 */
export const uploadPhoto = <Value = boolean>({ owner, photo, ...call }: Upload<Value>) => {
  const isOfGroup = /^(team|contacts)/.test(owner);
  return backendCall({
    ...call,
    url: `${BASE_URL}${owner}/upload/photo?aws=1${isOfGroup ? '' : `&time=${Date.now()}`}`,
    request: async url => {
      const form = new FormData();
      form.append('file', await uploadPart(photo));
      // The older calls, for the account and for trackers, want this text. It names nobody: the
      // backend knows the user by his session.
      if (!isOfGroup) form.append('userId', '123');
      return plainClient.post(url, form);
    },
  });
};
