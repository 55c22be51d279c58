/*
 * Asks for the password that confirms the deletion of the account. It keeps no state: the
 * password, the error and the busy flag live in `deletion`, which the parent gets from
 * `useAccountDeletion`, so closing the dialog doesn't clear them by itself.
 */
import { useTranslation } from '../../resources/i18n';
import { BigButton } from '../fields/BigButton';
import { FormDialog } from '../fields/FormDialog';
import { FormField } from '../fields/FormField';
import type { useAccountDeletion } from './useAccountDeletion';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  deletion: ReturnType<typeof useAccountDeletion>;
};

export const PasswordDialog = ({ isVisible, onClose, deletion }: Props) => {
  const { t } = useTranslation();
  const title = t('account.input.enterPassword');
  // The field is read-only while busy, so the password can't change during a running request.
  return (
    <FormDialog isVisible={isVisible} title={title} onClose={onClose}>
      <FormField
        accessibilityLabel={title}
        value={deletion.password}
        onChangeText={deletion.change}
        error={deletion.isWrong ? t('account.error.wrongPassword') : undefined}
        secureTextEntry
        autoComplete="current-password"
        readOnly={deletion.isBusy}
      />
      <BigButton disabled={!deletion.password} loading={deletion.isBusy} onPress={deletion.confirm}>
        {t('account.deleteAccount')}
      </BigButton>
    </FormDialog>
  );
};
