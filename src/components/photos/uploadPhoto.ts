import { backendCall, type Call } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { uploadPart } from '../../platform/uploadPart';
import type { PickedPhoto } from './GalleryCropper';

type Upload = Pick<Call<boolean>, 'method' | 'accepts'> & {
  /** Owner of the picture: "users" or "devices/7". */
  owner: string;
  photo: PickedPhoto;
};

/** Uploads a photo. True when the backend has stored it. */
export const uploadPhoto = ({ owner, photo, ...call }: Upload) =>
  backendCall({
    ...call,
    url: `${BASE_URL}${owner}/upload/photo?aws=1&time=${Date.now()}`,
    request: async url => {
      const form = new FormData();
      form.append('file', await uploadPart(photo));
      form.append('userId', '123');
      return plainClient.post(url, form);
    },
  });
