/*
 * Derives the lists for screens and map from the raw devices, their trails and the two lists of
 * hidden ids. `pick` filters the raw array, `inNameOrder` sorts a picked list, and the grouping
 * selectors combine unsorted picks under fixed names, which `devicesSections$` turns into
 * sections. The map's selectors start from the raw arrays again and apply the hidden ids
 * themselves.
 */
import { createSelector } from '@reduxjs/toolkit';
import { userData$ as user$ } from '../account/selectors';
import { disabledDogFilters$, disabledVehiclesFilters$ } from '../map/selectors';
import { createListSelector } from '../store/createListSelector';
import type { RootState } from '../store/types';
import { isVehicle } from './models';
import type { DeviceRecord, LocatedDevice } from './records';

export { disabledDogFilters$, disabledVehiclesFilters$, user$ };

export const rawDevices$ = (state: RootState) => state.devicesReducer.devices;
export const rawDogsTrails$ = (state: RootState) => state.devicesReducer.trails;
export const rawDogsTrailsDurations$ = (state: RootState) => state.devicesReducer.trailDurations;
export const dogsTrailColors$ = (state: RootState) => state.devicesReducer.trailColors;

/**
 * Lists made this way are expected to remain the same array when a refetch changes only devices
 * outside them, so components that read them need not render again.
 */
const pick = (fits: (device: DeviceRecord) => boolean) =>
  createListSelector([rawDevices$], devices => devices.filter(fits));

/** Capitals before small letters, whatever the language. */
const byName = (one: DeviceRecord, other: DeviceRecord) => {
  // `<` compares character codes: 'B' is 66 and 'a' is 97, so Bert comes before anna.
  if (one.name === other.name) return 0;
  return one.name < other.name ? -1 : 1;
};

/**
 * Copies before sorting, because `sort` works in place and would reorder the result that the other
 * selector has cached.
 */
const inNameOrder = (list$: (state: RootState) => DeviceRecord[]) =>
  createListSelector([list$], devices => [...devices].sort(byName));

const isMine = ({ myDevice }: DeviceRecord) => myDevice === true;

const myDogs$ = pick(device => isMine(device) && !isVehicle(device));
const myVehicles$ = pick(device => isMine(device) && isVehicle(device));
/**
 * Both flags have to be false and not merely missing. The model is not looked at, so vehicles of
 * others are in here as well.
 */
const sharedWithMe$ = pick(({ myDevice, hunter }) => myDevice === false && hunter === false);

type Groups = {
  myDevices?: DeviceRecord[];
  sharedDevices?: DeviceRecord[];
  myVehicles?: DeviceRecord[];
};

/**
 * Entries keep the order in which the caller wrote the names, and that becomes the order of the
 * sections. With one own dog and nothing else, only `myDevices` remains.
 */
const withoutEmpty = (groups: Groups): Groups =>
  Object.fromEntries(Object.entries(groups).filter(([, devices]) => devices.length > 0));

export const groupedDevices$ = createSelector(
  [myDogs$, sharedWithMe$, myVehicles$],
  (myDevices, sharedDevices, myVehicles) => withoutEmpty({ myDevices, sharedDevices, myVehicles }),
);

/**
 * Shared vehicles come along with the dogs here; `groupedVehicleDevices$` has only the user's own.
 */
export const groupedDogDevices$ = createSelector(
  [myDogs$, sharedWithMe$],
  (myDevices, sharedDevices) => withoutEmpty({ myDevices, sharedDevices }),
);

export const groupedVehicleDevices$ = createSelector([myVehicles$], myVehicles =>
  withoutEmpty({ myVehicles }),
);

/**
 * `Object.entries` types its keys as plain strings, hence the cast back to the group names.
 */
export const devicesSections$ = createSelector([groupedDevices$], groups =>
  Object.entries(groups).map(([title, data]) => ({ title: title as keyof Groups, data })),
);

export const userDevices$ = inNameOrder(myDogs$);
export const userVehicles$ = inNameOrder(myVehicles$);
export const userVehiclesIds$ = createListSelector([userVehicles$], vehicles =>
  vehicles.map(({ id }) => id),
);
export const hunterDevices$ = inNameOrder(pick(({ hunter }) => hunter === true));

/**
 * Filters the sorted list, so the name order carries over.
 */
export const onlineDevices$ = createListSelector([userDevices$], devices =>
  devices.filter(({ status }) => status === 'online'),
);

/**
 * Takes just these four fields from the user, which keeps the rest of the account, such as the
 * email, out of the list.
 */
export const userAndHunters$ = createSelector(
  [hunterDevices$, user$],
  (hunters, { id, icon, photo, name }) => [{ id, icon, photo, name }, ...hunters],
);

/** Own devices whose position nobody else sees. */
export const notSharedDevices$ = pick(
  device => isMine(device) && !device.sharingPosition && !isVehicle(device),
);

/** Own devices whose position others see. */
export const sharedDevices$ = pick(
  device => isMine(device) && device.sharingPosition === true && !device.sharingAdmin,
);

/**
 * Refuses a null position and coordinates given as text, but lets 0 pass. As a type guard it
 * allows later filters to read `position` without another check.
 */
const isLocated = (device: DeviceRecord): device is LocatedDevice =>
  typeof device.position?.latitude === 'number' && typeof device.position.longitude === 'number';

/**
 * Has no check for 0, unlike the list of trackers: a person on the equator is shown.
 */
export const filteredHunterDevices$ = createListSelector([rawDevices$], devices =>
  devices.filter(({ hunter }) => hunter).filter(isLocated),
);

/**
 * The dogs and vehicles that the map shows. 0, 0 is the position of a tracker that had no fix yet.
 */
export const filteredDogDevices$ = createListSelector(
  [rawDevices$, disabledDogFilters$, disabledVehiclesFilters$],
  (devices, hiddenDogs, hiddenVehicles) =>
    devices
      .filter(({ hunter }) => !hunter)
      // Both lists, because a vehicle of somebody else is listed, and hidden, among the dogs.
      .filter(({ id }) => !hiddenDogs.includes(id) && !hiddenVehicles.includes(id))
      .filter(isLocated)
      .filter(({ position }) => position.latitude !== 0 && position.longitude !== 0),
);

/**
 * Goes by ids alone and does not ask whether the device is still in the list or has a position.
 */
export const filteredDevicesTrails$ = createListSelector(
  [rawDogsTrails$, rawDogsTrailsDurations$, disabledDogFilters$, disabledVehiclesFilters$],
  (trails, durations, hiddenDogs, hiddenVehicles) =>
    trails.filter(({ device_id }) => {
      // A trail may carry its id as text, and `includes` compares strictly: '1' would not be found
      // in [1].
      const id = Number(device_id);
      const isHidden = hiddenDogs.includes(id) || hiddenVehicles.includes(id);
      // Without a stored duration `Number(undefined)` is NaN, which differs from 0, so the trail
      // is drawn. Only a duration of 0 hides it.
      return !isHidden && Number(durations[device_id]) !== 0;
    }),
);
