import { setMapActiveTracking } from '../../map/setters';
import type { Step } from '../../store/types';
import { setHunterInfoVisible } from '../../tracking/setters';

/** The map does not follow whom nobody looks at any more. */
export const leavePanel = (): Step => dispatch => {
  dispatch(setMapActiveTracking(null));
  dispatch(setHunterInfoVisible(false));
};
