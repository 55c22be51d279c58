import { getLocales } from 'expo-localization';

/** The phone's first locale in the form "sv_SE". */
export const localeCode = () => getLocales()[0]?.languageTag.replace('-', '_') ?? '';

export const regionCode = () => getLocales()[0]?.regionCode ?? '';

export const timeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
