import type { LocatedDevice } from '../../devices/records';
import type { MapType } from '../records';

/** What the markers of one kind have in common. */
export type HeadSettings = {
  /** Points, 25 to 100. */
  size: number;
  showLabel: boolean;
  mapType: MapType;
  /** The moment from which the ages of fixes count; none show without. */
  now?: number;
};

export type HeadMarkerProps = HeadSettings & {
  device: LocatedDevice;
  onPress: (device: LocatedDevice) => void;
};
