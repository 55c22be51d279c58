import type { LocatedDevice } from '../../devices/records';
import type { MapType } from '../records';

/**
 * Where there is little room, markers with a higher number cover the others: a dog its hunter, a
 * barking dog both.
 */
export const MARKER_ORDER = {
  me: 10,
  vehicle: 20,
  hunter: 21,
  dog: 22,
  barking: 23,
  cluster: 25,
} as const;

export type HeadMarkerProps = {
  device: LocatedDevice;
  /** Where the head is drawn: at the device's position, or beside it when its group is spread. */
  latitude: number;
  longitude: number;
  /** Points, 25 to 100. */
  size: number;
  showLabel: boolean;
  mapType: MapType;
  /** The time for which the age of the fix is told. Without it the label has no age. */
  now?: number;
  onPress: (device: LocatedDevice) => void;
};
