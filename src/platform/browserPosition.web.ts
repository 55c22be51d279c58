import type { LocationFix } from './backgroundLocation.types';
import { buildSetting } from './buildSetting';
import { browserWalk } from './phoneWalk';

type PositionSource = {
  read: (userId: number) => Promise<LocationFix>;
  /** Tells every reading until the returned function is called. */
  watch: (
    userId: number,
    tell: (fix: LocationFix) => void,
    fail: (code: number) => void,
  ) => () => void;
};

const walked = (userId: number): LocationFix => {
  const timestamp = Date.now();
  return { coords: { ...browserWalk(userId, timestamp), accuracy: 5 }, timestamp };
};

/** The demo hunt's dogs search around this walk, so whoever opens the app is among them. */
const walk: PositionSource = {
  read: async userId => walked(userId),
  watch: (userId, tell) => {
    const step = () => tell(walked(userId));
    const timer = setInterval(step, 1000);
    step();
    return () => clearInterval(timer);
  },
};

const toFix = ({ coords, timestamp }: GeolocationPosition): LocationFix => ({
  coords: {
    latitude: coords.latitude,
    longitude: coords.longitude,
    accuracy: coords.accuracy,
    speed: coords.speed ?? undefined,
    heading: coords.heading ?? undefined,
    altitude: coords.altitude ?? undefined,
  },
  timestamp,
});

const precisely = { enableHighAccuracy: true };

const real: PositionSource = {
  read: () =>
    new Promise((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(
        position => resolve(toFix(position)),
        reject,
        precisely,
      ),
    ),
  watch: (_userId, tell, fail) => {
    const watch = navigator.geolocation.watchPosition(
      position => tell(toFix(position)),
      ({ code }) => fail(code),
      precisely,
    );
    return () => navigator.geolocation.clearWatch(watch);
  },
};

export const browserPosition = buildSetting('BROWSER_POSITION') === 'real' ? real : walk;

/** The user has forbidden this page to locate him, which holds for the demo's walk, too. */
export const isLocationRefused = async () => {
  const answer = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
  return answer?.state === 'denied';
};
