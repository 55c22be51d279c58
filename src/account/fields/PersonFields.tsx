/*
 * Draws the name and address fields of a person, bound to a form that the caller owns. Each field
 * gets its state from form.field and its placeholder from the chosen group of texts. The autofill
 * and capital letter hints differ from field to field.
 */
import { StyleSheet, View } from 'react-native';
import { FormField } from '../../components/form/FormField';
import type { FormOf } from '../../components/form/useForm';
import { useTranslation } from '../../resources/i18n';

type Person = {
  firstName: string;
  lastName: string;
  address: string;
  zipcode: string;
  city: string;
};

type Props = {
  form: Pick<FormOf<Person>, 'field'>;
  /** The group of texts from which the fields take their names. */
  texts: 'registration' | 'account';
};

/** The fields for a person's name and address. */
export const PersonFields = ({ form, texts }: Props) => {
  const { t } = useTranslation();
  // The field is called zipcode in the form but zipCode in the texts: with texts "account" it
  // reads "account.input.zipCode", while city simply reads "account.input.city". The placeholder
  // comes after the spread, so it wins over one from the form.
  const field = (name: keyof Person) => ({
    ...form.field(name),
    placeholder: t(`${texts}.input.${name === 'zipcode' ? 'zipCode' : name}`),
  });
  return (
    <>
      <View style={styles.row}>
        <FormField
          {...field('firstName')}
          boxStyle={styles.half}
          autoCapitalize="words"
          autoComplete="given-name"
        />
        <FormField
          {...field('lastName')}
          boxStyle={styles.half}
          autoCapitalize="words"
          autoComplete="family-name"
        />
      </View>
      <FormField {...field('address')} autoCapitalize="sentences" autoComplete="street-address" />
      <View style={styles.row}>
        <FormField
          {...field('zipcode')}
          boxStyle={styles.half}
          autoCapitalize="characters"
          autoComplete="postal-code"
          maxLength={10}
        />
        <FormField {...field('city')} boxStyle={styles.half} autoCapitalize="sentences" />
      </View>
    </>
  );
};

/**
 * Both halves grow equally, so they share what the gap of 12 leaves of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
