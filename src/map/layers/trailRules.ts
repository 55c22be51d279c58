import type { BarkingTrail, DeviceTrail } from '../../devices/records';
import { colors } from '../../resources/colors';

export const BARKING_COLOR = colors.red;

/** Widths of the trails in points, where the settings name none. */
export const TRAIL_WIDTH = { user: 6, hunter: 6, vehicle: 3, device: 4 } as const;

/** A colour for each point of a dog's trail: red where it barked. */
export const pointColors = (
  { positions }: DeviceTrail,
  barking: BarkingTrail | undefined,
  color: string,
) => {
  const ids = new Set(barking?.position_ids);
  return positions.map(({ id }) => (id !== undefined && ids.has(id) ? BARKING_COLOR : color));
};

/** The stretches where dogs barked, but for dogs whose trail is switched off. */
export const shownBarking = (barkingTrails: BarkingTrail[], lengths: Record<string, number>) => {
  if (Object.keys(lengths).length === 0) return [];
  return barkingTrails.filter(({ device_id }) => Number(lengths[device_id]) !== 0);
};
