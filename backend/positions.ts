/** A phone's last position, in the form in which its location service sends it. */
export type PhoneFix = {
  coords: { latitude: number; longitude: number; accuracy?: number; speed?: number };
  timestamp?: string | number;
  battery?: { level?: number };
};

const isOnEarth = (degrees: unknown, limit: number) =>
  typeof degrees === 'number' && Math.abs(degrees) <= limit;

/** The last valid fix of what a phone sent, which is one fix or a list of them. */
export const readFix = (sent: unknown): PhoneFix | undefined =>
  [sent]
    .flat()
    .filter(
      (fix): fix is PhoneFix =>
        isOnEarth((fix as PhoneFix)?.coords?.latitude, 90) &&
        isOnEarth((fix as PhoneFix)?.coords?.longitude, 180),
    )
    .at(-1);
