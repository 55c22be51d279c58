import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { NavigationBar } from 'expo-navigation-bar';
import { setBadgeCountAsync } from 'expo-notifications';
import * as SplashScreen from 'expo-splash-screen';
import { isLight } from './isLight';
import { platformName } from './platformName';
import type { Screen } from './screen.types';

const ignore = () => undefined;

/** Else it goes with the first frame, which is empty until the stored state is back. */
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
    // An iPhone has none.
    if (platformName() === 'android') NavigationBar.setStyle(isLight(colour) ? 'dark' : 'light');
  },
} satisfies Screen;
