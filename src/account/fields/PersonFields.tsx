import { StyleSheet, View } from 'react-native';
import type { useForm } from '../../components/useForm';
import { useTranslation } from '../../resources/i18n';
import { FieldError } from './FieldError';
import { FormField } from './FormField';
import type { useFieldOrder } from './useFieldOrder';

type Person = {
  firstName: string;
  lastName: string;
  address: string;
  zipcode: string;
  city: string;
};
type Name = keyof Person;

type Props = {
  form: Pick<ReturnType<typeof useForm<Person>>, 'field'>;
  order: (name: Name) => ReturnType<ReturnType<typeof useFieldOrder>['order']>;
  /** Where the texts stand. */
  texts: 'registration' | 'account';
  readOnly?: boolean;
};

/** Who somebody is and where he lives. */
export const PersonFields = ({ form, order, texts, readOnly }: Props) => {
  const { t } = useTranslation();
  const props = (name: Name) => ({
    ...form.field(name),
    ...order(name),
    placeholder: t(`${texts}.input.${name === 'zipcode' ? 'zipCode' : name}`),
    readOnly,
  });
  const { error: firstError, ...firstName } = props('firstName');
  const { error: lastError, ...lastName } = props('lastName');
  return (
    <>
      <View>
        <View style={styles.row}>
          <FormField
            {...firstName}
            isWrong={Boolean(firstError)}
            boxStyle={styles.half}
            autoCapitalize="words"
            autoComplete="given-name"
          />
          <FormField
            {...lastName}
            isWrong={Boolean(lastError)}
            boxStyle={styles.half}
            autoCapitalize="words"
            autoComplete="family-name"
          />
        </View>
        <FieldError>{firstError ?? lastError}</FieldError>
      </View>
      <FormField {...props('address')} autoCapitalize="sentences" autoComplete="street-address" />
      <View style={styles.row}>
        <FormField
          {...props('zipcode')}
          boxStyle={styles.half}
          autoCapitalize="characters"
          autoComplete="postal-code"
          maxLength={10}
        />
        <FormField {...props('city')} boxStyle={styles.half} autoCapitalize="sentences" />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
