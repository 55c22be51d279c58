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

/** Languages of the app by those that phones are set to. */
const languages: Record<string, string> = { sv: 'sv', nb: 'sv' };
for (const code of ['fr', 'de', 'pl', 'it', 'fi', 'es', 'da', 'el', 'no']) languages[code] = code;

/** The app's language for a locale like "sv_SE". */
export const languageFor = (locale: string) =>
  languages[locale.split('_')[0].toLowerCase()] ?? 'en';

type Found = { ip?: string; country?: string };

const report = (reason: unknown) =>
  log({ method: 'checkCountry2', error: describeFailure(reason) });

/** The country by the address, else by what the phone is set to. */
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

/** Finds out the phone's public address and country; `tell` gets each as soon as it is known. */
export const locatePhone =
  (tell: (found: Found) => void): Step<Promise<void>> =>
  async dispatch => {
    const ip = await findPublicIp().catch(() => undefined);
    // "" for an unusable answer: then the country is not looked up. After a failed request the
    // phone's own setting tells it.
    if (ip === '') return;
    if (ip) tell({ ip });
    const country = await dispatch(findCountry(ip));
    if (country) tell({ country });
  };

/** As long as nobody has chosen a language, the app speaks the phone's. */
const usePhoneLanguage = () => {
  const dispatch = useAppDispatch();
  const language = useAppSelector(({ settingsReducer }) => settingsReducer.language);
  useEffect(() => {
    const locale = localeCode();
    if (language === 'en' && locale) dispatch(setLanguage(languageFor(locale)));
  }, [dispatch, language]);
};

/** Finds out what the user need not be asked: the language, the address and the country. */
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
