import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { AccountFrame } from '../components/AccountFrame';
import { BigButton } from '../fields/BigButton';
import { FormScroll } from '../fields/FormScroll';
import { NewPasswordFields, useNewPassword } from '../fields/NewPasswordFields';
import { changePassword } from '../profile/changePassword';
import { showSuccess } from '../toasts';

const ChangePassword = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const form = useNewPassword();
  const [isSaving, setSaving] = useState(false);

  const save = async ({ password }: { password: string }) => {
    form.clear();
    setSaving(true);
    const isChanged = await dispatch(changePassword(password));
    if (isMounted()) setSaving(false);
    if (isChanged) {
      if (isMounted()) goBack();
      const title = 'changePassword.success.title';
      return showSuccess('changePassword.success.message', { title });
    }
    ConfirmationModalNew.show({
      label: t('changePassword.error.title'),
      messages: [{ message: t('changePassword.error.message') }],
      confirmText: t('ok'),
      onConfirm: () => undefined,
    });
  };

  const press = () => {
    // A browser's return key works in a field that can't be edited, too.
    if (isSaving) return;
    dispatch(logAction({ activityId: activity.passwordSubmitted }));
    form.submit(save);
  };

  return (
    <AccountFrame title={t('changePassword.title')} bgFill>
      <FormScroll>
        <NewPasswordFields
          form={form}
          placeholders={[
            t('changePassword.input.password'),
            t('changePassword.input.confirmPassword'),
          ]}
          onSubmit={press}
          readOnly={isSaving}
        />
        <BigButton loading={isSaving} style={{ marginTop: 12 }} onPress={press}>
          {t('button.save')}
        </BigButton>
      </FormScroll>
    </AccountFrame>
  );
};

export default ChangePassword;
