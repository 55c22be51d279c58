import { useEffect, useState } from 'react';
import { describeFailure } from '../../api/backendCall';
import { log } from '../../api/log';
import { localeCode, regionCode } from '../../platform/locale';
import { countries } from '../../resources/countries';
import { useFn } from '../../resources/utils/hooks';
import { setLanguage } from '../../settings/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { findPublicIp, getCountryCodeByIp2 } from './outside';

/** The app's language for each language that a phone can be set to; English for all others. */
const languages: Record<string, string> = { sv: 'sv', nb: 'sv' };
for (const code of ['fr', 'de', 'pl', 'it', 'fi', 'es', 'da', 'el', 'no']) languages[code] = code;

/** The app's language for a locale like "sv_SE". */
export const languageFor = (locale: string) =>
  languages[locale.split('_')[0].toLowerCase()] ?? 'en';

type Found = { ip?: string; country?: string };

const report = (reason: unknown) =>
  log({ method: 'checkCountry2', error: describeFailure(reason) });

/** Finds the country by the phone's IP address, else by its settings. */
const findCountry =
  (ip?: string): Step<Promise<string | undefined>> =>
  async dispatch => {
    try {
      const place = await getCountryCodeByIp2(ip);
      if (place.country_code) return place.country_code;
      dispatch(report(place));
      return regionCode() in countries ? regionCode() : undefined;
    } catch (failure) {
      dispatch(report(failure));
    }
  };

/** Finds out the phone's public IP address and country; `tell` gets each as soon as it is known. */
export const locatePhone =
  (tell: (found: Found) => void): Step<Promise<void>> =>
  async dispatch => {
    const ip = await findPublicIp().catch(() => undefined);
    // An empty address stands for an unusable answer: then the country is not looked up. After a
    // failed request the phone's settings tell the country.
    if (ip === '') return;
    if (ip) tell({ ip });
    const country = await dispatch(findCountry(ip));
    if (country) tell({ country });
  };

/** Switches the app to the phone's language, as long as nobody has chosen one. */
const usePhoneLanguage = () => {
  const dispatch = useAppDispatch();
  const language = useAppSelector(({ settingsReducer }) => settingsReducer.language);
  useEffect(() => {
    const locale = localeCode();
    if (language === 'en' && locale) dispatch(setLanguage(languageFor(locale)));
  }, [dispatch, language]);
};

/** Finds out what the user need not be asked: his language, IP address and country. */
export const usePhoneSurroundings = (onCountry: (code: string) => void) => {
  const dispatch = useAppDispatch();
  const [ip, setIp] = useState<string>();
  const [detectedCode, setDetectedCode] = useState<string>();
  usePhoneLanguage();

  const take = useFn((found: Found) => {
    if (found.ip) setIp(found.ip);
    if (!found.country) return;
    setDetectedCode(found.country);
    onCountry(found.country);
  });
  useEffect(() => {
    dispatch(locatePhone(take));
  }, [dispatch, take]);

  return { ip, detectedCode };
};
