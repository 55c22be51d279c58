import { useState } from 'react';
import type { CountryChoice } from '../../components/CountryPicker';
import { countryPhoneCodes } from '../../resources/countries/phoneCodes';
import { useFn } from '../../resources/utils/hooks';

type Form = {
  values: { phone: string };
  change: (part: { country: string; phone: string }) => void;
};

/** The code stands before the number; an earlier one gives way and leaves the digits alone. */
export const withDialCode = (phone: string, code = '', earlier = '') => {
  if (!code) return phone;
  return phone && earlier ? phone.replace(earlier, code) : code;
};

/** The country of a form: the phone number follows it. */
export const useCountryChoice = (form: Form) => {
  const [country, setCountry] = useState<CountryChoice>();
  const [dialCode, setDialCode] = useState<string>();

  const choose = useFn((choice: CountryChoice) => {
    const code = countryPhoneCodes.find(({ name }) => name === choice.name)?.dial_code;
    const phone = withDialCode(form.values.phone, code, dialCode);
    form.change({ country: choice.code, phone });
    setDialCode(code);
    setCountry(choice);
  });

  return { country, choose, setDialCode };
};
