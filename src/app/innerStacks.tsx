import { createStackNavigator } from '@react-navigation/stack';
import type { AuthParams, IntroParams } from '../resources/navigation';
import { useAppSelector } from '../store/hooks';
import { lazyScreen } from './lazyScreen';
import { NotHereYet } from './NotHereYet';

const screenOptions = { headerShown: false, animation: 'none' } as const;

const Auth = createStackNavigator<AuthParams>();
const LoginScreen = lazyScreen(() => import('../account/screens/LoginScreen'));

export const AuthStack = () => (
  <Auth.Navigator initialRouteName="LoginScreen" screenOptions={screenOptions}>
    <Auth.Screen name="LoginScreen" component={LoginScreen} />
    <Auth.Screen name="RegisterScreen" component={NotHereYet} />
    <Auth.Screen name="ForgotPassword" component={NotHereYet} />
    <Auth.Screen name="FingerPrintVerification" component={NotHereYet} />
  </Auth.Navigator>
);

const Intro = createStackNavigator<IntroParams>();

/** Opens where the user left the introduction. */
export const IntroStack = () => {
  const next = useAppSelector(({ introReducer }) => introReducer.nextIntroSlide);
  return (
    <Intro.Navigator
      initialRouteName={(next || 'Intro1') as keyof IntroParams}
      screenOptions={screenOptions}
    >
      <Intro.Screen name="Intro1" component={NotHereYet} />
      <Intro.Screen name="IntroActivity" component={NotHereYet} />
      <Intro.Screen name="Intro2" component={NotHereYet} />
      <Intro.Screen name="Intro3" component={NotHereYet} />
    </Intro.Navigator>
  );
};
