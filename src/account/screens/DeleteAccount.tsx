/*
 * Deletes the account after the user has confirmed it twice: once on the card, and once by typing
 * the password in a dialog. A submitted password is first tested by shape, then by a sign-in
 * through checkPassword, and the deletion is sent after the verdict 'right'. The verdict then goes
 * from send to onAnswer, which turns it into a toast, an error at the field or nothing. The form
 * lives in the screen and not in the dialog, so closing the dialog keeps both the typed password
 * and the memory of an earlier try.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { getImageSource } from '../../components/avatars';
import { Button } from '../../components/Button';
import { BigButton } from '../../components/form/BigButton';
import { FormDialog } from '../../components/form/FormDialog';
import { FormField } from '../../components/form/FormField';
import { useForm } from '../../components/form/useForm';
import { ScreenFrame } from '../../components/ScreenFrame';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { showFailure, showSomethingWrong } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { deleteAccount, signOutForGood } from '../profile/actions';
import { userData$ } from '../selectors';
import { checkPassword } from '../signIn';

/**
 * Whether a text can be a password: even old ones are at least like this, and the backend checks
 * the rest.
 */
const mayBeRight = (password: string) => password.length >= 8 && /\d/.test(password);

/** The form that asks for the password before the account is deleted. */
const usePasswordForm = () => {
  const dispatch = useAppDispatch();
  const { email = '' } = useAppSelector(userData$);
  /**
   * The right password of a deletion that got no answer. If the backend refuses this password at
   * the next try, the account is gone.
   */
  const sentWith = useRef<string>(undefined);
  // Send returns one of three kinds of verdict: 'right', a refusal, or undefined when
  // checkPassword got no usable answer. A failed deletion isn't among them, as it is told by its
  // own toast inside send.
  return useForm({
    start: { password: '' },
    rules: { password: [] },
    send: async ({ password }) => {
      // Spares a request for a text that can't be a password, and gives the backend's own refusal
      // so that onAnswer shows the same error. For example, 'abc1' is too short and 'password' has
      // no digit, while 'passw0rd' has eight characters and a digit and goes on to the backend.
      if (!mayBeRight(password)) return 'invalidUser';
      // Must be awaited before the deletion: deleteAccount gets no password, so this sign-in is
      // what proves that the user knows it.
      const verdict = await dispatch(checkPassword(email, password, 'Delete account'));
      dispatch(logAction({ activityId: activity.accountDeletionConfirmed }));
      if (verdict === 'right') {
        // Has to be set before the deletion is sent. Set afterwards, it would miss the very case
        // it is for, a request that reached the backend while its answer got lost. A ref fits
        // because the value must outlast this call but never changes what is drawn.
        sentWith.current = password;
        if (!(await dispatch(deleteAccount())))
          showFailure('account.deletionIssue', { title: 'errorScreen.title', lasts: 2500 });
      } else if (verdict === 'invalidUser' && sentWith.current === password) {
        // Suppose 'passw0rd' was right at the first try and the deletion's answer got lost. If
        // 'passw0rd' is now refused, the account can't exist any more, so the phone signs out too.
        // Another text, say 'passw0rd2', differs from sentWith and counts as an ordinary typing
        // error. Before the first right password sentWith is undefined and matches nothing.
        dispatch(signOutForGood());
      }
      return verdict;
    },
    onAnswer: verdict => {
      // No verdict means that the password was not judged, so the field must not call it wrong.
      // After 'right' there is nothing to add here.
      if (!verdict) showSomethingWrong();
      else if (verdict !== 'right') return { password: 'account.error.wrongPassword' };
    },
  });
};

const DeleteAccount = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const user = useAppSelector(userData$);
  const form = usePasswordForm();
  // Opens the password dialog. Until then the delete button on the card sends nothing.
  const [isAsking, setAsking] = useState(false);

  /** Drops blanks, which no password has. */
  const type = (text: string) => form.change({ password: text.replace(/\s/, '') });

  // Gives a handler for opening or closing, so ask(true) in the markup doesn't open anything while
  // drawing; it only builds the function for the press.
  const ask = (isOpen: boolean) => () => {
    // Typing the same text again takes the old error away.
    type(form.values.password);
    setAsking(isOpen);
  };

  return (
    <ScreenFrame title={t('account.deleteAccount')} bgFill>
      <View style={styles.body}>
        <ShadowWrapper viewStyle={styles.card}>
          <View style={styles.frame}>
            <Picture source={getImageSource(user)} style={styles.picture} />
          </View>
          <Text style={styles.title}>{t('account.sureToDelete')}</Text>
          <Text style={styles.text}>{t('account.deleteDescription')}</Text>
          <View style={styles.buttons}>
            <Button opacityStyle={styles.button} style={styles.narrow} onPress={goBack}>
              {t('button.goBack')}
            </Button>
            <Button
              opacityStyle={styles.button}
              style={[styles.narrow, styles.delete]}
              textStyle={{ color: colors.red }}
              onPress={ask(true)}
            >
              {t('delete')}
            </Button>
          </View>
        </ShadowWrapper>
      </View>
      <FormDialog
        isVisible={isAsking}
        title={t('account.input.enterPassword')}
        onClose={ask(false)}
      >
        <FormField
          {...form.field('password')}
          accessibilityLabel={t('account.input.enterPassword')}
          onChangeText={type}
          secureTextEntry
          autoComplete="current-password"
        />
        <BigButton {...form.button} disabled={!form.values.password}>
          {t('account.deleteAccount')}
        </BigButton>
      </FormDialog>
    </ScreenFrame>
  );
};

/**
 * Width and height of the round picture, which sits half above the card. Its top margin is -22 -
 * 55 = -77: 22 cancels the card's padding and 55 lifts the circle by its radius, so its centre
 * lies on the card's upper edge. The body's top padding of 40 + 55 = 95 leaves 40 free above the
 * circle. Whoever changes the card's padding has to change the 22 in the margin as well.
 */
const SIZE = 110;

const styles = StyleSheet.create({
  body: { padding: 24, paddingTop: 40 + SIZE / 2 },
  card: { borderRadius: 20, backgroundColor: colors.white, padding: 22, gap: 14 },
  frame: {
    width: SIZE,
    height: SIZE,
    marginTop: -22 - SIZE / 2,
    alignSelf: 'center',
    borderRadius: SIZE / 2,
    borderWidth: 5,
    borderColor: colors.white,
    backgroundColor: colors['light-grey2'],
    overflow: 'hidden',
  },
  picture: { flex: 1 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 20, textAlign: 'center', color: colors.brown },
  text: { fontSize: 16, lineHeight: 23, textAlign: 'center', color: colors.brown },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  button: { flex: 1, width: undefined },
  // Little padding, so that the words of two buttons fit side by side on a small phone.
  narrow: { paddingHorizontal: 6 },
  delete: {
    backgroundColor: colors.white,
    borderWidth: 2,
    borderColor: colors.red,
    paddingVertical: 14,
  },
});

export default DeleteAccount;
