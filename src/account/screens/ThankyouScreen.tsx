/*
 * Confirms a finished registration and offers two ways on: the button opens the sign-in form, the
 * back key starts the app again at the splash screen. Both reset the navigation to a single route
 * instead of pushing or going back, so nothing from the registration can be reached afterwards.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CustomSafeAreaView, DarkStatusBar } from '../../components/CustomSafeAreaView';
import { BigButton } from '../../components/form/BigButton';
import { Text } from '../../components/Text';
import { Title, titleVariant } from '../../components/Title';
import { useBackKey } from '../../components/useBackKey';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

const ThankyouScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();

  // Both ways on take the registration form away, which lies below and still holds the password.
  const signIn = () => {
    // The params are nested: the outer pair tells the Auth navigator which screen to open, and the
    // inner login makes that screen show its form and not the welcome layer. With as const the
    // screen's name keeps its literal type, which typed routes need.
    const params = { screen: 'LoginScreen', params: { login: true } } as const;
    navigation.reset({ index: 0, routes: [{ name: 'Auth', params }] });
  };
  // Replaces the usual step back, which would lead to the filled-in form.
  useBackKey(() => navigation.reset({ index: 0, routes: [{ name: 'SplashScreen' }] }));

  return (
    <CustomSafeAreaView style={{ backgroundColor: colors['light-grey2'] }}>
      <DarkStatusBar />
      <View style={styles.centre}>
        <View style={styles.ring}>
          <MaterialCommunityIcons name="check-bold" size={64} color={colors.green2} />
        </View>
        <Title variant={titleVariant.h3} textAlign="center" styles={{ color: colors.brown }}>
          {t('thankyou.title')}
        </Title>
        <Text style={styles.text}>{t('thankyou.info')}</Text>
      </View>
      <View style={styles.foot}>
        <BigButton onPress={signIn}>{t('button.continue')}</BigButton>
      </View>
    </CustomSafeAreaView>
  );
};

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 18 },
  ring: {
    width: 130,
    height: 130,
    borderRadius: 65,
    borderWidth: 6,
    borderColor: colors.green2,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 10,
  },
  text: { fontSize: 17, lineHeight: 25, textAlign: 'center', color: colors.brown },
  foot: { padding: 24 },
});

export default ThankyouScreen;
