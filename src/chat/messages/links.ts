const MOST_LETTERS = 5000;
const MOST_LINES = 200;

/** What a bubble shows of a text: a message as long as a book would bury its chat. Copying takes it whole. */
export const beginningOf = (text: string) => {
  const shown = text.slice(0, MOST_LETTERS).split('\n', MOST_LINES).join('\n');
  return shown.length < text.length ? `${shown} …` : text;
};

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
