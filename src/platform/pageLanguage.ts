import type { SetPageLanguage } from './pageLanguage.types';

/** The parts of a phone speak its own language. */
export const setPageLanguage: SetPageLanguage = () => undefined;
