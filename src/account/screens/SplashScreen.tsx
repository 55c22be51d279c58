import { StackActions, useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { setCreatingStatusTagAction } from '../../annotations/setters';
import { forgetSurfaces } from '../../map/surfaces';
import { Turning } from '../../platform/frame';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { useAppDispatch } from '../../store/hooks';
import { startUp, type Target } from '../startUp';

const SplashScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  // A layout effect, so that the request is on its way while the screen is drawn.
  useLayoutEffect(() => {
    screen.colourNavigationBar(colors.yelow);
    dispatch(forgetSurfaces());
    dispatch(setCreatingStatusTagAction(false));
    const leaveTo = async (target: Target) => {
      // Waits for the code of the sign-in screen: until then the loader is the better sight.
      if (target === 'Auth') await import('./LoginScreen').catch(() => undefined);
      navigation.dispatch(StackActions.replace(target));
    };
    return dispatch(startUp(leaveTo));
  }, [dispatch, navigation]);

  return (
    <View style={styles.ground} testID="splash">
      <Turning duration={850}>
        <images.SplashLoader width={210} height={210} />
      </Turning>
      <images.LogoWhite width={74} height={74} style={styles.logo} />
    </View>
  );
};

const styles = StyleSheet.create({
  ground: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  logo: { position: 'absolute' },
});

export default SplashScreen;
