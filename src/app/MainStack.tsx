import { createStackNavigator } from '@react-navigation/stack';
import type { MainParams } from '../resources/navigation';
import { returning } from './returning';
import { screens } from './screens';

const Stack = createStackNavigator<MainParams>();

export const MainStack = () => (
  <Stack.Navigator
    initialRouteName="SplashScreen"
    UNSTABLE_router={returning}
    screenOptions={{ headerShown: false, gestureEnabled: false, animation: 'none' }}
  >
    {screens.map(({ name, screen, options }) => (
      <Stack.Screen key={name} name={name} component={screen} options={options} />
    ))}
  </Stack.Navigator>
);
