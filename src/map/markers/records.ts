import type { LocatedDevice } from '../../devices/records';
import type { MapType } from '../records';

/** Who stands over whom where the room is short: a dog over its hunter, one that barks over all. */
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
  /** Where it is drawn; in a spread group beside its position. */
  latitude: number;
  longitude: number;
  /** Points, 25 to 100. */
  size: number;
  showLabel: boolean;
  mapType: MapType;
  /** The moment from which the age of the fix counts; it doesn't show without. */
  now?: number;
  onPress: (device: LocatedDevice) => void;
};
