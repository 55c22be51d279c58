export type BiometryKind = 'fingerprint' | 'face' | 'iris';

export type BiometryFailure =
  'AUTHENTICATION_FAILED' | 'NOT_ENROLLED' | 'NOT_AVAILABLE' | 'NOT_SUPPORTED';

export type BiometryAnswer = 'passed' | 'cancelled' | BiometryFailure;

export type Biometrics = {
  /** What the phone's sensor knows a person by; null without a sensor. */
  kind: () => Promise<BiometryKind | null>;
  /** Whether a finger or face is set up, so that a prompt can succeed. */
  isReady: () => Promise<boolean>;
  prompt: (text: string, cancelLabel: string) => Promise<BiometryAnswer>;
};
