import { backendCall, isRefused, isTakenReply } from '../../api/backendCall';
import { backendRead } from '../../api/backendRead';
import { apiClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { type Attempts, createOnce } from '../../api/lostAnswers';
import { type Described, list, number, orElse, record, text } from '../../api/record';
import { storedPicture } from '../../api/storedPicture';
import type { PhotoAsset } from '../../components/photos';
import { uploadPart } from '../../platform/uploadPart';
import type { Step } from '../../store/types';

const licenceRecord = record({
  id: number,
  name: orElse(text, ''),
  /** The picture's file name, in the folder of licences. */
  file: orElse(text, ''),
});
export type LicenceRecord = Described<typeof licenceRecord>;

export const pictureOf = ({ file }: LicenceRecord) => storedPicture('user/licence', file)?.uri;

export const fetchLicenses = () =>
  backendRead({
    method: 'fetchLicenses',
    path: 'users/licences',
    isFresh: true,
    // An empty list may be left out.
    pick: body => body.data ?? [],
    reply: list(licenceRecord),
  });

type Upload = {
  photo: PhotoAsset;
  /** Called with the share of the photo that has been sent, from 0 to 1. */
  onProgress: (share: number) => void;
};

const upload = ({ photo, onProgress }: Upload, name: string) =>
  backendCall<true>({
    method: 'handleUploadPhoto',
    url: `${BASE_URL}users/upload/licence?aws=1&time=${Date.now()}`,
    request: async url => {
      const form = new FormData();
      form.append('file', await uploadPart(photo));
      form.append('name', name);
      const reply = await apiClient.post(url, form, {
        onUploadProgress: ({ loaded, total }) => onProgress(total ? loaded / total : 0),
      });
      // Throws the refusal, so that the log gets its message alone.
      if (!isTakenReply(reply)) throw reply.data;
      return reply;
    },
  });

/** Uploads a licence. True when the backend has stored it. */
export const storeLicence =
  (picture: Upload, attempts: Attempts<{ name: string }>): Step<Promise<boolean>> =>
  async dispatch => {
    const create = ({ name }: { name: string }) => upload(picture, name);
    return (await dispatch(createOnce({ create, read: fetchLicenses }, attempts))) !== undefined;
  };

const isGone = ({ status, data }: { status: number; data?: { status?: unknown } }) =>
  status === 404 || data?.status === 404;

/**
 * Deletes a licence. True when it is gone, even if an earlier try whose answer got lost has deleted
 * it.
 */
export const deleteLicense =
  ({ id }: LicenceRecord): Step<Promise<boolean>> =>
  async dispatch => {
    const call = backendCall({
      method: 'handleDeleteLicense',
      url: `${BASE_URL}users/licences/${id}?aws=1&time=${Date.now()}`,
      request: url =>
        apiClient.delete(url, { validateStatus: status => status < 300 || status === 404 }),
      accepts: reply => isGone(reply) || !isRefused(reply.data),
    });
    return (await dispatch(call)) !== false;
  };
