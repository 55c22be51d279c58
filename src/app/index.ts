// First of all: it sets up how further code is loaded.
import 'expo';
import { AppRegistry, LogBox } from 'react-native';
import { signInAhead } from '../account/startUp';
import { mountApp } from '../platform/mountApp';
import { App } from './App';
import { connectApp } from './connectApp';
import { installCrashHooks } from './crash/bugOnError';
import { persistor, store } from './store';

/** The phones' own side starts the app under this name. */
const APP_NAME = 'toviskapp';

LogBox.ignoreAllLogs();
installCrashHooks();
connectApp(store);
AppRegistry.registerComponent(APP_NAME, () => App);
// What is stored comes sooner than a first picture without it could be drawn.
store.dispatch(signInAhead(persistor.restored)).finally(() => {
  mountApp(APP_NAME);
  // Whoever has an account sees the map next: its code comes while he is signed in.
  if (store.getState().userReducer.data.id) import('./RootNavigator').catch(() => undefined);
});
