import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { note } from '../api/note';
import { AppStateProvider } from '../components/AppStateProvider';
import { OverlayProvider } from '../components/OverlayProvider';
import { onBackKey } from '../platform/backKey';
import { Root } from '../platform/frame';
import { permissions } from '../platform/permissions';
import { screen } from '../platform/screen';
import { whenInFront } from '../platform/whenInFront';
import { colors } from '../resources/colors';
import { INTERVALS } from '../resources/intervals';
import { navigationRef } from '../resources/navigation';
import { AppWrapper } from './AppWrapper';
import { CrashGuard } from './crash/ErrorExept';
import { ensureDeviceId } from './ensureDeviceId';
import { linking } from './Links';
import { loadScreensAhead } from './lazyScreen';
import { MainStack } from './MainStack';
import { persistor, store } from './store';

/** A dark ground, so that nothing bright flashes up between two screens in a dark forest. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.brown } };

/**
 * For the browser, whose navigation knows no back key. A phone's navigation answers the key itself.
 */
const goBack = () => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
};

const useStart = () =>
  useEffect(() => {
    whenInFront(() => {
      screen.clearBadge();
      permissions
        .request('notifications')
        .catch(failure => note('Notifications can not be asked for', failure));
    });
    persistor.restored.then(() => {
      store.dispatch(ensureDeviceId());
      setTimeout(loadScreensAhead, INTERVALS.medium);
    });
    return onBackKey(goBack);
  }, []);

/** Nothing below renders until the stored state is back. */
const PersistGate = ({ children }: PropsWithChildren) => {
  const [isRestored, setRestored] = useState(persistor.isRestored);
  useEffect(() => {
    persistor.restored.then(() => setRestored(true));
  }, []);
  return isRestored ? children : null;
};

/**
 * A browser measures what covers its edges only after the first drawing. Until then nothing does.
 */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const Providers = ({ children }: PropsWithChildren) => (
  <Root>
    {/* Most screens begin with a dark band; a light one has a `DarkStatusBar`. */}
    <StatusBar barStyle="light-content" />
    <SafeAreaProvider initialMetrics={metrics}>
      <CrashGuard>
        <Provider store={store}>
          <PersistGate>
            <AppStateProvider>
              <OverlayProvider>{children}</OverlayProvider>
            </AppStateProvider>
          </PersistGate>
        </Provider>
      </CrashGuard>
    </SafeAreaProvider>
  </Root>
);

export const App = () => {
  useStart();
  return (
    <Providers>
      <AppWrapper>
        <NavigationContainer
          ref={navigationRef}
          navigationInChildEnabled
          linking={linking}
          theme={theme}
          onReady={screen.hideLaunchImage}
          documentTitle={{ formatter: () => 'Tovisk' }}
        >
          <MainStack />
        </NavigationContainer>
      </AppWrapper>
    </Providers>
  );
};
