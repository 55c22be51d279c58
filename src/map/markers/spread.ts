import { Dimensions } from 'react-native';
import type { Point } from '../../resources/utils/calculateCourse';
import type { MapRegion } from '../records';

/** Points; leaves each head its room, however many there are. */
const SPACING = 38;

/** The angle at which seeds stand in a sunflower. */
const GOLDEN_ANGLE = Math.PI * (3 - Math.sqrt(5));

/** Places for so many heads round a middle, as seen in the region. */
export const spread = (
  { latitude, longitude }: Point,
  count: number,
  { longitudeDelta }: Pick<MapRegion, 'longitudeDelta'>,
): Point[] => {
  const across = longitudeDelta / Dimensions.get('window').width;
  const up = across * Math.cos((latitude * Math.PI) / 180);
  return Array.from({ length: count }, (_, place) => {
    const distance = SPACING * Math.sqrt(place + 1);
    const angle = place * GOLDEN_ANGLE;
    return {
      latitude: latitude + up * distance * Math.cos(angle),
      longitude: longitude + across * distance * Math.sin(angle),
    };
  });
};
