/*
 * Draws the registration form, while useRegistration holds its values, sending and hints. The
 * fields are bound through the one form object, which also drives the submit button and locks the
 * newsletter box while busy. There are two ways out without registering: the header's back resets
 * the navigation to the welcome layer, and the link at the foot opens the sign-in form directly.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Checkbox } from '../../components/Checkbox';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { FormScroll } from '../../components/form/FormScroll';
import { PasswordField } from '../../components/form/PasswordField';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigationRef } from '../../resources/navigation';
import { LinkLine } from '../components/LinkLine';
import { CountryField } from '../fields/CountryField';
import { PersonFields } from '../fields/PersonFields';
import { useRegistration } from '../signUp/useRegistration';

/** Opens the sign-in screens afresh, on their welcome layer. */
const leave = () => navigationRef.reset({ index: 0, routes: [{ name: 'Auth' }] });

const RegisterScreen = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  // The detected code is handed to the country field, and the notice belongs to the email. An
  // error at the email hides the notice, so the two never stand below the field together.
  const { form, detectedCode, notice } = useRegistration();

  // Has no dependency list and so runs after each render, not just the first. The splash screen
  // gives the same bar another colour, so this screen has to set its own.
  useEffect(() => screen.colourNavigationBar(colors['light-grey2']));

  // The newsletter box starts ticked by its own default and not from the form's values; the form
  // hears of it through onChange. The form's starting value therefore has to agree with the tick,
  // or an untouched box would show something else than what is sent.
  return (
    <ScreenFrame title={t('registration.title')} onBack={leave} bgFill>
      <FormScroll>
        <PersonFields form={form} texts="registration" />
        <CountryField
          form={form}
          placeholder={t('registration.input.country')}
          detectedCountryCode={detectedCode}
        />
        <View>
          <FormField
            {...form.field('email')}
            placeholder={t('registration.input.email')}
            keyboardType="email-address"
            autoComplete="email"
          />
          {notice && !form.errors.email ? <Text style={styles.notice}>{notice}</Text> : null}
        </View>
        <FormField
          {...form.field('phone')}
          placeholder={t('registration.input.phone')}
          keyboardType="phone-pad"
          autoComplete="tel"
        />
        <PasswordField {...form.field('password')} placeholder={t('registration.input.password')} />
        <Checkbox
          defaultChecked
          checkedIconName="checkbox-intermediate"
          label={t('registration.input.newsletters')}
          disabled={form.isBusy}
          onChange={newsletter => form.change({ newsletter })}
        />
        <BigButton {...form.button}>{t('button.submit')}</BigButton>
        <LinkLine
          question={t('haveAccount')}
          onPress={() => navigate('LoginScreen', { login: true })}
        >
          {t('signIn')}
        </LinkLine>
      </FormScroll>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  notice: {
    fontFamily: 'Roboto-Italic',
    fontSize: 15,
    lineHeight: 20,
    color: colors.orange,
    marginTop: 6,
    marginHorizontal: 4,
  },
});

export default RegisterScreen;
