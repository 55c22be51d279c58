import type { HealthStore } from './health.types';
import { platformName } from './platformName';

/** Both packages are large, and most who open the app never look at their steps. */
const healthKit = () => import('@kingstinct/react-native-healthkit/modules');

const readApple =
  (identifier: 'StepCount' | 'DistanceWalkingRunning', unit: 'count' | 'm') =>
  async (startDate: Date, endDate: Date) => {
    const { QuantityTypes } = await healthKit();
    const { sumQuantity } = await QuantityTypes.queryStatisticsForQuantity(
      `HKQuantityTypeIdentifier${identifier}`,
      ['cumulativeSum'],
      { unit, filter: { date: { startDate, endDate } } },
    );
    return { value: sumQuantity?.quantity };
  };

const apple: HealthStore = {
  isAvailable: async () => (await healthKit()).Core.isHealthDataAvailableAsync(),
  isAuthorized: async () => false,
  authorize: async () =>
    (await healthKit()).Core.requestAuthorization({
      toRead: [
        'HKQuantityTypeIdentifierStepCount',
        'HKQuantityTypeIdentifierDistanceWalkingRunning',
      ],
    }),
  steps: readApple('StepCount', 'count'),
  distance: readApple('DistanceWalkingRunning', 'm'),
};

/** Rejects where the phone has no Health Connect. */
const healthConnect = async () => {
  const store = await import('react-native-health-connect');
  await store.initialize();
  return store;
};

const permissions = (['Steps', 'Distance'] as const).map(recordType => ({
  accessType: 'read' as const,
  recordType,
}));

const holdsAll = (granted: { recordType?: string }[]) =>
  permissions.every(({ recordType }) => granted.some(given => given.recordType === recordType));

const between = (from: Date, to: Date) => ({
  operator: 'between' as const,
  startTime: from.toISOString(),
  endTime: to.toISOString(),
});

const android: HealthStore = {
  isAvailable: () =>
    healthConnect().then(
      () => true,
      () => false,
    ),
  isAuthorized: async () => holdsAll(await (await healthConnect()).getGrantedPermissions()),
  authorize: async () => holdsAll(await (await healthConnect()).requestPermission(permissions)),
  steps: async (from, to) => {
    const { aggregateRecord } = await healthConnect();
    const timeRangeFilter = between(from, to);
    const { COUNT_TOTAL } = await aggregateRecord({ recordType: 'Steps', timeRangeFilter });
    return { value: COUNT_TOTAL };
  },
  distance: async (from, to) => {
    const { aggregateRecord } = await healthConnect();
    const timeRangeFilter = between(from, to);
    const { DISTANCE } = await aggregateRecord({ recordType: 'Distance', timeRangeFilter });
    return { value: DISTANCE.inMeters };
  },
};

export const health: HealthStore = platformName() === 'ios' ? apple : android;
