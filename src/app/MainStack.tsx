import { createStackNavigator } from '@react-navigation/stack';
import type { MainParams } from '../resources/navigation';
import { galleryScreen } from './gallery/galleryScreen';
import { returning } from './returning';
import { screens } from './screens';

const Stack = createStackNavigator<MainParams>();

const screenOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'none',
  // Or a screen in a browser grows with its content, out of the window, where nothing scrolls.
  cardStyle: { flex: 1 },
} as const;

export const MainStack = () => (
  <Stack.Navigator
    initialRouteName={galleryScreen?.name ?? 'SplashScreen'}
    UNSTABLE_router={returning}
    screenOptions={screenOptions}
  >
    {galleryScreen && <Stack.Screen name={galleryScreen.name} component={galleryScreen.screen} />}
    {screens.map(({ name, screen, options }) => (
      <Stack.Screen key={name} name={name} component={screen} options={options} />
    ))}
  </Stack.Navigator>
);
