import { dayjs } from '../../resources/dates';
import type { ShownRecord } from '../../tracking/records';

/** Somebody with a phone: a fellow hunter or the user himself. Everything else is a tracker. */
export const isPerson = ({ hunter, isMy }: ShownRecord) => Boolean(hunter || isMy);

/** Its owner's settings and commands are open to the user. */
export const mayChange = ({ myDevice, sharingAdmin }: ShownRecord) =>
  Boolean(myDevice || sharingAdmin);

/** Changes when the panel turns to somebody else. */
export const keyOf = ({ user_id, id }: ShownRecord) => (user_id ? `person ${user_id}` : `${id}`);

/** When the position was taken, in milliseconds. */
export const fixTimeOf = ({ isMy, lastUpdate, position }: ShownRecord) => {
  const reported = position?.fixtime || position?.fixTime;
  const moment = reported ? dayjs.utc(reported) : dayjs((isMy && lastUpdate) || null);
  return moment.isValid() ? moment.valueOf() : undefined;
};
