import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { PhotoAsset } from '../../components/photos';
import type { TextInputHandle } from '../../components/TextInput';
import { platformName } from '../../platform/platformName';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { BigButton } from '../fields/BigButton';
import { FieldError } from '../fields/FieldError';
import { FormDialog } from '../fields/FormDialog';
import { FormField } from '../fields/FormField';
import { ProgressCircle } from './ProgressCircle';

const SHORTEST = 3;
/** A phone opens its keyboard only once the dialog stands. */
const FOCUS_AFTER = platformName() === 'ios' ? 100 : 500;

type Props = {
  photo?: PhotoAsset;
  /** From 0 to 1 while the photo is sent. */
  progress?: number;
  onSave: (name: string) => void;
  onClose: () => void;
};

const NameForm = ({ progress, onSave }: Props) => {
  const { t } = useTranslation();
  const field = useRef<TextInputHandle>(null);
  const [name, setName] = useState('');
  const [errors, setErrors] = useState<TextKey[]>([]);
  const isBusy = progress !== undefined;

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_AFTER);
    return () => clearTimeout(timer);
  }, []);

  const save = () => {
    const { length } = name.trim();
    if (length >= SHORTEST) return onSave(name);
    const error = length ? 'licences.error.licenseLength' : 'licences.error.license';
    setErrors([...new Set<TextKey>([...errors, error])]);
  };

  return (
    <>
      <View>
        <FormField
          innerRef={field}
          accessibilityLabel={t('licences.input.license')}
          value={name}
          onChangeText={setName}
          isWrong={errors.length > 0}
          autoCapitalize="words"
          returnKeyType="next"
          submitBehavior="submit"
          readOnly={isBusy}
        />
        {errors.map(error => (
          <FieldError key={error}>{t(error)}</FieldError>
        ))}
      </View>
      <BigButton loading={isBusy} onPress={save}>
        {t('button.save')}
      </BigButton>
      {isBusy && <ProgressCircle share={progress} />}
    </>
  );
};

/** Asks what a new photo shows. What was typed goes with the dialog. */
export const NameDialog = (props: Props) => {
  const { t } = useTranslation();
  return (
    <FormDialog
      isVisible={Boolean(props.photo)}
      title={t('licences.input.license')}
      onClose={props.onClose}
      hasCloseButton
    >
      <NameForm {...props} />
    </FormDialog>
  );
};
