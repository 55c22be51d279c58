/*
 * Shows the welcome layer or the sign-in form over the same film, and a dialog after a password
 * was reset. Which layer is seen is local state, changed by the layers themselves through onSwitch
 * or from outside through the route's params. Both of these ways go through openLayer, which sends
 * a user who is still signed in back to the splash screen instead of the form.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Dialog } from '../../components/Dialog';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppSelector } from '../../store/hooks';
import { FilmScreen } from '../components/FilmScreen';
import { Login } from '../components/Login';
import { type LayerVariant, layerVariant, Welcome } from '../components/Welcome';
import { isSignedIn$ } from '../selectors';

const LoginScreen = () => {
  const { t } = useTranslation();
  const params = useParams<'LoginScreen'>();
  const navigation = useNavigation();
  const hasAccount = useAppSelector(isSignedIn$);
  const [layer, setLayer] = useState<LayerVariant>(layerVariant.welcome);
  const [hasNewPassword, setNewPassword] = useState(false);

  // Closes the dialog and sets the layer directly, not through openLayer: after a reset the user
  // is to type the new password, even if an account is still stored.
  const signIn = () => {
    setNewPassword(false);
    setLayer('login');
  };

  /**
   * Opens a layer. A user who came here because the app found no network at its start is still
   * signed in, and needs no password.
   */
  const openLayer = (next: LayerVariant) => {
    // Replaces this screen, so it doesn't stay below the splash screen, which runs the start of
    // the app again when it mounts.
    if (next === 'login' && hasAccount) navigation.dispatch(StackActions.replace('SplashScreen'));
    else setLayer(next);
  };

  // Other screens steer this one by params: login asks for the form, passwordWasReset for the
  // dialog.
  useOnChange(params, ({ login, passwordWasReset }) => {
    if (login) openLayer('login');
    if (passwordWasReset) setNewPassword(true);
  });

  // The two layers are different components in the same place, so a switch unmounts the old one,
  // and what it held in its own state is gone.
  const Layer = layer === layerVariant.login ? Login : Welcome;
  return (
    <FilmScreen>
      <Dialog title={t('passUpdated')} isVisible={hasNewPassword}>
        <View style={styles.dialog}>
          <MaterialCommunityIcons name="check-circle" size={64} color={colors.green2} />
          <Text style={styles.text}>{t('passUpdated')}</Text>
          <Button onPress={signIn}>{t('signIn')}</Button>
        </View>
      </Dialog>
      <Layer onSwitch={openLayer} />
    </FilmScreen>
  );
};

const styles = StyleSheet.create({
  dialog: { padding: 30, gap: 20, alignItems: 'center' },
  text: { fontFamily: 'Roboto-Bold', fontSize: 18, textAlign: 'center', color: colors.brown },
});

export default LoginScreen;
