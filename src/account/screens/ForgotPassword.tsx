/*
 * Leads the user through the three steps of recovering a password, one at a time in the same
 * panel. The step number and the collected data are kept here, because a step is unmounted when
 * the next one appears. Steps move on by handing their values to one shared handler; the third can
 * also send the user back to the second for a new code.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useBackKey } from '../../components/useBackKey';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { FilmPanel, FilmScreen } from '../components/FilmScreen';
import { ForgotPasswordFirstStep } from '../recovery/ForgotPasswordFirstStep';
import { ForgotPasswordSecondStep } from '../recovery/ForgotPasswordSecondStep';
import { ForgotPasswordThirdStep } from '../recovery/ForgotPasswordThirdStep';

/** What the steps hand on from one to the next. */
type RecoveryData = { email: string; code: string };

const ForgotPassword = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const params = useParams<'ForgotPassword'>();
  const [step, setStep] = useState(1);
  const [data, setData] = useState<RecoveryData>({ email: '', code: '' });

  // Takes just the fields a step has found out and lays them over the earlier ones: after { email
  // } from one step, { code } from the next leaves the email in place. Step and data come from the
  // current render, so two calls from the same render move on by one step, not two.
  const handleNextStepRecovery = (values: Partial<RecoveryData>) => {
    setStep(step + 1);
    setData({ ...data, ...values });
  };

  // The back key leaves the recovery from any step and doesn't return to the step before.
  useBackKey(() => navigation.navigate('LoginScreen', { login: true }));

  return (
    <FilmScreen>
      <FilmPanel title={t('forgotPassword.title')}>
        {step === 1 && (
          <ForgotPasswordFirstStep
            key={params.email}
            email={params.email}
            onNextStep={handleNextStepRecovery}
          />
        )}
        {step === 2 && <ForgotPasswordSecondStep data={data} onNextStep={handleNextStepRecovery} />}
        {step === 3 && (
          <ForgotPasswordThirdStep
            data={data}
            navigation={navigation as never}
            onNewCode={() => setStep(2)}
          />
        )}
      </FilmPanel>
    </FilmScreen>
  );
};

export default ForgotPassword;
