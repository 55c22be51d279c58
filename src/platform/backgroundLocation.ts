/*
 * Drives the phone's native geolocation service, which keeps its own settings, records fixes and
 * uploads them. Either resume or setUp makes the service ready: resume with what it stored last
 * time, setUp with new settings. After that start and stop switch the tracking, and setMode
 * changes only what depends on running in the background. Listeners are handed on to the service,
 * each with a function that removes it.
 */
import Service, { type Subscription } from 'react-native-background-geolocation';
import type {
  BackgroundLocation,
  TrackingMode,
  TrackingSettings,
} from './backgroundLocation.types';

/**
 * Used by setUp and setMode, so that both derive the same from a mode. With inBackground false it
 * gives 'WhenInUse', stopOnTerminate true and startOnBoot false.
 */
const modeConfig = ({ inBackground, notification }: TrackingMode) => ({
  geolocation: {
    locationAuthorizationRequest: inBackground ? ('Always' as const) : ('WhenInUse' as const),
  },
  app: {
    // The service then records and uploads by itself: none of this app's own code runs.
    stopOnTerminate: !inBackground,
    startOnBoot: inBackground,
    notification: { ...notification, smallIcon: 'drawable/notification_icon', color: '#EB8F4C' },
  },
});

/** The service puts in the phone's own words for "all the time", which it looks for in single braces. */
const template = (texts: TrackingSettings['rationale']) =>
  Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, text.replace(/{{(\w+)}}/g, '{$1}')]),
  );

const unsubscriber = (subscription: Subscription) => () => subscription.remove();

export const backgroundLocation = {
  resume: async () => {
    // Without reset: false the service would drop its stored settings for its defaults, as nothing
    // else is passed here.
    await Service.ready({ reset: false });
  },
  setUp: async ({ upload, rationale, ...mode }) => {
    // Has to be read before ready is called below, which replaces the stored params with those of
    // the new user.
    const { http } = await Service.getState();
    const previousUser = http?.params?.userId;
    // Fixes that still wait from another user would be uploaded under the session of this one.
    if (previousUser && previousUser !== upload.params.userId) await Service.destroyLocations();
    const { geolocation, app } = modeConfig(mode);
    const { enabled } = await Service.ready({
      logger: { logLevel: Service.LogLevel.Error },
      geolocation: {
        ...geolocation,
        desiredAccuracy: Service.DesiredAccuracy.High,
        distanceFilter: 5,
        stationaryRadius: 5,
        stopTimeout: 15,
        elasticityMultiplier: 3,
        allowIdenticalLocations: false,
        // The map explains a missing permission itself.
        disableLocationAuthorizationAlert: true,
      },
      http: {
        ...upload,
        autoSync: true,
        autoSyncThreshold: 1,
        batchSync: true,
        maxBatchSize: 1,
        timeout: 10000,
      },
      app: {
        ...app,
        heartbeatInterval: 180,
        preventSuspend: true,
        backgroundPermissionRationale: template(rationale),
      },
    });
    return enabled;
  },
  setMode: async mode => {
    await Service.setConfig(modeConfig(mode));
  },
  start: async () => {
    await Service.start();
    // A service that has just started may take the phone for standing still and wait for it to
    // move; this makes it take fixes right away.
    await Service.changePace(true);
  },
  stop: async () => {
    // Stopped first, so that no new fix is recorded once the waiting ones are deleted.
    await Service.stop();
    await Service.destroyLocations();
  },
  isEnabled: async () => (await Service.getState()).enabled,
  wake: async () => {
    await Service.changePace(true);
  },
  // With persist the fix goes into the service's own store, from which autoSync uploads it.
  currentFix: () => Service.getCurrentPosition({ samples: 1, persist: true }),
  provider: () => Service.getProviderState(),
  isExemptFromBatterySaving: async () => Service.deviceSettings.isIgnoringBatteryOptimizations(),
  openBatterySettings: async () => {
    // This only fetches the request for the page; show is what opens it.
    const page = await Service.deviceSettings.showIgnoreBatteryOptimizations();
    if (page) await Service.deviceSettings.show(page);
  },
  onFix: (listener, onError) => unsubscriber(Service.onLocation(listener, onError)),
  onMotionChange: listener => unsubscriber(Service.onMotionChange(listener)),
  onHeartbeat: listener => unsubscriber(Service.onHeartbeat(listener)),
} satisfies BackgroundLocation;
