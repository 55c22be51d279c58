import { View } from 'react-native';
import { useTranslation } from '../../resources/i18n';
import { CheckboxComponent } from '../components/CheckboxComponent';
import { FieldError } from '../fields/FieldError';
import { useFingerBox } from './useFingerBox';

const notes = {
  blocked: 'biometrics.faceIdBlocked',
  missing: 'biometrics.notEnrolled',
  ready: undefined,
  unknown: undefined,
} as const;

export const FingerBox = () => {
  const { t } = useTranslation();
  const { isOn, sensor, turn, press } = useFingerBox();
  const note = notes[sensor];
  return (
    <View>
      <CheckboxComponent
        key={turn}
        checked={isOn}
        checkedIconName="checkbox-intermediate"
        label={t('biometrics.useBiometrics')}
        disabled={sensor === 'missing' || sensor === 'unknown'}
        onChange={press}
      />
      {note ? <FieldError>{t(note)}</FieldError> : null}
    </View>
  );
};
