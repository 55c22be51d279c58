import { setMapActiveTracking } from '../../map/setters';
import type { Step } from '../../store/types';
import { setHunterInfoVisible } from '../../tracking/setters';

/** Closes the info panel. The map stops following whoever was shown in it. */
export const leavePanel = (): Step => dispatch => {
  dispatch(setMapActiveTracking(null));
  dispatch(setHunterInfoVisible(false));
};
