import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { countries } from '../../resources/countries';
import { useTranslation } from '../../resources/i18n';
import { navigationRef } from '../../resources/navigation';
import { AccountFrame } from '../components/AccountFrame';
import { CheckboxComponent } from '../components/CheckboxComponent';
import { LinkText } from '../components/LinkText';
import { BigButton } from '../fields/BigButton';
import { CountryField } from '../fields/CountryField';
import { FormField } from '../fields/FormField';
import { FormScroll } from '../fields/FormScroll';
import { PasswordField } from '../fields/PasswordField';
import { PersonFields } from '../fields/PersonFields';
import { useRegistration } from '../registration/useRegistration';

/** The sign-in stack opens afresh, on its welcome layer. */
const leave = () => navigationRef.reset({ index: 0, routes: [{ name: 'Auth' }] });

const RegisterScreen = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const registration = useRegistration();
  const { form, order } = registration;
  const { country } = form.values;

  useEffect(() => screen.colourNavigationBar(colors['light-grey2']));

  const email = form.field('email');
  return (
    <AccountFrame title={t('registration.title')} onBack={leave} bgFill>
      <StatusBar barStyle="light-content" backgroundColor={colors.brown} />
      <FormScroll>
        <PersonFields form={form} order={order} texts="registration" />
        <CountryField
          placeholder={t('registration.input.country')}
          label={countries[country]?.name}
          countryCode={country}
          detectedCountryCode={registration.detectedCode}
          onSelect={registration.chooseCountry}
          editable={!registration.isBusy}
        />
        <View>
          <FormField
            {...email}
            {...order('email')}
            onChangeText={text => {
              registration.dropNotice();
              email.onChangeText(text);
            }}
            placeholder={t('registration.input.email')}
            keyboardType="email-address"
            autoComplete="email"
          />
          {!email.error && registration.notice ? (
            <Text style={styles.notice}>{registration.notice}</Text>
          ) : null}
        </View>
        <FormField
          {...form.field('phone')}
          {...order('phone')}
          placeholder={t('registration.input.phone')}
          keyboardType="phone-pad"
          autoComplete="tel"
        />
        <PasswordField
          {...form.field('password')}
          {...order('password')}
          placeholder={t('registration.input.password')}
        />
        <CheckboxComponent
          defaultChecked
          checkedIconName="checkbox-intermediate"
          label={t('registration.input.newsletters')}
          onChange={isTicked => registration.setNewsletter(isTicked ? '1' : '0')}
        />
        <BigButton loading={registration.isBusy} onPress={registration.submit}>
          {t('button.submit')}
        </BigButton>
        <View style={styles.row}>
          <Text style={styles.question}>{t('haveAccount')}</Text>
          <LinkText onPress={() => navigate('LoginScreen', { login: true })}>
            {t('signIn')}
          </LinkText>
        </View>
      </FormScroll>
    </AccountFrame>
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
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  question: { fontSize: 16, color: colors.brown },
});

export default RegisterScreen;
