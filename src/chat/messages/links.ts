/** A full stop or a bracket after an address belongs to the sentence. */
const address = /((?:https?:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?)\]}'])/gi;

/** A message of nothing but links would stop a phone for many seconds, each time that the chat opens. */
const MOST = 50;

/** Words and addresses in turn. Words come first, be there none. */
export const splitLinks = (text: string) => {
  const parts = text.split(address);
  const rest = parts.splice(2 * MOST).join('');
  return rest ? [...parts, rest] : parts;
};
