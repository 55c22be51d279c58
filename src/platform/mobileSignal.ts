import { requireOptionalNativeModule } from 'expo';

type MobileSignal = {
  addListener: (
    event: 'SignalStrengthChanged',
    listener: (signal: { strength?: number | null }) => void,
  ) => { remove: () => void };
};

/**
 * The project's own native module, in `modules/phone`. Only Android has it: an iPhone tells no app.
 */
const native = requireOptionalNativeModule<MobileSignal>('MobileSignal');

/**
 * Tells the listener how strong the phone's mobile network is, from 0 to 4. Returns what ends the
 * listening.
 */
export const onMobileSignal = (listener: (strength: number | null) => void) => {
  const subscription = native?.addListener('SignalStrengthChanged', ({ strength }) =>
    listener(strength ?? null),
  );
  return () => subscription?.remove();
};
