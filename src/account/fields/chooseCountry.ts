import type { CountryChoice } from '../../components/CountryPicker';
import { countryPhoneCodes } from '../../resources/countries/phoneCodes';

/** "+46" for "SE"; nothing for a country that cannot be called. */
export const dialCodeOf = (country?: string) =>
  countryPhoneCodes.find(({ code }) => code === country)?.dial_code;

/** The code opens an empty field and takes an earlier one's place; typed digits stay as they are. */
export const withDialCode = (phone: string, code = '', earlier = '') => {
  if (!code) return phone;
  if (!phone) return code;
  return earlier && phone.startsWith(earlier) ? code + phone.slice(earlier.length) : phone;
};

type Form = {
  values: { country: string; phone: string };
  change: (part: { country: string; phone: string }) => void;
};

/** The phone number of a form follows its country. */
export const chooseCountry =
  ({ values, change }: Form) =>
  ({ code }: Pick<CountryChoice, 'code'>) => {
    const earlier = dialCodeOf(values.country);
    change({ country: code, phone: withDialCode(values.phone, dialCodeOf(code), earlier) });
  };
