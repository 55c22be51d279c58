/*
 * Draws the fields for planning a hunt: ground, start, end, description and whether it is public.
 * It keeps no values of its own: they come from `form.values` and go back through `change` or
 * through the functions of the `useHuntForm` hook. While the form is busy, the ground and both
 * moments are locked.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ask } from '../../components/ConfirmationModalNew';
import { DateTimePicker } from '../../components/dates/DateTimePicker';
import { NoAnswer } from '../../components/EmptyList';
import { FieldError, FormField } from '../../components/form/FormField';
import { SectionTitle } from '../../components/SectionTitle';
import { SwitchSetting } from '../../components/SwitchSetting';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { HuntGroundSelector } from './HuntGroundSelector';
import { endAt } from './times';
import type { useHuntForm } from './useHuntForm';

type MomentProps = {
  title: string;
  /** The name of the time field, for screen readers. */
  timeLabel: string;
  date: Date;
  setDate: (date: Date) => void;
  /**
   * Applies to both pickers. The start can't lie before now. The end is limited by the midnight
   * that begins the start's day: a start on 1 January at 22:00 allows 1 January from 00:00, so the
   * same day remains open to choice. What is picked then passes through `endAt` together with the
   * present values.
   */
  minimumDate: Date;
  disabled: boolean;
};

/**
 * Both pickers work on the same full `Date` and report to the same `setDate`; one offers the day,
 * the other the time. `picker` carries the shared props to them.
 */
const Moment = ({ title, timeLabel, ...picker }: MomentProps) => (
  <View style={{ gap: 4 }}>
    <SectionTitle>{title}</SectionTitle>
    <View style={styles.moment}>
      <DateTimePicker {...picker} label={title} mode="date" containerStyle={{ flex: 1.4 }} />
      <DateTimePicker {...picker} label={timeLabel} mode="time" containerStyle={{ flex: 1 }} />
    </View>
  </View>
);

/**
 * The field itself stops at this length, so the text can reach the limit but typing can't exceed
 * it. The message below the field therefore appears at exactly 1000 characters.
 */
const LONGEST = 1000;
/**
 * The counter is hidden up to and including 900 characters and first shows "901 / 1000".
 */
const NEARLY = 900;

const Description = ({ form }: Pick<Planning, 'form'>) => {
  const { t } = useTranslation();
  const { length } = form.values.description;
  return (
    <View style={{ gap: 4 }}>
      <SectionTitle>{t('hunt.sections.description')}</SectionTitle>
      <FormField
        {...form.field('description')}
        hasLabel={false}
        placeholder={`${t('hunt.sections.description')}...`}
        autoCapitalize="sentences"
        multiline
        maxLength={LONGEST}
        returnKeyType="default"
        submitBehavior="newline"
        style={styles.description}
      >
        {length > NEARLY && (
          <View style={styles.counter}>
            <Text style={styles.count}>
              {length} / {LONGEST}
            </Text>
          </View>
        )}
      </FormField>
      <FieldError>
        {length === LONGEST ? t('hunt.error.maxDescriptionLength') : undefined}
      </FieldError>
    </View>
  );
};

/**
 * Taken from the hook's result, so a change there reaches these props without a second
 * declaration.
 */
type Planning = ReturnType<typeof useHuntForm>;

/** Where the hunt takes place, when, and who may look on. */
export const HuntFields = ({ form, grounds, hasFixedGround, ...planning }: Planning) => {
  const { t } = useTranslation();
  const { values, change, isBusy } = form;
  // Only informs: there is a single button, and the answer of `ask` isn't used.
  const showPublicHuntHint = () =>
    ask({
      icon: <Picture source={pictures.UserBeardRifle} style={styles.hunter} />,
      label: t('hunt.public.hint.title'),
      messages: [{ message: t('hunt.public.hint.description') }],
      confirmText: t('ok'),
    });
  // Spinner and failure notice appear only while there are no grounds to offer: `isRead` is
  // undefined until the answer has come and false when it failed. Grounds that are already known
  // stay selectable in both cases. With an empty list the selector draws nothing, so the notice or
  // the spinner stands in its place.
  return (
    <View style={styles.fields}>
      {grounds.options.length === 0 && grounds.isRead === false && <NoAnswer />}
      {grounds.options.length === 0 && grounds.isRead === undefined && (
        <ActivityIndicator size="large" color={colors.yelow} />
      )}
      <HuntGroundSelector
        data={grounds.options}
        value={values.ground}
        onSelect={ground => change({ ground })}
        disabled={isBusy || hasFixedGround}
      />
      <Moment
        title={t('hunt.input.startDate')}
        timeLabel={t('hunt.input.startTime')}
        date={values.start}
        setDate={planning.setStart}
        minimumDate={new Date()}
        disabled={isBusy}
      />
      <Moment
        title={t('hunt.input.endDate')}
        timeLabel={t('hunt.input.endTime')}
        date={values.end}
        setDate={end => change(endAt(end, values))}
        minimumDate={dayjs(values.start).startOf('day').toDate()}
        disabled={isBusy}
      />
      <Description form={form} />
      <SwitchSetting
        label={t('hunt.public.title')}
        value={values.isPublic}
        onSwitch={() => {
          // The braces keep the result of `switchPublic` from being passed on to the switch.
          planning.switchPublic();
        }}
        onPressHint={showPublicHuntHint}
      />
    </View>
  );
};

/**
 * The counter lies over the lower right corner of the text field; without `pointerEvents: 'none'`
 * it would catch the touches meant for the text there.
 */
const styles = StyleSheet.create({
  fields: { gap: 14 },
  moment: { flexDirection: 'row', gap: 10 },
  description: { height: 130, paddingVertical: 14, textAlignVertical: 'top' },
  counter: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: colors.white,
    pointerEvents: 'none',
  },
  count: { fontSize: 13, lineHeight: 20, color: colors.textLight },
  hunter: { width: 100, height: 100 },
});
