const MOST_LETTERS = 5000;
const MOST_LINES = 200;

/**
 * The part of a text that a bubble shows, as a message as long as a book would bury the chat. Copying takes
 * the whole text.
 */
export const beginningOf = (text: string) => {
  const shown = text.slice(0, MOST_LETTERS).split('\n', MOST_LINES).join('\n');
  return shown.length < text.length ? `${shown} …` : text;
};

/** Finds web addresses. A full stop or a bracket after an address belongs to the sentence. */
const address = /((?:https?:\/\/|www\.)[^\s<>"]*[^\s<>".,;:!?)\]}'])/gi;

/**
 * Further addresses stay plain text: a message of nothing but links would stop a phone for many seconds each
 * time the chat opens.
 */
const MOST_LINKS = 50;

/** Splits a text into words and addresses in turn. The first part is always words, even if empty. */
export const splitLinks = (text: string) => {
  const parts = text.split(address);
  const rest = parts.splice(2 * MOST_LINKS).join('');
  return rest ? [...parts, rest] : parts;
};
