import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { images } from '../../resources/images';

/** The logo over the film, on a shade so that it stays readable against a bright sky. */
export const SignInUpHeader = () => (
  <LinearGradient colors={['rgba(0,0,0,0.75)', 'transparent']} style={styles.band}>
    <images.LogoWhite width={225} height={40} />
  </LinearGradient>
);

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 260,
    paddingTop: 50,
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
