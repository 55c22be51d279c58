import en from './en.json';

/** One language's texts: groups inside groups, whose leaves are texts or lists of texts. */
export type TranslationResource = { [key: string]: string | string[] | TranslationResource };

/** The texts at hand: English from the start, every other language once it has been loaded. */
export const translations: Record<string, TranslationResource> = { en };

/** Loaded on demand, so that the browser's first download holds no language that few will read. */
const languages: Record<string, () => Promise<{ default: TranslationResource }>> = {
  da: () => import('./da.json'),
  de: () => import('./de.json'),
  el: () => import('./el.json'),
  es: () => import('./es.json'),
  fi: () => import('./fi.json'),
  fr: () => import('./fr.json'),
  it: () => import('./it.json'),
  no: () => import('./no.json'),
  pl: () => import('./pl.json'),
  sv: () => import('./sv.json'),
};

/** Whether a language of the app still has to be loaded. */
export const isToCome = (code: string) => !translations[code] && Object.hasOwn(languages, code);

/** Puts a language's texts at hand. */
export const loadLanguage = async (code: string) => {
  translations[code] = (await languages[code]()).default;
};
