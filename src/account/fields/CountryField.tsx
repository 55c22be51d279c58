import { StyleSheet } from 'react-native';
import { CountryPicker } from '../../components/CountryPicker';
import { fieldBox } from '../../components/form/FormField';
import { countries } from '../../resources/countries';
import { dialCodeOf, withDialCode } from '../../resources/countries/phoneCodes';

type Form = {
  values: { country: string; phone: string };
  change: (part: { country: string; phone: string }) => void;
};

/** The phone number of a form follows its country. */
export const chooseCountry = ({ values, change }: Form, country: string) => {
  const earlier = dialCodeOf(values.country);
  change({ country, phone: withDialCode(values.phone, dialCodeOf(country), earlier) });
};

type Props = {
  form: Form & { isBusy: boolean };
  placeholder: string;
  detectedCountryCode?: string;
};

/** The country picker in the looks of the fields around it. */
export const CountryField = ({ form, ...rest }: Props) => {
  const { country } = form.values;
  return (
    <CountryPicker
      {...rest}
      label={countries[country]?.name}
      countryCode={country}
      onSelect={({ code }) => chooseCountry(form, code)}
      editable={!form.isBusy}
      containerStyles={styles.box}
    />
  );
};

const styles = StyleSheet.create({
  box: { ...fieldBox, paddingHorizontal: 16 },
});
