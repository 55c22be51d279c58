/*
 * Draws the rings around the user's own position, at the store's zoom and in a contrast colour
 * that depends on the base map.
 */
import { colors } from '../../resources/colors';
import { useAppSelector } from '../../store/hooks';
import { baseOf } from '../nationalMaps/overlay';
import { rawCurrentPosition$ } from '../selectors';
import { middle } from './middle';
import { Rings } from './Rings';

/**
 * A component of its own, so that it reads the store only while these rings are mounted.
 */
const RingsAroundMe = () => {
  const { latitude, longitude } = useAppSelector(rawCurrentPosition$) ?? {};
  const zoom = useAppSelector(state => state.mapReducer.zoom);
  const ground = useAppSelector(state => baseOf(state.mapReducer.mapType));
  if (!latitude || !longitude) return null;
  // White stands out on aerial pictures, black on drawn maps.
  const isPicture = ground === 'satellite' || ground === 'hybrid';
  return (
    <Rings
      centre={{ latitude, longitude }}
      zoom={zoom}
      contrast={isPicture ? colors.white : colors.black}
      width={2}
    />
  );
};

/** Rings of distance around the user. Hidden while there are rings around the map's middle. */
export const MetersCircles = () => (middle.useValue() ? null : <RingsAroundMe />);
