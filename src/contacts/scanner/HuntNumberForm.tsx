/*
 * Takes the number of a public hunt and hands it to `onJoin`. Typed text loses all but its digits
 * before it reaches the form's values, so "12-3a" is kept as "123". The button and the keyboard's
 * submit key both do nothing until there is at least one digit.
 */
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { useForm } from '../../components/form/useForm';
import { useTranslation } from '../../resources/i18n';

type Props = {
  /** Joins a public hunt and tells how it went. */
  onJoin: (huntId: string) => Promise<void>;
  /**
   * Follows the field's focus, not the keystrokes: true when the field gains focus, false when it
   * loses it.
   */
  onTyping: (isTyping: boolean) => void;
};

/** A form for hunters who were told the number of a public hunt. */
export const HuntNumberForm = ({ onJoin, onTyping }: Props) => {
  const { t } = useTranslation();
  const { values, change, field, button } = useForm({
    start: { huntId: '' },
    rules: { huntId: [] },
    send: ({ huntId }) => onJoin(huntId),
  });
  return (
    <>
      <FormField
        {...field('huntId')}
        placeholder={t(values.huntId ? 'hunt.public.label' : 'hunt.public.enterCode')}
        accessibilityLabel={t('hunt.public.label')}
        keyboardType="phone-pad"
        onChangeText={text => change({ huntId: text.replace(/\D/g, '') })}
        onSubmitEditing={values.huntId ? button.onPress : undefined}
        onFocus={() => onTyping(true)}
        onBlur={() => onTyping(false)}
      />
      <BigButton {...button} disabled={!values.huntId}>
        {t('button.join')}
      </BigButton>
    </>
  );
};
