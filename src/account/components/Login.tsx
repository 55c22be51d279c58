/*
 * Shows the sign-in form over the film and sends what was typed through the login step. An answer
 * of true replaces the screen by the app or its introduction; a list of refusals becomes errors at
 * the fields or a passing message. Stored credentials are filled in shortly after opening, and a
 * finger can submit the same form. The phone's back key is held while the form stands, so the ways
 * out release it before they open something else.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Checkbox } from '../../components/Checkbox';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { LinkText } from '../../components/form/LinkText';
import { PasswordField } from '../../components/form/PasswordField';
import { isFilled, type Rules, regExEmail } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { showFailure } from '../../components/toast';
import { onBackKey } from '../../platform/backKey';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useConstant, useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { type Credentials, getBiometryCredentials, KEYCHAIN_SERVICES } from '../credentials';
import { collectDeviceDetails } from '../deviceDetails';
import type { Refusal } from '../refusals';
import { setRememberMe } from '../setters';
import { login } from '../signIn';
import { FilmPanel } from './FilmScreen';
import { LinkLine } from './LinkLine';
import { useFingerLogin } from './useFingerLogin';
import type { SwitchLayer } from './Welcome';

/**
 * Counted from the opening of the form. Leaving sooner cancels the timer, and the stored
 * credentials are then not read at all.
 */
const FILL_AFTER_MS = 750;

/**
 * Calls `onPress` at the phone's back key. Gives a function that releases the key, for when another
 * screen is opened from here.
 */
const useBackToWelcome = (onPress: () => void) => {
  // Holds the release given by the effect, so that the caller can let go of the key before the
  // form unmounts.
  const release = useRef<() => void>(undefined);
  const press = useFn(() => {
    onPress();
    // By React Native's convention for the back key, true means that the press has been dealt with
    // and nothing else should happen.
    return true;
  });
  useEffect(() => {
    release.current = onBackKey(press);
    // Unmounting releases as well, so after an early release the same function runs twice and has
    // to bear that.
    return release.current;
  }, [press]);
  return () => release.current?.();
};

/**
 * An empty name silences the password's rule, so an empty form shows the message once, at the
 * name. With a name and no password it appears at the password instead.
 */
const rules: Rules<Credentials> = {
  username: [[isFilled, 'login.error.invalidUser']],
  password: [
    [(password, { username }) => !username || isFilled(password), 'login.error.invalidUser'],
  ],
};

/**
 * Turns refusals into errors for the form's fields. ['accountDisabled'] marks the name alone, both
 * known refusals mark both fields, and a list with neither, even an empty one, marks nothing and
 * shows the passing message instead.
 */
const explain = (refusals: Refusal[]) => {
  const isInvalid = refusals.includes('invalidUser');
  const isDisabled = refusals.includes('accountDisabled');
  if (!isInvalid && !isDisabled) showFailure('login.error.loginFailed', { lasts: 2500 });
  return {
    username: isDisabled ? 'login.error.accountDisabled' : undefined,
    password: isInvalid ? 'login.error.invalidUser' : undefined,
  } as const;
};

export const Login = ({ onSwitch }: SwitchLayer) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const deviceDetails = useConstant(collectDeviceDetails);
  const { credentials, rememberMe } = useAppSelector(({ userReducer }) => userReducer);
  const isIntroOver = useAppSelector(({ introReducer }) => introReducer.alreadyShow);

  const form = useForm({
    start: { username: credentials.username, password: '' },
    rules,
    // Errors stay hidden until the form counts as tried, so nobody is corrected while still typing
    // for the first time.
    shows: ({ isTried }) => isTried,
    // The device details are asked for at each sending, not once when the form opens.
    send: ({ username, password }) =>
      dispatch(login({ email: username, password, deviceDetails: deviceDetails() })),
    // Returning the errors hands them to the form. On success the key is released first, and
    // `replace` takes this screen off the stack, so going back can't lead to the form again.
    // `releaseBackKey` is declared further down, which works because this runs only after the
    // render is over.
    onAnswer: result => {
      if (result !== true) return explain(result);
      releaseBackKey();
      navigation.dispatch(StackActions.replace(isIntroOver ? 'RootNavigator' : 'Intro'));
    },
  });
  const { username } = form.values;

  /**
   * Leaves the form, unless it is signing in: a user who had left would be signed in without seeing
   * it.
   */
  const leaveFor = (open: () => void) => () => {
    if (form.isBusy) return;
    releaseBackKey();
    open();
  };
  // The back key goes through `leaveFor` too, so it does nothing while a sign-in is under way.
  const releaseBackKey = useBackToWelcome(leaveFor(() => onSwitch('welcome')));
  const { isOffered, signInByFinger } = useFingerLogin(username, form.submit);

  // Whatever the user has changed in the meantime wins over the stored name and password.
  const fill = useFn((stored: Credentials) => {
    if (!form.isChanged) form.change(stored);
  });
  useEffect(() => {
    // A failed read is swallowed: the form just stays as it is, to be filled by hand.
    const read = () =>
      getBiometryCredentials(KEYCHAIN_SERVICES.REMEMBER).then(fill, () => undefined);
    const timer = setTimeout(read, FILL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [fill]);

  useEffect(() => screen.colourNavigationBar(colors['light-grey2']), []);

  return (
    <FilmPanel title={t('login.title')}>
      <FormField
        {...form.field('username')}
        placeholder={t('login.input.email')}
        keyboardType="email-address"
        autoComplete="username"
      />
      <PasswordField
        {...form.field('password')}
        placeholder={t('login.input.password')}
        autoComplete="current-password"
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        onSubmitEditing={() => {
          // The keyboard's done key sends nothing from here. It only leads back to the name when
          // that is no e-mail address.
          if (!regExEmail.test(username)) form.focus('username');
        }}
      />
      <View style={styles.row}>
        <Checkbox
          label={t('login.rememberMe')}
          checkedIconName="checkbox-intermediate"
          checked={String(rememberMe) === '1'}
          onChange={checked => dispatch(setRememberMe(checked ? '1' : '0'))}
        />
        <LinkText
          onPress={leaveFor(() => navigation.navigate('ForgotPassword', { email: username }))}
        >
          {t('login.forgotPass')}
        </LinkText>
      </View>
      {isOffered ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('biometrics.useBiometrics')}
          disabled={form.isBusy}
          style={styles.finger}
          onPress={signInByFinger}
        >
          <images.FingerPrintsYellow width={50} height={50} />
        </TouchableOpacity>
      ) : (
        <View style={styles.noFinger} />
      )}
      <BigButton {...form.button}>{t('button.login')}</BigButton>
      <LinkLine
        question={t('login.dontHaveAccount')}
        onPress={leaveFor(() => navigation.navigate('RegisterScreen'))}
      >
        {t('login.signUp')}
      </LinkLine>
    </FilmPanel>
  );
};

const styles = StyleSheet.create({
  // On a narrow phone the link takes a line of its own.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
    // Pulls the link's padding beyond the row, so that its words end where the fields do.
    marginRight: -6,
  },
  finger: {
    width: 70,
    height: 70,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Stands in for the finger's button, and gives way to the error lines when they need the room.
  noFinger: { flex: 1, maxHeight: 70 },
});
