import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { NavigationBar } from 'expo-navigation-bar';
import { setBadgeCountAsync } from 'expo-notifications';
import * as SplashScreen from 'expo-splash-screen';
import { platformName } from './platformName';
import type { Screen } from './screen.types';

/** Whether dark marks are the readable ones on this colour ("#rrggbb"). */
const isLight = (colour: string) => {
  const [red, green, blue] = [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16));
  return red * 0.299 + green * 0.587 + blue * 0.114 > 150;
};

const ignore = () => undefined;

/**
 * The launch image would go with the first frame, which is empty until the stored state is back.
 */
SplashScreen.preventAutoHideAsync().catch(ignore);

export const screen = {
  hideLaunchImage: () => SplashScreen.hide(),
  clearBadge: () => {
    setBadgeCountAsync(0).catch(ignore);
  },
  keepAwake: on => {
    (on ? activateKeepAwakeAsync() : deactivateKeepAwake()).catch(ignore);
  },
  colourNavigationBar: colour => {
    // An iPhone has no navigation bar.
    if (platformName() === 'android') NavigationBar.setStyle(isLight(colour) ? 'dark' : 'light');
  },
} satisfies Screen;
