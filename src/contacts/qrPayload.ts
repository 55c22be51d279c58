import { type Described, type Kind, oneOf, record, text } from '../api/record';

/** Nothing else may become part of a call's address. */
const digits: Kind<string> = given => {
  const value = text(given);
  return value && /^\d+$/.test(value) ? value : undefined;
};

/** What a code of ours invites to: the contact list of a user, a team, a contact group or a hunt. */
const qrPayload = record({
  id: digits,
  type: oneOf('user', 'team', 'group', 'hunt_private', 'hunt_public'),
});
export type QrPayload = Described<typeof qrPayload>;

/** Character by character what the older apps read. */
export const writePayload = (type: QrPayload['type'], id: number) =>
  `{"id": "${id}", "type": "${type}"}`;

/** Nothing for any other code. */
export const readPayload = (code: string) => {
  try {
    return qrPayload(JSON.parse(code));
  } catch {
    return undefined;
  }
};
