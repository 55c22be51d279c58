/*
 * Lets the user ask for another code, with a wait of ten seconds before the link appears.
 * `isCounting` switches between the two views: `CountDown` clears it at zero, and a press on the
 * link sets it again. As the countdown is mounted anew each time, it starts from ten again.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '../../components/Text';
import { showSomethingWrong } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { transformToDisplay } from '../../resources/utils';
import { useMounted, useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { LinkLine } from '../components/LinkLine';
import { requestCode } from './actions';

type CountDownProps = { seconds?: number; onFinished?: () => void; styles?: StyleProp<TextStyle> };

export const CountDown = ({ seconds, onFinished, styles }: CountDownProps) => {
  const [left, setLeft] = useState(seconds || 30);

  // Watches whether the count is over, not the count itself, so a tick does not call for a new
  // interval.
  useOnChange(left <= 0, isOver => {
    if (isOver) return onFinished?.();
    // The update works from the current value: `left - 1` would keep the `left` this callback was
    // made with and stick at 9 after a start from 10.
    const timer = setInterval(() => setLeft(now => now - 1), 1000);
    return () => clearInterval(timer);
  });

  return <Text style={styles}>{transformToDisplay(Math.max(left, 0))}</Text>;
};

/** Offers to send another code, but not at once: the first one may still be on its way. */
export const ResendLine = ({ email }: { email: string }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [isCounting, setCounting] = useState(true);

  const resendCode = async () => {
    // Comes before the request, so the link is gone while the answer is awaited and a second press
    // cannot mail two codes.
    setCounting(true);
    const status = await dispatch(requestCode(email, 'SecondStep'));
    if (status === false && isMounted()) showSomethingWrong();
  };

  if (!isCounting)
    return (
      <LinkLine question={t('forgotPassword.didntGetCode')} onPress={resendCode}>
        {t('forgotPassword.sendAgain')}
      </LinkLine>
    );
  return (
    <View style={styles.line}>
      <Text style={styles.text}>
        {t('forgotPassword.canResendCode')}{' '}
        <CountDown seconds={10} onFinished={() => setCounting(false)} styles={styles.time} />
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { minHeight: 48, justifyContent: 'center' },
  text: { fontSize: 16, textAlign: 'center', color: colors.brown },
  time: { fontFamily: 'Roboto-Medium', fontVariant: ['tabular-nums'] },
});
