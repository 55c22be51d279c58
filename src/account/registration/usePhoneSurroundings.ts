import { useEffect, useState } from 'react';
import { localeCode } from '../../platform/locale';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { setLanguage } from '../../settings/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { locatePhone } from './findCountry';
import { languageFor } from './phoneLanguage';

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
  const isMounted = useMounted();
  const [ip, setIp] = useState<string>();
  const [detectedCode, setDetectedCode] = useState<string>();
  usePhoneLanguage();

  const take = useFn((found: { ip?: string; country?: string }) => {
    if (!isMounted()) return;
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
