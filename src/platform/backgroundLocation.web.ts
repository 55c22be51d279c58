/*
 * Tracks the browser's position for as long as the page is open, in place of a phone's service.
 * Readings come from browserPosition; those that count pass through record, which remembers the
 * last one, queues it for upload and tells the listeners. The upload settings, the last fix and
 * the function that halts tracking are shared by all methods, and forget clears them together.
 * Call setUp before start: without it fixes reach the listeners but are not uploaded.
 */
import { showAlert } from './alert.web';
import type {
  BackgroundLocation,
  LocationFix,
  TrackingMode,
  TrackingSettings,
} from './backgroundLocation.types';
import { browserPosition, isLocationRefused } from './browserPosition.web';
import { createUploads } from './fixUploads.web';

const HEARTBEAT_MS = 180_000;
/** Metres between two fixes. */
const FILTER = 5;
/** Milliseconds in which a fix is as good as a new one. */
const FRESH_MS = 5000;
const METRES_PER_DEGREE = 111_320;

/**
 * Treats the earth as flat, which is close enough over a few metres. Degrees of longitude shrink
 * with the cosine of the latitude: at 60 degrees north, 0.0001 degrees east is 11.1 × 0.5, about
 * 5.6 metres, and so passes FILTER.
 */
const distance = ({ coords: from }: LocationFix, { coords: to }: LocationFix) => {
  const narrowing = Math.cos((from.latitude * Math.PI) / 180);
  return (
    METRES_PER_DEGREE *
    Math.hypot(to.latitude - from.latitude, (to.longitude - from.longitude) * narrowing)
  );
};

const listeners = {
  fix: new Set<(fix: LocationFix) => void>(),
  error: new Set<(code: number) => void>(),
  motion: new Set<() => void>(),
  heartbeat: new Set<() => void>(),
};

const tell = <Told extends unknown[]>(to: Set<(...told: Told) => void>, ...told: Told) => {
  for (const listener of to) listener(...told);
};

const subscribe = <Listener>(to: Set<Listener>, listener: Listener) => {
  to.add(listener);
  return () => {
    to.delete(listener);
  };
};

const uploads = createUploads(status => tell(listeners.error, status));
let upload: TrackingSettings['upload'] | undefined;
let last: LocationFix | undefined;
let halt: (() => void) | undefined;

const userId = () => upload?.params.userId ?? 0;

const record = (fix: LocationFix) => {
  last = fix;
  if (upload) uploads.add(fix, upload);
  tell(listeners.fix, fix);
};

const follow = () => {
  const unwatch = browserPosition.watch(
    userId(),
    fix => {
      // Measured from the last recorded fix, not the last reading, so slow steps add up until they
      // reach FILTER.
      if (!last || distance(last, fix) >= FILTER) record(fix);
    },
    code => tell(listeners.error, code),
  );
  const heartbeat = setInterval(() => tell(listeners.heartbeat), HEARTBEAT_MS);
  return () => {
    unwatch();
    clearInterval(heartbeat);
  };
};

const currentFix = async () => {
  const fix = await browserPosition.read(userId());
  // Recorded without the distance filter, so a fix that was asked for is uploaded even when nobody
  // has moved.
  record(fix);
  return fix;
};

const forget = () => {
  // Halted before the state is cleared, since halt is the only hold on the watch and the heartbeat
  // timer.
  halt?.();
  halt = last = upload = undefined;
  uploads.clear();
};

export const backgroundLocation = {
  // A page's tracking ends with the page.
  resume: async () => undefined,
  setUp: async settings => {
    // Another user ends the running tracking too, so setUp then answers false and start has to be
    // called again.
    if (settings.upload.params.userId !== userId()) forget();
    upload = settings.upload;
    uploads.sendAll();
    return Boolean(halt);
  },
  // A page runs for as long as it is open, whatever it may do on a phone.
  setMode: async (_mode: TrackingMode) => undefined,
  start: async () => {
    // A second start keeps the running watch and does not add another.
    halt ??= follow();
    tell(listeners.motion);
  },
  stop: async () => forget(),
  isEnabled: async () => Boolean(halt),
  wake: async () => {
    tell(listeners.motion);
    // A whole team may ask for this phone's place at once: a fresh fix serves them all.
    if (!last || Date.now() - Number(last.timestamp) > FRESH_MS) await currentFix();
  },
  currentFix,
  provider: async () => ({
    status: (await isLocationRefused()) ? 2 : 3,
    enabled: true,
    accuracyAuthorization: 0,
  }),
  isExemptFromBatterySaving: async () => true,
  openBatterySettings: async () =>
    showAlert('Tovisk', 'A browser has no such setting. On a phone its page opens here.'),
  onFix: (listener, onError) => {
    const ends = [subscribe(listeners.fix, listener), subscribe(listeners.error, onError)];
    return () => {
      for (const end of ends) end();
    };
  },
  onMotionChange: listener => subscribe(listeners.motion, listener),
  onHeartbeat: listener => subscribe(listeners.heartbeat, listener),
} satisfies BackgroundLocation;
