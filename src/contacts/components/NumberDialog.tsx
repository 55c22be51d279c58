/*
 * Shows a dialog with a single phone field and a button that sends the corrected number. The form
 * hook holds the value and checks it against the rules; the dialog filters what is typed before it
 * gets there and passes the sent number to `onSend`. Closing is left to the owner.
 */
import { BigButton } from '../../components/form/BigButton';
import { FormDialog } from '../../components/form/FormDialog';
import { FormField } from '../../components/form/FormField';
import { isFilled, isPhone, type Rules } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type Props = {
  title: string;
  /** The number to correct. */
  phone?: string;
  hint?: string;
  /** Text of the button. */
  action: string;
  onSend: (phone: string) => Promise<unknown>;
  onClose: () => void;
};

const rules: Rules<{ phone: string }> = {
  phone: [
    [isFilled, 'account.error.phoneRequired'],
    [isPhone, 'contacts.checkPhoneNumber'],
  ],
};

/** Lets the user correct a phone number before it is used. */
export const NumberDialog = ({ title, phone = '', hint, action, onSend, onClose }: Props) => {
  const { t } = useTranslation();
  // A contact without a number starts with an empty field, which keeps the button disabled until
  // something is typed.
  const { values, change, field, button, focus } = useForm({
    start: { phone },
    rules,
    shows: () => true,
    send: sent => onSend(sent.phone),
  });
  const { error } = field('phone');
  // Typing or pasting keeps only digits and plus signs: "070-12 34" enters the form as "0701234".
  return (
    <FormDialog
      isVisible
      hasCloseButton
      title={title}
      onClose={onClose}
      onShown={() => focus('phone')}
    >
      <FormField
        {...field('phone')}
        placeholder={t('contacts.updatePhone')}
        keyboardType="phone-pad"
        onChangeText={text => change({ phone: text.replace(/[^\d+]/g, '') })}
      />
      {hint && !error && <Text style={{ fontSize: 15, color: colors.textLight }}>{hint}</Text>}
      <BigButton {...button} disabled={Boolean(error) || !values.phone}>
        {action}
      </BigButton>
    </FormDialog>
  );
};
