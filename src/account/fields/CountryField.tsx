import { StyleSheet } from 'react-native';
import { CountryPicker } from '../../components/CountryPicker';
import { fieldBox } from '../../components/form/FormField';
import { countries } from '../../resources/countries';
import { dialCodeOf, withDialCode } from '../../resources/countries/phoneCodes';

type Form = {
  values: { country: string; phone: string };
  change: (part: { country: string; phone: string }) => void;
};

/** Chooses a country, and changes the dial code of the phone number with it. */
export const chooseCountry = ({ values, change }: Form, country: string) => {
  const earlier = dialCodeOf(values.country);
  change({ country, phone: withDialCode(values.phone, dialCodeOf(country), earlier) });
};

type Props = {
  form: Form & { isBusy: boolean };
  placeholder: string;
  detectedCountryCode?: string;
};

/** The country picker with the look of a form's field. */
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
