import type { Call } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';

type Deletion = Pick<Call<boolean>, 'method' | 'accepts'> & {
  /** Owner of the picture: "users" or "devices/7". */
  owner: string;
};

/** Deletes a photo. True when the backend no longer has it. */
export const deletePhoto = ({ owner, ...call }: Deletion) =>
  backendSend({ ...call, verb: 'delete', path: `${owner}/delete/photo?aws=1` });
