/*
 * Draws the part of a profile form that describes a dog: breed, birth, gender and body
 * measurements. It keeps no state of its own. Each input reads its value from the form and hands
 * its new value to `change` under its own field name, so the form stays the single source of what
 * is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Countable } from '../../components/Countable';
import { DateTimePicker } from '../../components/dates/DateTimePicker';
import { FieldLabel, FormField, fieldBox } from '../../components/form/FormField';
import type { FormOf } from '../../components/form/useForm';
import { SelectLight } from '../../components/SelectLight';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { type DeviceProfile, writeDay } from './profileForm';

/**
 * Both ends are included, hence the + 1: `range(120, 5)` gives 25 values from 0 to 120. The end
 * should be a multiple of the step, otherwise it is left out: `range(7, 2)` stops at 6.
 */
const range = (end: number, step: number) =>
  Array.from({ length: end / step + 1 }, (_, index) => index * step);

/**
 * Each name serves three times, as the form field, as the last part of the translation key and as
 * the React key. `as const` keeps the names literal, so the compiler can check them against the
 * form's fields.
 */
const measurements = [
  { name: 'weight', unit: 'kg', steps: range(120, 2) },
  { name: 'height', unit: 'cm', steps: range(120, 5) },
  { name: 'length', unit: 'cm', steps: range(200, 5) },
  { name: 'chest', unit: 'cm', steps: range(120, 5) },
  { name: 'neck', unit: 'cm', steps: range(120, 5) },
] as const;

type Props = { form: FormOf<DeviceProfile> };

/** Where no birth was entered yet, the wheels begin this long ago. */
const USUAL_AGE_YEARS = 2;

/**
 * An unset birth still needs a date for the wheels to start from, so `hasDate` tells the picker
 * separately whether that date was really entered.
 */
const BirthField = ({ form: { values, change } }: Props) => {
  const { t } = useTranslation();
  const { birth } = values;
  // Only the first ten characters, the day itself, are parsed. "2020-05-01T00:00:00Z" is read as 1
  // May in local time, whereas the full text would turn into 30 April west of Greenwich.
  const date = birth ? dayjs(birth.slice(0, 10)) : dayjs().subtract(USUAL_AGE_YEARS, 'year');
  const label = t('deviceSettings.input.date');
  return (
    <View style={fieldBox}>
      <DateTimePicker
        label={label}
        date={date.toDate()}
        hasDate={birth !== null}
        placeholderTextColor={colors.grey}
        maximumDate={new Date()}
        setDate={chosen => change({ birth: writeDay(chosen) })}
        buttonStyles={styles.date}
        textStyle={{ fontSize: 17 }}
      />
      <FieldLabel>{label}</FieldLabel>
    </View>
  );
};

export const DogFields = ({ form }: Props) => {
  const { t } = useTranslation();
  const { values, change, isBusy } = form;
  // The labels are translated, so the list is built while drawing. The form gets only 'M' or 'F',
  // whatever the language.
  const genders = [
    { label: t('deviceSettings.input.male'), value: 'M' },
    { label: t('deviceSettings.input.female'), value: 'F' },
  ];
  // While the form is busy, the view around the pickers ignores touches, because they are given no
  // disabled state one by one. The breed field lies outside that view and has only what
  // `form.field` gives it.
  return (
    <>
      <Text style={styles.heading}>{t('deviceSettings.input.details')}</Text>
      <FormField
        {...form.field('detail')}
        placeholder={t('deviceSettings.input.breed')}
        autoCapitalize="sentences"
      />
      <View style={[styles.choices, isBusy && styles.locked]}>
        <BirthField form={form} />
        <SelectLight
          label={t('deviceSettings.input.gender')}
          options={genders}
          style={styles.box}
          value={values.gender}
          onValueChange={gender => change({ gender })}
        />
        <Text style={styles.heading}>{t('deviceSettings.input.measurements')}</Text>
        {measurements.map(({ name, unit, steps }) => (
          <Countable
            key={name}
            shadowViewStyle={styles.box}
            title={t(`deviceSettings.input.${name}`)}
            valueSuffix={unit}
            valueSteps={steps}
            initialValue={values[name]}
            onValueChange={value => change({ [name]: value })}
          />
        ))}
      </View>
    </>
  );
};

/**
 * With `pointerEvents` set to 'none', neither the view nor anything within it receives touches.
 */
const styles = StyleSheet.create({
  heading: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown, marginTop: 12 },
  choices: { gap: 12 },
  box: { ...fieldBox, paddingHorizontal: 18 },
  date: { minHeight: 56, paddingTop: 16, paddingHorizontal: 18, borderRadius: 12 },
  locked: { pointerEvents: 'none' },
});
