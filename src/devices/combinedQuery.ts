import type { RootState } from '../store/types';
import type { TrailReset } from './records';

type ById<Setting> = Record<string, Setting>;

const pick = <Setting>(settings: ById<Setting>, fits: (id: number, setting: Setting) => boolean) =>
  Object.fromEntries(
    Object.entries(settings ?? {}).filter(([id, setting]) => fits(Number(id), setting)),
  );

const isActive = ({ duration, expirationTime }: TrailReset, now: number) =>
  duration !== -1 && Date.parse(expirationTime) > now;

/**
 * The query that tells the backend which trails to send: how long they are, and whose are hidden.
 */
export const combinedQuery = (
  { devicesReducer, hunterInfoReducer, mapReducer }: RootState,
  now = Date.now(),
) => {
  const { disabledDogFilters, disabledVehiclesFilters, mapFilters } = mapReducer;
  const hidden = [...(disabledDogFilters ?? []), ...(disabledVehiclesFilters ?? [])];
  const isShown = (id: number) => !hidden.includes(id);
  const values = {
    version: 2,
    resetHunters: JSON.stringify(
      pick(hunterInfoReducer.trailResetDurations, (_, reset) => isActive(reset, now)),
    ),
    resetDevices: JSON.stringify(
      pick(devicesReducer.trailResetDurations, (id, reset) => isShown(id) && isActive(reset, now)),
    ),
    dogFilters: hidden.join(','),
    filters: JSON.stringify(mapFilters),
    hunterFrom: JSON.stringify(hunterInfoReducer.trailDurations),
    from: JSON.stringify(pick(devicesReducer.trailDurations, isShown)),
  };
  return Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
};
