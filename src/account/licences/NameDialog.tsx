import { useEffect, useState } from 'react';
import { BigButton } from '../../components/form/BigButton';
import { FormDialog } from '../../components/form/FormDialog';
import { FormField } from '../../components/form/FormField';
import type { Rules } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import type { PhotoAsset } from '../../components/photos';
import { showFailure, showSuccess } from '../../components/toast';
import { platformName } from '../../platform/platformName';
import { useTranslation } from '../../resources/i18n';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { handleUploadPhoto } from './actions';
import { ProgressCircle } from './ProgressCircle';

const SHORTEST = 3;
/** A phone opens its keyboard only once the dialog stands. */
const FOCUS_AFTER = platformName() === 'ios' ? 100 : 500;

const rules: Rules<{ name: string }> = {
  name: [
    [name => name.trim() !== '', 'licences.error.license'],
    [name => name.trim().length >= SHORTEST, 'licences.error.licenseLength'],
  ],
};

type Props = { photo: PhotoAsset; onStored: () => void; onClose: () => void };

/** Asks what a new photo shows, and stores it. */
export const NameDialog = ({ photo, onStored, onClose }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [progress, setProgress] = useState(0);
  const title = t('licences.input.license');

  const form = useForm({
    start: { name: '' },
    rules,
    shows: ({ isTried }) => isTried,
    send: async ({ name }) => {
      setProgress(0);
      const upload = handleUploadPhoto({ photo, name, onProgress: setProgress });
      const isStored = await dispatch(upload);
      if (isStored) showSuccess('licences.uploadStatus.success');
      else showFailure('licences.uploadStatus.fail');
      return isStored;
    },
    onAnswer: isStored => {
      if (!isStored) return;
      onClose();
      onStored();
    },
  });

  const focus = useFn(() => form.focus('name'));
  useEffect(() => {
    const timer = setTimeout(focus, FOCUS_AFTER);
    return () => clearTimeout(timer);
  }, [focus]);

  return (
    <FormDialog isVisible title={title} onClose={() => form.isBusy || onClose()} hasCloseButton>
      <FormField {...form.field('name')} accessibilityLabel={title} autoCapitalize="words" />
      <BigButton {...form.button}>{t('button.save')}</BigButton>
      {form.isBusy && <ProgressCircle share={progress} />}
    </FormDialog>
  );
};
