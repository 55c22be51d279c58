/*
 * Shows a date or time in a field and lets the user choose another in a dialog. `DateTimePicker`
 * holds only whether the dialog is open; `Choice` keeps a draft, which a `Month` or a `DateWheel`
 * changes. The draft reaches the caller's `setDate` only with OK. The caller owns the date and
 * must pass the new one back as `date` for the field to show it.
 */
import { useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DateWheel } from '../../platform/DateWheel';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { useTranslation } from '../../resources/i18n';
import { AppModal } from '../AppModal';
import { Button } from '../Button';
import { ShadowWrapper } from '../ShadowWrapper';
import { Text } from '../Text';
import { Calendar } from './Calendar';

type Limits = { minimumDate?: Date; maximumDate?: Date };

type Props = Limits & {
  date: Date;
  /** Gets the chosen date. A day of the calendar comes as midnight in the phone's time zone. */
  setDate: (date: Date) => void;
  /** Whether to choose from a calendar's month, or by wheels for a day or a time. */
  mode?: 'calendar' | 'date' | 'time';
  /** Name of the date, for screen readers. */
  label: string;
  /** False when no date is set yet, and `date` is only where the choice begins. */
  hasDate?: boolean;
  placeholderTextColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyles?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
};

/**
 * The calendar knows days as text, here in the phone's time zone. A missing limit stays undefined
 * and so sets no limit.
 */
const asDay = (date?: Date) => date && dayjs(date).format('YYYY-MM-DD');

type MonthProps = Limits & { value: Date; onChange: (date: Date) => void };

/**
 * Keeps the pressed day as text for the mark, and reports it as a `Date`. `value` is read only at
 * mounting, so a later change from outside wouldn't move the mark.
 */
const Month = ({ value, onChange, minimumDate, maximumDate }: MonthProps) => {
  const [chosen, setChosen] = useState(asDay(value) as string);
  return (
    <Calendar
      initialDate={chosen}
      minDate={asDay(minimumDate)}
      maxDate={asDay(maximumDate)}
      markedDates={{ [chosen]: { selected: true, customStyles: marked } }}
      onDayPress={({ dateString }) => {
        setChosen(dateString);
        // dayjs reads a text without a time as local midnight. `new Date('2024-05-01')` would take
        // it as UTC, which is still 30 April in America.
        onChange(dayjs(dateString).toDate());
      }}
    />
  );
};

type ChoiceProps = Pick<Props, 'date' | 'setDate' | 'mode'> & Limits & { onClose: () => void };

/**
 * Edits a copy of `date`, so that cancelling needs no undoing. `limits` go unchanged to the
 * calendar or the wheel; without a `mode` the wheel chooses a day.
 */
const Choice = ({ date, setDate, mode, onClose, ...limits }: ChoiceProps) => {
  const { t, language } = useTranslation();
  // Starts from `date` once, at mounting. It relies on `DateTimePicker` mounting a new `Choice`
  // for each opening, or a cancelled draft would be there again next time.
  const [value, onChange] = useState(date);
  const take = () => {
    setDate(value);
    onClose();
  };
  return (
    <View style={styles.card}>
      {mode === 'time' && (
        <View style={styles.line}>
          <Text style={styles.text}>{dayjs(date).format('ll')}</Text>
          <Text style={styles.text}>{dayjs(date).format('LT')}</Text>
        </View>
      )}
      {mode === 'calendar' ? (
        <Month {...limits} {...{ value, onChange }} />
      ) : (
        <DateWheel {...limits} {...{ value, onChange }} mode={mode ?? 'date'} locale={language} />
      )}
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button style={styles.cancel} textStyle={{ color: colors.brown }} onPress={onClose}>
            {t('cancel')}
          </Button>
        </View>
        <View style={styles.button}>
          <Button onPress={take}>{t('ok')}</Button>
        </View>
      </View>
    </View>
  );
};

/** Shows a date or a time; a press opens the choice of another one. */
export const DateTimePicker = ({
  label,
  hasDate = true,
  placeholderTextColor,
  containerStyle,
  buttonStyles,
  textStyle,
  disabled,
  ...choice
}: Props) => {
  const [isOpen, setOpen] = useState(false);
  // Also serves as the dialog's own `onClose`, so leaving it that way drops the draft just as the
  // cancel button does.
  const close = () => setOpen(false);
  // Shown even when `hasDate` is false, then in the placeholder's colour. Screen readers get only
  // the label in that case, as the date isn't a chosen one.
  const text = dayjs(choice.date).format(choice.mode === 'time' ? 'LT' : 'll');
  return (
    <>
      <ShadowWrapper containerViewStyle={containerStyle}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={hasDate ? `${label}: ${text}` : label}
          disabled={disabled}
          style={[styles.field, buttonStyles]}
          onPress={() => setOpen(true)}
        >
          <Text style={[styles.text, textStyle, !hasDate && { color: placeholderTextColor }]}>
            {text}
          </Text>
        </Pressable>
      </ShadowWrapper>
      <AppModal label={label} isVisible={isOpen} onClose={close}>
        {isOpen && <Choice {...choice} onClose={close} />}
      </AppModal>
    </>
  );
};

/**
 * Look of the chosen day, in the form that the calendar's `custom` marking takes.
 */
const marked = {
  container: { backgroundColor: 'rgba(235, 143, 76, 0.1)', borderRadius: 10 },
  text: { fontFamily: 'Roboto-Bold', color: colors.yelow },
};

const styles = StyleSheet.create({
  field: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  text: { fontSize: 16, color: colors.black },
  card: { gap: 16, padding: 16, borderRadius: 14, backgroundColor: colors.white },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  button: { width: 120 },
  cancel: { backgroundColor: colors['light-grey2'] },
});
