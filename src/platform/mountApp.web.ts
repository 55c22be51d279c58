import * as Font from 'expo-font';
import { runInPage } from './runInPage';

/** The files' addresses. */
const faces: Record<string, string> = {
  'Roboto-Light': require('@expo-google-fonts/roboto/300Light/Roboto_300Light.ttf'),
  'Roboto-Regular': require('@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf'),
  'Roboto-Italic': require('@expo-google-fonts/roboto/400Regular_Italic/Roboto_400Regular_Italic.ttf'),
  'Roboto-Medium': require('@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf'),
  'Roboto-Bold': require('@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf'),
};

const loadFonts = () =>
  Promise.all(
    Object.entries(faces).map(([name, address]) => {
      const face = new FontFace(name, `url(${address})`, { display: 'swap' });
      document.fonts.add(face);
      return face.load();
    }),
  );

const iconFonts = {
  ionicons: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
  'material-community': require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
  'simple-line-icons': require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/SimpleLineIcons.ttf'),
};

/** Milliseconds: the map comes first. */
const LATER_MS = 2000;

/** An icon loads its font when it is first drawn; by then the signal may be gone. */
const loadIcons = () => {
  for (const [name, font] of Object.entries(iconFonts))
    Font.loadAsync(name, font).catch(() => Font.unloadAsync(name));
};

/** The page shows at once in the browser's own face and takes Roboto when it is there. */
export const mountApp = (name: string) => {
  runInPage(name);
  loadFonts().catch(() => undefined);
  setTimeout(loadIcons, LATER_MS);
};
