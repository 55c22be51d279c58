// `expo` comes first, as it sets up how further code is loaded.
import 'expo';
import { AppRegistry, LogBox } from 'react-native';
import { signInAhead } from '../account/startUp';
import { notificationInitialisation } from '../notifications/push';
import { mountApp } from '../platform/mountApp';
import { resumeBackgroundLocation } from '../tracking/backgroundLocation';
import { App } from './App';
import { connectApp } from './connectApp';
import { installCrashHooks } from './crash/bugOnError';
import { persistor, store } from './store';

/** The phones' own side starts the app under this name. */
const APP_NAME = 'toviskapp';

// Developers see the warnings.
if (!__DEV__) LogBox.ignoreAllLogs();
installCrashHooks();
connectApp(store);
store.dispatch(notificationInitialisation(persistor.restored));
AppRegistry.registerComponent(APP_NAME, () => App);
// Not by a component: an iPhone that wakes the app to go on tracking draws none.
persistor.restored.then(() => store.dispatch(resumeBackgroundLocation()));
// The app is drawn only once the stored state is back: that takes less time than to draw it without
// the state and again with it.
store.dispatch(signInAhead(persistor.restored)).finally(() => {
  mountApp(APP_NAME);
  // A user with an account sees the map next: its code is loaded while he is signed in.
  if (store.getState().userReducer.data.id) import('./RootNavigator').catch(() => undefined);
});
