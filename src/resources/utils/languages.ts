/**
 * Offers the languages by label and code, and strips a leading two-letter segment from a path. Two
 * small letters suffice, listed or not, but "/sv" alone stays.
 */
export const languageObject = [
  { label: 'English', code: 'en' },
  { label: 'Swedish', code: 'sv' },
  { label: 'French', code: 'fr' },
  { label: 'German', code: 'de' },
  { label: 'Polish', code: 'pl' },
  { label: 'Italian', code: 'it' },
  { label: 'Finnish', code: 'fi' },
  { label: 'Spanish', code: 'es' },
  { label: 'Danish', code: 'da' },
  { label: 'Norwegian', code: 'no' },
  { label: 'Greek', code: 'el' },
] as const;

/** "/sv/hunt" names the same page as "/hunt". */
export const removeLanguageFromPathname = (path: string) => path.replace(/^\/[a-z]{2}\//, '/');
