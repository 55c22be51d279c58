/*
 * Draws the first layer over the film: a button that starts the registration and a link for those
 * who have an account. Registration is a screen of its own and goes through navigation, while the
 * sign-in form is another layer of the same screen and is asked for through `onSwitch`.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BigButton } from '../../components/form/BigButton';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { LinkLine } from './LinkLine';

/** The layers that can stand over the film of the sign-in screen. */
export const layerVariant = { welcome: 'welcome', login: 'login' } as const;

/**
 * Derived from the object's keys, so a new layer is added there alone.
 */
export type LayerVariant = keyof typeof layerVariant;

/**
 * The parent owns the choice of the layer; a layer can only ask for another one.
 */
export type SwitchLayer = { onSwitch: (layer: LayerVariant) => void };

export const Welcome = ({ onSwitch }: SwitchLayer) => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // Runs once on mounting, as each layer gives the navigation bar its own colour.
  useEffect(() => screen.colourNavigationBar(colors.yelow), []);

  return (
    <LinearGradient
      colors={['transparent', 'rgba(0,0,0,0.85)']}
      style={[styles.shade, { paddingBottom: bottom + 24 }]}
    >
      <BigButton opacityStyle={styles.button} onPress={() => navigate('RegisterScreen')}>
        {t('button.getStarted')}
      </BigButton>
      <LinkLine
        question={t('haveAccount')}
        questionColor={colors.white}
        color={colors.yelow}
        onPress={() => onSwitch('login')}
      >
        {t('signIn')}
      </LinkLine>
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 120,
    paddingHorizontal: 24,
    gap: 12,
  },
  button: { maxWidth: 512, alignSelf: 'center' },
});
