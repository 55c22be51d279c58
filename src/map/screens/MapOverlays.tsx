import { FallBack } from '../../tracking/FallBack';
import { StepsCounter } from '../../tracking/StepsCounter';
import { MarkerRedraws } from '../markers/MarkerRedraws';

/**
 * What lies over the map, from the lowest to the highest, each in an `Only` with the condition that
 * shows it. The last ones draw nothing.
 */
export const MapOverlays = () => (
  <>
    <MarkerRedraws />
    <FallBack />
    <StepsCounter />
  </>
);
