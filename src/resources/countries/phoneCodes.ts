import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/min';
import { countries } from '.';

type PhoneCode = { code: string; name: string; dial_code: string };

/** The countries that can be called, each with its code as it is dialled: "+46". */
export const countryPhoneCodes = Object.entries(countries).flatMap(([code, { name }]) =>
  isSupportedCountry(code) ? [{ code, name, dial_code: `+${getCountryCallingCode(code)}` }] : [],
) satisfies PhoneCode[];

/** "+46" for "SE"; nothing for a country that cannot be called. */
export const dialCodeOf = (country?: string) =>
  countryPhoneCodes.find(({ code }) => code === country)?.dial_code;

/** The code opens an empty field and takes an earlier one's place; typed digits stay as they are. */
export const withDialCode = (phone: string, code = '', earlier = '') => {
  if (!code) return phone;
  if (!phone) return code;
  return earlier && phone.startsWith(earlier) ? code + phone.slice(earlier.length) : phone;
};
