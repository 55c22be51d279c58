import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '../../components/Text';
import type { TextInputHandle } from '../../components/TextInput';
import { regExEmail } from '../../contacts/patterns';
import { onBackKey } from '../../platform/backKey';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Credentials } from '../credentials';
import { BigButton } from '../fields/BigButton';
import type { SwitchLayer } from '../layerVariant';
import { setRememberMe } from '../setters';
import { CheckboxComponent } from './CheckboxComponent';
import { EyeButton } from './EyeButton';
import { LinkText } from './LinkText';
import { LoginErrors } from './LoginErrors';
import { LoginField } from './LoginField';
import { LoginPanel } from './LoginPanel';
import { useFingerLogin } from './useFingerLogin';
import { useLoginForm } from './useLoginForm';

/** The back key leads to the welcome layer until another screen is opened from here. */
const useBackKey = (onPress: () => void) => {
  const release = useRef<() => void>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: taken once, when the form opens
  useEffect(() => {
    release.current = onBackKey(() => {
      onPress();
      return true;
    });
    return release.current;
  }, []);
  return () => release.current?.();
};

export const Login = ({ onSwitch }: SwitchLayer) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const emailField = useRef<TextInputHandle>(null);
  const passwordField = useRef<TextInputHandle>(null);
  const [isHidden, setHidden] = useState(true);
  const isRemembered = useAppSelector(({ userReducer }) => String(userReducer.rememberMe) === '1');
  const releaseBackKey = useBackKey(() => onSwitch('welcome'));
  const form = useLoginForm({ beforeLeaving: releaseBackKey });
  const { username, password } = form.values;

  const { isOffered, signInByFinger } = useFingerLogin((credentials: Credentials) => {
    form.setValues(credentials);
    form.submit(credentials);
  });

  useEffect(() => screen.colourNavigationBar(colors['light-grey2']), []);

  const finishPassword = () => {
    if (regExEmail.test(username)) form.dropRefusal('invalidUser');
    else emailField.current?.focus();
  };

  const leaveFor = (open: () => void) => () => {
    releaseBackKey();
    open();
  };

  return (
    <LoginPanel>
      <Text accessibilityRole="header" style={styles.title}>
        {t('login.title')}
      </Text>
      <LoginField
        innerRef={emailField}
        placeholder={t('login.input.email')}
        value={username}
        onChangeText={text => form.change({ username: text })}
        keyboardType="email-address"
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
        readOnly={form.isBusy}
      />
      <LoginField
        innerRef={passwordField}
        placeholder={t('login.input.password')}
        value={password}
        onChangeText={text => form.change({ password: text })}
        secureTextEntry={isHidden}
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={finishPassword}
        readOnly={form.isBusy}
        style={{ paddingRight: 56 }}
      >
        {password ? <EyeButton secure={isHidden} onToggle={() => setHidden(!isHidden)} /> : null}
      </LoginField>
      <LoginErrors refusals={form.refusals} />
      <View style={styles.row}>
        <CheckboxComponent
          label={t('login.rememberMe')}
          checkedIconName="checkbox-intermediate"
          checked={isRemembered}
          onChange={checked => dispatch(setRememberMe(checked ? '1' : '0'))}
        />
        <LinkText onPress={leaveFor(() => navigate('ForgotPassword', { email: username }))}>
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
      <BigButton loading={form.isBusy} onPress={() => form.submit(form.values)}>
        {t('button.login')}
      </BigButton>
      <View style={styles.signUp}>
        <Text style={styles.question}>{t('login.dontHaveAccount')}</Text>
        <LinkText onPress={leaveFor(() => navigate('RegisterScreen'))}>
          {t('login.signUp')}
        </LinkText>
      </View>
    </LoginPanel>
  );
};

const styles = StyleSheet.create({
  title: { fontFamily: 'Roboto-Bold', fontSize: 28, color: colors.brown, marginBottom: 4 },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  finger: {
    width: 70,
    height: 70,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Gives its room to the error lines when they need it.
  noFinger: { flex: 1, maxHeight: 70 },
  signUp: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  question: { fontSize: 16, color: colors.brown },
});
