import { getLocales } from 'expo-localization';

export const regionCode = () => getLocales()[0]?.regionCode ?? '';

/** The phone's language and region in the form "sv_SE", without its script, units and calendar. */
export const localeCode = () =>
  [getLocales()[0]?.languageCode, regionCode()].filter(Boolean).join('_');

export const timeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
