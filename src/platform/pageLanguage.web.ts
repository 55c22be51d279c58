import type { PageWords, SetPageLanguage } from './pageLanguage.types';

let words: PageWords;
const listeners = new Set<() => void>();

export const pageWords = () => words;

export const onPageLanguage = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Screen readers pronounce the page by its language, and its capitals are written by it. */
export const setPageLanguage: SetPageLanguage = (code, next) => {
  document.documentElement.lang = code;
  words = next;
  for (const listener of listeners) listener();
};
