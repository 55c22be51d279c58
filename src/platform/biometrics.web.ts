import { showAlert } from './alert.web';
import type { Biometrics, BiometryAnswer } from './biometrics.types';

/** A page has no sensor that it may ask, so its user says what the sensor would have seen. */
export const biometrics = {
  kind: async () => 'fingerprint',
  isReady: async () => true,
  prompt: (text, cancelLabel) =>
    new Promise<BiometryAnswer>(resolve => {
      const button = (label: string, answer: BiometryAnswer) => ({
        text: label,
        onPress: () => resolve(answer),
      });
      showAlert(
        text,
        'This browser stands in for the fingerprint sensor.',
        [
          button(cancelLabel, 'cancelled'),
          button('Fail', 'AUTHENTICATION_FAILED'),
          button('Succeed', 'passed'),
        ],
        { cancelable: true, onDismiss: () => resolve('cancelled') },
      );
    }),
} satisfies Biometrics;
