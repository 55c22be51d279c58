/*
 * Draws the profile, where users edit their personal data and find the ways to a new password or
 * to deleting the account. `useProfile` supplies the form that the fields share, as well as
 * `pressSave` for the button and `leave` for the header's way back. The e-mail address is on view
 * but cannot be edited. The rows below it are built from a table, and a press logs an activity
 * before it opens the screen.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { FormScroll } from '../../components/form/FormScroll';
import { QrCodeButton } from '../../components/QrCodeButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { CountryField } from '../fields/CountryField';
import { PersonFields } from '../fields/PersonFields';
import { FingerBox } from '../profile/FingerBox';
import { ProfilePicture } from '../profile/ProfilePicture';
import { useProfile } from '../profile/useProfile';
import { userData$ } from '../selectors';

/**
 * An entry joins a screen with the key of its label and the activity to log, so another row needs
 * no more than another entry. `as const` keeps the exact strings as types; without it `screen` and
 * `text` would widen to plain `string` and no longer be checked as names of a screen or a text.
 */
const rows = [
  {
    screen: 'ChangePassword',
    text: 'button.changePassword',
    activityId: activity.toChangePassword,
  },
  { screen: 'DeleteAccount', text: 'account.deleteAccount', activityId: activity.toDeleteAccount },
] as const;

type RowProps = { label: string; onPress: () => void };

/** A row that leads from the profile to a screen of its own. */
const ProfileRow = ({ label, onPress }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.row}
    onPress={onPress}
  >
    <Text style={styles.label}>{label}</Text>
    <MaterialCommunityIcons name="chevron-right" size={26} color={colors.grey} />
  </Pressable>
);

const Account = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  // The picture gets the stored photo besides the form, so it has both the saved state and the
  // edits at hand.
  const stored = useAppSelector(userData$);
  const { form, pressSave, leave } = useProfile();
  useRedrawMarkers();

  // The order of props on the save button matters: `onPress` comes after the spread of
  // `form.button` and so replaces a handler from there. Put before it, `pressSave` could be
  // overridden. The e-mail field takes its value directly instead of spreading
  // `form.field('email')`, so it is not wired up for changes.
  return (
    <ScreenFrame bgFill title={t('account.title')} onBack={leave} renderRight={<QrCodeButton />}>
      <FormScroll>
        <ProfilePicture form={form} stored={stored.photo} />
        <Text style={styles.heading}>{t('account.personalInfo')}</Text>
        <PersonFields form={form} texts="account" />
        <CountryField form={form} placeholder={t('account.input.country')} />
        <FormField
          {...form.field('phone')}
          placeholder={t('account.input.phone')}
          keyboardType="phone-pad"
          autoComplete="tel"
        />
        <FormField
          value={form.values.email}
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
              // Dispatched first but not awaited, so a slow log cannot hold up the change of
              // screen.
              dispatch(logAction({ activityId }));
              navigate(screen);
            }}
          />
        ))}
        <BigButton {...form.button} style={{ marginTop: 12 }} onPress={pressSave}>
          {t('button.save')}
        </BigButton>
        <FingerBox />
      </FormScroll>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  heading: { fontFamily: 'Roboto-Bold', fontSize: 18, color: colors.brown, marginTop: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 60,
    paddingLeft: 18,
    paddingRight: 12,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.lightGrey3,
    backgroundColor: colors.white,
  },
  label: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});

export default Account;
