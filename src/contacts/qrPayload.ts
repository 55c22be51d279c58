import { type Described, type Kind, oneOf, record, text } from '../api/record';

/** The id in a code. It becomes part of a call's address, so nothing but digits may pass. */
const digits: Kind<string> = given => {
  const value = text(given);
  return value && /^\d+$/.test(value) ? value : undefined;
};

/**
 * What a code of the app invites to: the contact list of a user, a team, a contact group or a hunt.
 */
const qrPayload = record({
  id: digits,
  type: oneOf('user', 'team', 'group', 'hunt_private', 'hunt_public'),
});
export type QrPayload = Described<typeof qrPayload>;

/**
 * Writes the text of a code. Older apps read it character by character, so the format must not
 * change.
 */
export const writePayload = (type: QrPayload['type'], id: number) =>
  `{"id": "${id}", "type": "${type}"}`;

/** Reads the text of a code. Gives nothing for a code that isn't the app's. */
export const readPayload = (code: string) => {
  try {
    return qrPayload(JSON.parse(code));
  } catch {
    return undefined;
  }
};
