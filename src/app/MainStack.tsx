import type { MainParams } from '../resources/navigation';
import { galleryScreen } from './gallery/galleryScreen';
import { screens } from './screens';
import { createStillStack } from './stillStack';

const Stack = createStillStack<MainParams>();

export const MainStack = () => (
  <Stack.Navigator initialRouteName={galleryScreen?.name ?? 'SplashScreen'}>
    {galleryScreen && <Stack.Screen name={galleryScreen.name} component={galleryScreen.screen} />}
    {screens.map(({ name, screen }) => (
      <Stack.Screen key={name} name={name} component={screen} />
    ))}
  </Stack.Navigator>
);
