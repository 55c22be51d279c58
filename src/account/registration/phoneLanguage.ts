/** Languages of the app by those that phones are set to. */
const languages: Record<string, string> = { sv: 'sv', nb: 'sv' };
for (const code of ['fr', 'de', 'pl', 'it', 'fi', 'es', 'da', 'el', 'no']) languages[code] = code;

/** The app's language for a locale like "sv_SE". */
export const languageFor = (locale: string) =>
  languages[locale.split('_')[0].toLowerCase()] ?? 'en';
