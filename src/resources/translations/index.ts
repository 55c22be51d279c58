import en from './en.json';

/** One language's texts: groups inside groups, whose leaves are texts or lists of texts. */
export type TranslationResource = { [key: string]: string | string[] | TranslationResource };

/** Every offered language has a place here; one without texts of its own shows in English. */
export const translations: Record<string, TranslationResource> = { en };
