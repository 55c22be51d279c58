import { onUncaughtError } from '../../platform/crashHooks';
import { crashService } from '../../platform/crashService';
import { bugOnError, bugOnNativeError } from './bugOnError';

export const installCrashHooks = () => {
  onUncaughtError(bugOnError);
  crashService.onNativeCrash(bugOnNativeError);
};
