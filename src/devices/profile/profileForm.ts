import { hasNoSpecial, isFilled, type Rules } from '../../components/form/rules';
import { dayjs } from '../../resources/dates';
import { splitIcon } from '../components/IconColorPicker';
import { isVehicle } from '../models';
import type { DeviceRecord } from '../records';
import { readSensors } from '../sensors';

/** A vehicle's sensors, each with a name of its own. */
const sensorSlots = ['bleTemp1', 'bleTemp2', 'bleTemp3', 'bleTemp4'] as const;
export type SensorSlot = (typeof sensorSlots)[number];

const noNames = { bleTemp1: '', bleTemp2: '', bleTemp3: '', bleTemp4: '' };

/**
 * Reads an avatar's name. In older records "undefined" stands for the motif or for the whole name.
 */
const readIcon = (icon?: string | null) => {
  if (!icon || icon === 'undefined') return '';
  const { motif, suffix } = splitIcon(icon);
  return (motif === 'undefined' ? 'beagle' : motif) + suffix;
};

const sensorNames = (device: DeviceRecord): Partial<typeof noNames> =>
  isVehicle(device)
    ? Object.fromEntries(readSensors(device.data).map(({ type, name }) => [type, name ?? '']))
    : {};

/** The profile of a dog or vehicle, with the member names that the backend expects. */
export const openProfile = (device: DeviceRecord) => {
  const { name, model, data = {} } = device;
  return {
    name,
    icon: readIcon(data.icon) as string | null,
    /** A day as YYYY-MM-DD. A day that was just chosen has a time behind it. */
    birth: data.birth?.slice(0, 10) || null,
    detail: data.detail ?? '',
    gender: data.gender ?? '',
    weight: data.weight ?? 0,
    height: data.height ?? 0,
    length: data.length ?? 0,
    chest: data.chest ?? 0,
    neck: data.neck ?? 0,
    registration_number: data.registration_number ?? '',
    ...noNames,
    ...sensorNames(device),
    model,
  };
};

export type DeviceProfile = ReturnType<typeof openProfile> & {
  /** The colour of an avatar that was just chosen. */
  color?: string;
};

/**
 * Writes the phone's local time as if it were UTC, so that the day is the same in every time zone.
 */
export const writeDay = (date: Date) => dayjs(date).utc(true).toISOString();

const name: Rules<DeviceProfile>['name'] = [
  [hasNoSpecial, 'account.error.noSpecialCharset'],
  [isFilled, 'deviceSettings.warning.nameRequired'],
];

/**
 * Only the name can be wrong. The other texts are listed for the return key, which leads from one
 * to the next.
 */
export const profileRules = (device: DeviceRecord): Rules<DeviceProfile> =>
  isVehicle(device)
    ? {
        name,
        registration_number: [],
        ...Object.fromEntries(Object.keys(sensorNames(device)).map(slot => [slot, []])),
      }
    : { name, detail: [] };
