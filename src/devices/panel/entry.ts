import { dayjs } from '../../resources/dates';
import type { ShownRecord } from '../../tracking/records';
import { DOVRA, isVehicle } from '../models';

/** Somebody with a phone: a fellow hunter or the user himself. Everything else is a tracker. */
export const isPerson = ({ hunter, isMy }: ShownRecord) => Boolean(hunter || isMy);

/** Whether the user may change the settings and send commands, as the tracker's owner may. */
export const mayChange = ({ myDevice, sharingAdmin }: ShownRecord) =>
  Boolean(myDevice || sharingAdmin);

/** A key that changes when the panel turns to another device or person. */
export const keyOf = ({ user_id, id }: ShownRecord) => (user_id ? `person ${user_id}` : `${id}`);

/** When the position was taken, in milliseconds. */
export const fixTimeOf = ({ isMy, lastUpdate, position }: ShownRecord) => {
  const reported = position?.fixtime || position?.fixTime;
  const moment = reported ? dayjs.utc(reported) : dayjs((isMy && lastUpdate) || null);
  return moment.isValid() ? moment.valueOf() : undefined;
};

const hasSettings = (entry: ShownRecord) => mayChange(entry) && entry.model !== DOVRA;

/** What the panel offers below its header, from top to bottom, and for whom. */
const sections = {
  contact: ({ user_id, isMy }) => Boolean(user_id && !isMy),
  buttons: entry => mayChange(entry) || Boolean(entry.isMy),
  sharing: ({ isMy }) => Boolean(isMy),
  climate: isVehicle,
  commands: entry => hasSettings(entry) && !isVehicle(entry),
  profile: ({ user_id }) => !user_id,
  settings: hasSettings,
  trail: entry => isPerson(entry) || !mayChange(entry),
} satisfies Record<string, (entry: ShownRecord) => boolean>;

export type SectionName = keyof typeof sections;

export const sectionsOf = (entry: ShownRecord) =>
  (Object.keys(sections) as SectionName[]).filter(name => sections[name](entry));
