import * as Font from 'expo-font';
import { AppRegistry } from 'react-native';

const face = (source: number) => ({ uri: source as never, display: Font.FontDisplay.SWAP });

const loadFonts = () =>
  Font.loadAsync({
    'Roboto-Light': face(require('@expo-google-fonts/roboto/300Light/Roboto_300Light.ttf')),
    'Roboto-Regular': face(require('@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf')),
    'Roboto-Italic': face(
      require('@expo-google-fonts/roboto/400Regular_Italic/Roboto_400Regular_Italic.ttf'),
    ),
    'Roboto-Medium': face(require('@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf')),
    'Roboto-Bold': face(require('@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf')),
  });

/** The page shows at once in the browser's own face and takes Roboto when it is there. */
export const mountApp = (name: string) => {
  loadFonts().catch(() => undefined);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
};
