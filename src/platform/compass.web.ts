import { createCompass } from './createCompass';

/** iPhones give the heading itself. */
type Reading = DeviceOrientationEvent & { webkitCompassHeading?: number };

const headingOf = ({ webkitCompassHeading, absolute, alpha }: Reading) => {
  if (webkitCompassHeading !== undefined) return webkitCompassHeading;
  return absolute && alpha !== null ? 360 - alpha : undefined;
};

/** Browsers name the event in two ways; a computer sends none with a heading. */
const events = ['deviceorientation', 'deviceorientationabsolute'] as const;

export const compass = createCompass(tell => {
  const read = (event: Reading) => {
    const heading = headingOf(event);
    const turned = window.screen.orientation?.angle ?? 0;
    if (heading !== undefined) tell((heading + turned) % 360);
  };
  for (const event of events) window.addEventListener(event, read);
  return () => {
    for (const event of events) window.removeEventListener(event, read);
  };
});
