import { DeviceEventEmitter } from 'react-native';
import { onUncaughtError } from '../../platform/crashHooks';
import { bugOnError, bugOnNativeError } from './bugOnError';

export const installCrashHooks = () => {
  onUncaughtError(bugOnError);
  DeviceEventEmitter.addListener('NativeCrash', bugOnNativeError);
};
