import { useState } from 'react';
import { Checkbox } from '../../components/Checkbox';
import { BigButton } from '../../components/form/BigButton';
import { FormDialog } from '../../components/form/FormDialog';
import { FormField } from '../../components/form/FormField';
import { LinkText } from '../../components/form/LinkText';
import { PasswordField } from '../../components/form/PasswordField';
import { isEmail, type Rules } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { Text } from '../../components/Text';
import { showSuccess } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { wait } from '../../resources/utils/wait';
import { Section } from './Section';

type Values = { email: string; password: string; wantsNews: boolean };

const rules: Rules<Values> = {
  email: [[isEmail, 'forgotPassword.error.email']],
  password: [],
};

const ANSWERS_AFTER_MS = 2000;

/** A form whose backend takes its time. */
export const Forms = () => {
  const { t } = useTranslation();
  const [isAsking, setAsking] = useState(false);
  const form = useForm({
    start: { email: '', password: '', wantsNews: false },
    rules,
    send: () => wait(ANSWERS_AFTER_MS),
    onAnswer: () => showSuccess('done'),
  });
  return (
    <Section title="Form">
      <FormField {...form.field('email')} placeholder="E-mail address" />
      <PasswordField {...form.field('password')} placeholder="Password" />
      <Checkbox
        label="News from the forest"
        disabled={form.isBusy}
        onChange={wantsNews => form.change({ wantsNews })}
      />
      <BigButton {...form.button}>{t('button.save')}</BigButton>
      <LinkText onPress={() => setAsking(true)}>{t('button.learnMore')}</LinkText>
      <FormDialog isVisible={isAsking} title="One thing more" onClose={() => setAsking(false)}>
        <Text>The dialog keeps above the keyboard.</Text>
      </FormDialog>
    </Section>
  );
};
