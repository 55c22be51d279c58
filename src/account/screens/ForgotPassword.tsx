import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BgVideo } from '../../components/BgVideo';
import { Text } from '../../components/Text';
import { onBackKey } from '../../platform/backKey';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { AuthParams } from '../../resources/navigation';
import { LoginPanel } from '../components/LoginPanel';
import { SignInUpHeader } from '../components/SignInUpHeader';
import { FirstStep, SecondStep, ThirdStep } from '../recovery';

/** What each step hands to the next. */
type RecoveryData = { email: string; code: string };

const ForgotPassword = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<AuthParams, 'ForgotPassword'>>();
  const [step, setStep] = useState(1);
  const [data, setData] = useState<RecoveryData>({ email: '', code: '' });

  const handleNextStepRecovery = (values: Partial<RecoveryData>) => {
    setStep(step + 1);
    setData({ ...data, ...values });
  };

  useEffect(
    () =>
      onBackKey(() => {
        navigation.navigate('LoginScreen', { login: true });
        return true;
      }),
    [navigation],
  );

  return (
    <BgVideo>
      <SignInUpHeader />
      <LoginPanel>
        <Text accessibilityRole="header" style={styles.title}>
          {t('forgotPassword.title')}
        </Text>
        {step === 1 && <FirstStep email={params?.email} onNextStep={handleNextStepRecovery} />}
        {step === 2 && <SecondStep data={data} onNextStep={handleNextStepRecovery} />}
        {step === 3 && <ThirdStep data={data} navigation={navigation as never} />}
      </LoginPanel>
    </BgVideo>
  );
};

const styles = StyleSheet.create({
  title: { fontFamily: 'Roboto-Bold', fontSize: 28, color: colors.brown, marginBottom: 4 },
});

export default ForgotPassword;
