import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { LinkText } from '../components/LinkText';
import { showSomethingWrong } from '../toasts';
import { requestCode } from './actions';
import { CountDown } from './CountDown';

/** Offers another code, but not at once: the first one may still be on its way. */
export const ResendLine = ({ email }: { email: string }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isCounting, setCounting] = useState(true);

  const resendCode = async () => {
    setCounting(true);
    const status = await dispatch(requestCode(email, 'SecondStep'));
    if (status === false) showSomethingWrong();
  };

  return (
    <View style={styles.line}>
      {isCounting ? (
        <Text style={styles.text}>
          {t('forgotPassword.canResendCode')}{' '}
          <CountDown seconds={10} onFinished={() => setCounting(false)} styles={styles.time} />
        </Text>
      ) : (
        <>
          <Text style={styles.text}>{t('forgotPassword.didntGetCode')}</Text>
          <LinkText onPress={resendCode}>{t('forgotPassword.sendAgain')}</LinkText>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  line: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, color: colors.brown },
  time: { fontFamily: 'Roboto-Medium', fontVariant: ['tabular-nums'] },
});
