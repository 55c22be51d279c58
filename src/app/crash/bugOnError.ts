import { StackActions } from '@react-navigation/native';
import { log } from '../../api/log';
import { note } from '../../api/note';
import { redact } from '../../api/redact';
import { keepOpenForms } from '../../components/form/keptForm';
import { onUncaughtError } from '../../platform/crashHooks';
import { crashService } from '../../platform/crashService';
import { navigationRef } from '../../resources/navigation';
import { wait } from '../../resources/utils/wait';
import { crashed } from '../../store/makeReducer';
import { saveState } from '../../store/persistence';
import { persistor, store } from '../store';
import { describeError, hasTracker, nativeDetails, reporter, scriptDetails } from './reporter';

/** Milliseconds for which a broken screen stays while the report is on its way. */
const LONGEST_WAIT_MS = 3000;

const logError = (method: string, error: unknown) => {
  note(method, error);
  store.dispatch(log({ method, error: describeError(error) }));
};

/**
 * Drops what the backend sends again, also from storage: it may have caused the crash and would do
 * so at the next start.
 */
const forgetCause = async () => {
  await persistor.restored;
  store.dispatch(crashed());
  await saveState();
};

/** Tells the developers: by an issue, or through the error log of a build without a tracker. */
export const reportFatalError = async (error: unknown) => {
  // First, as some screens close by themselves once what they show is forgotten.
  keepOpenForms();
  forgetCause();
  if (!hasTracker) return logError('fatalScriptError', error);
  note('Fatal error', error);
  await reporter('SCRIPT', scriptDetails(error));
};

const showErrorScreen = () => {
  if (!navigationRef.isReady()) return;
  // Once more, as what a form shows may have come again meanwhile, and the form with it.
  keepOpenForms();
  navigationRef.dispatch(StackActions.replace('ErrorExept'));
};

/** An error of the app's logic that nothing caught. */
export const bugOnError = async (error: unknown, fatal: boolean) => {
  if (!fatal) return logError('scriptError', error);
  await Promise.race([reportFatalError(error), wait(LONGEST_WAIT_MS)]);
  showErrorScreen();
};

/** A crash of the phone's own side, told of at the next start. */
export const bugOnNativeError = async (crash: unknown) => {
  forgetCause();
  if (!hasTracker) return logError('nativeCrash', crash);
  await reporter('NATIVE', nativeDetails(crash));
};

export const installCrashHooks = () => {
  crashService.start(redact);
  onUncaughtError(bugOnError);
  crashService.onNativeCrash(bugOnNativeError);
};
