/*
 * Defines two stacks of screens, one for signing in and one for the introduction. The code of each
 * screen is loaded through `lazyScreen`. The sign-in stack has a fixed first screen, while the
 * introduction reads its first one from the store.
 */
import type { AuthParams, IntroParams } from '../resources/navigation';
import { useAppSelector } from '../store/hooks';
import { lazyScreen } from './lazyScreen';
import { createStillStack } from './stillStack';

const Auth = createStillStack<AuthParams>();
/**
 * Called outside the component on purpose: each call makes a new component type and queues its
 * code for loading ahead. Within `AuthStack` it would do so at each drawing, and React would mount
 * the screen afresh.
 */
const LoginScreen = lazyScreen(() => import('../account/screens/LoginScreen'));
const RegisterScreen = lazyScreen(() => import('../account/screens/RegisterScreen'));
const ForgotPassword = lazyScreen(() => import('../account/screens/ForgotPassword'));

export const AuthStack = () => (
  <Auth.Navigator initialRouteName="LoginScreen">
    <Auth.Screen name="LoginScreen" component={LoginScreen} />
    <Auth.Screen name="RegisterScreen" component={RegisterScreen} />
    <Auth.Screen name="ForgotPassword" component={ForgotPassword} />
    {/* The login form asks for the finger by itself. */}
    <Auth.Screen
      name="FingerPrintVerification"
      component={LoginScreen}
      initialParams={{ login: true }}
    />
  </Auth.Navigator>
);

const Intro = createStillStack<IntroParams>();
const Intro1 = lazyScreen(() => import('../guides/intro/Intro1'));
const IntroActivity = lazyScreen(() => import('../guides/intro/IntroActivity'));
const Intro2 = lazyScreen(() => import('../guides/intro/Intro2'));
const Intro3 = lazyScreen(() => import('../guides/intro/Intro3'));

/** The introduction, which opens where the user left it. */
export const IntroStack = () => {
  // The stored value is used as a route name, and an empty one leads to `Intro1`. The cast checks
  // nothing, so whoever stores a slide must use one of the four names below.
  const next = useAppSelector(({ introReducer }) => introReducer.nextIntroSlide);
  return (
    <Intro.Navigator initialRouteName={(next || 'Intro1') as keyof IntroParams}>
      <Intro.Screen name="Intro1" component={Intro1} />
      <Intro.Screen name="IntroActivity" component={IntroActivity} />
      <Intro.Screen name="Intro2" component={Intro2} />
      <Intro.Screen name="Intro3" component={Intro3} />
    </Intro.Navigator>
  );
};
