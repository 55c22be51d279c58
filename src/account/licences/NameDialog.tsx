/*
 * Checks the name, uploads it with the photo and tells the parent when the licence is stored.
 * `useForm` drives the order: the rules first, then `send`, then `onAnswer` with what `send`
 * returned. The upload outlives the dialog, so `send` asks `isMounted` when the answer comes and
 * takes over the report if the dialog has gone.
 */
import { useRef, useState } from 'react';
import { BigButton } from '../../components/form/BigButton';
import { FormDialog } from '../../components/form/FormDialog';
import { FormField } from '../../components/form/FormField';
import { isFilled, type Rules } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { ProgressCircle } from '../../components/ProgressCircle';
import type { PhotoAsset } from '../../components/photos';
import { showFailure, showSuccess } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { storeLicence } from './actions';

const SHORTEST = 3;

/**
 * The length counts without outer spaces because `send` trims the name as well: " Al " has 2
 * characters and fails, "Ali" has 3 and passes.
 */
const rules: Rules<{ name: string }> = {
  name: [
    [isFilled, 'licences.error.license'],
    [name => name.trim().length >= SHORTEST, 'licences.error.licenseLength'],
  ],
};

type Props = {
  photo: PhotoAsset;
  /** The ids of the licences that the user has already. */
  known: number[];
  onStored: () => void;
  onClose: () => void;
};

/**
 * Asks for the name of a new licence and stores its photo, even if the dialog is closed meanwhile.
 */
export const NameDialog = ({ photo, known, onStored, onClose }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [progress, setProgress] = useState(0);
  // Holds the name of every try made in this dialog, failed ones included, for `storeLicence`. As
  // a ref it is up to date within the same `send`, which a state value wouldn't be until the next
  // render.
  const sent = useRef<{ name: string }[]>([]);
  const title = t('licences.input.license');

  const form = useForm({
    start: { name: '' },
    rules,
    shows: ({ isTried }) => isTried,
    send: async ({ name }) => {
      // Another try starts from 0 instead of the share that the failed one had reached.
      setProgress(0);
      sent.current.push({ name: name.trim() });
      const picture = { photo, onProgress: setProgress };
      const isStored = await dispatch(storeLicence(picture, { sent: sent.current, known }));
      // Once the dialog is closed, nothing on the screen tells which licence the toast means, so
      // it gets the name.
      const about = isMounted() ? undefined : name;
      if (isStored) showSuccess('licences.uploadStatus.success', { about });
      else showFailure('licences.uploadStatus.fail', { about });
      if (isStored && !isMounted()) onStored();
      return isStored;
    },
    onAnswer: isStored => {
      if (!isStored) return;
      onClose();
      onStored();
    },
  });

  return (
    <FormDialog
      isVisible
      hasCloseButton
      title={title}
      onClose={onClose}
      onShown={() => form.focus('name')}
    >
      <FormField {...form.field('name')} accessibilityLabel={title} autoCapitalize="words" />
      <BigButton {...form.button}>{t('button.save')}</BigButton>
      {form.isBusy && <ProgressCircle share={progress} />}
    </FormDialog>
  );
};
