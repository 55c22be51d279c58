import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { QrCodeButton } from '../../components/QrCodeButton';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { countries } from '../../resources/countries';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { AccountFrame } from '../components/AccountFrame';
import { BigButton } from '../fields/BigButton';
import { CountryField } from '../fields/CountryField';
import { FormField } from '../fields/FormField';
import { FormScroll } from '../fields/FormScroll';
import { PersonFields } from '../fields/PersonFields';
import { FingerBox } from '../profile/FingerBox';
import { ProfilePicture } from '../profile/ProfilePicture';
import { ProfileRow } from '../profile/ProfileRow';
import { useProfile } from '../profile/useProfile';
import { useRedrawMarkers } from '../useRedrawMarkers';

const rows = [
  {
    screen: 'ChangePassword',
    text: 'button.changePassword',
    activityId: activity.toChangePassword,
  },
  { screen: 'DeleteAccount', text: 'account.deleteAccount', activityId: activity.toDeleteAccount },
] as const;

const Account = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { form, order, isSaving, ...profile } = useProfile();
  const { country, icon } = form.values;
  useRedrawMarkers();

  return (
    <AccountFrame
      bgFill
      title={t('account.title')}
      onBack={profile.leave}
      renderRight={<QrCodeButton />}
    >
      <FormScroll>
        <ProfilePicture photo={profile.shownPhoto} icon={icon} onChange={profile.changePicture} />
        <Text style={styles.heading}>{t('account.personalInfo')}</Text>
        <PersonFields form={form} order={order} texts="account" readOnly={isSaving} />
        <CountryField
          placeholder={t('account.input.country')}
          label={countries[country]?.name}
          countryCode={country}
          onSelect={profile.chooseCountry}
          editable={!isSaving}
        />
        <FormField
          {...form.field('phone')}
          {...order('phone')}
          placeholder={t('account.input.phone')}
          keyboardType="phone-pad"
          autoComplete="tel"
          readOnly={isSaving}
        />
        <FormField
          {...form.field('email')}
          placeholder={t('account.input.email')}
          readOnly
          style={{ color: colors.grey }}
        />
        <Text style={styles.heading}>{t('account.account')}</Text>
        {rows.map(({ screen, text, activityId }) => (
          <ProfileRow
            key={screen}
            label={t(text)}
            onPress={() => {
              dispatch(logAction({ activityId }));
              navigate(screen);
            }}
          />
        ))}
        <BigButton loading={isSaving} style={{ marginTop: 12 }} onPress={profile.pressSave}>
          {t('button.save')}
        </BigButton>
        <FingerBox />
      </FormScroll>
    </AccountFrame>
  );
};

const styles = StyleSheet.create({
  heading: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown, marginTop: 12 },
});

export default Account;
