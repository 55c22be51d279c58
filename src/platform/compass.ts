import { watchHeadingAsync } from 'expo-location';
import { createCompass } from './createCompass';

/** Without a compass, or the permission to locate the phone, nothing is told. */
export const compass = createCompass(tell => {
  const watching = watchHeadingAsync(({ trueHeading, magHeading }) =>
    // The true north is known only where the phone is.
    tell(trueHeading < 0 ? magHeading : trueHeading),
  );
  const stop = watching.then(
    ({ remove }) => remove,
    () => () => undefined,
  );
  return () => {
    stop.then(run => run());
  };
});
