import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/max';
import { countries } from '.';

type PhoneCode = { code: string; name: string; dial_code: string };

/** The countries that can be called, each with its code as it is dialled: "+46". */
export const countryPhoneCodes = Object.entries(countries).flatMap(([code, { name }]) =>
  isSupportedCountry(code) ? [{ code, name, dial_code: `+${getCountryCallingCode(code)}` }] : [],
) satisfies PhoneCode[];

/** "+46" for "SE"; nothing for a country that cannot be called. */
export const dialCodeOf = (country?: string) =>
  countryPhoneCodes.find(({ code }) => code === country)?.dial_code;

/**
 * Puts the dial code into an empty field, or in the place of an earlier dial code. Typed digits
 * stay.
 */
export const withDialCode = (phone: string, code = '', earlier = '') => {
  if (!code) return phone;
  if (!phone) return code;
  return earlier && phone.startsWith(earlier) ? code + phone.slice(earlier.length) : phone;
};
