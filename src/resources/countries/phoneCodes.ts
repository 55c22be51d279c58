import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/min';
import { countries } from '.';

export type PhoneCode = { code: string; name: string; dial_code: string };

/** The countries that can be called, each with its code as it is dialled: "+46". */
export const countryPhoneCodes = Object.entries(countries).flatMap(([code, { name }]) =>
  isSupportedCountry(code) ? [{ code, name, dial_code: `+${getCountryCallingCode(code)}` }] : [],
) satisfies PhoneCode[];
