// First of all: it sets up how further code is loaded.
import 'expo';
import 'react-native-gesture-handler';
import { AppRegistry, LogBox } from 'react-native';
import { mountApp } from '../platform/mountApp';
import { App } from './App';
import { connectApp } from './connectApp';
import { installCrashHooks } from './crash/bugOnError';
import { store } from './store';

/** The phones' own side starts the app under this name. */
const APP_NAME = 'toviskapp';

LogBox.ignoreAllLogs();
installCrashHooks();
connectApp(store);
AppRegistry.registerComponent(APP_NAME, () => App);
mountApp(APP_NAME);
