/*
 * Asks the phone's biometric sensor through expo-local-authentication and translates its types and
 * errors into the app's own answers. The device passcode is not offered as a way out.
 */
import * as Sensor from 'expo-local-authentication';
import type { Biometrics, BiometryAnswer, BiometryKind } from './biometrics.types';

const kinds: Record<Sensor.AuthenticationType, BiometryKind> = {
  [Sensor.AuthenticationType.FINGERPRINT]: 'fingerprint',
  [Sensor.AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [Sensor.AuthenticationType.IRIS]: 'iris',
};

/**
 * An error that is not listed here becomes 'AUTHENTICATION_FAILED' in prompt.
 */
const answers: Partial<Record<Sensor.LocalAuthenticationError, BiometryAnswer>> = {
  user_cancel: 'cancelled',
  app_cancel: 'cancelled',
  system_cancel: 'cancelled',
  user_fallback: 'cancelled',
  not_enrolled: 'NOT_ENROLLED',
  passcode_not_set: 'NOT_ENROLLED',
  not_available: 'NOT_AVAILABLE',
  lockout: 'NOT_AVAILABLE',
};

export const biometrics = {
  kind: async () => {
    const [first] = await Sensor.supportedAuthenticationTypesAsync();
    // Only the first type listed counts. An empty list leaves first undefined, which ends up as
    // null.
    return kinds[first] ?? null;
  },
  isReady: async () => (await Sensor.hasHardwareAsync()) && (await Sensor.isEnrolledAsync()),
  prompt: async (text, cancelLabel) => {
    const result = await Sensor.authenticateAsync({
      promptMessage: text,
      cancelLabel,
      disableDeviceFallback: true,
    });
    return result.success ? 'passed' : (answers[result.error] ?? 'AUTHENTICATION_FAILED');
  },
} satisfies Biometrics;
