import type { Step } from '../../store/types';
import { endFollowing } from '../setters';
import { closeOnMap } from '../surfaces';

/**
 * Ends the following and closes the info panel, before the map goes to a place where nobody is.
 * Otherwise following would move the map back, and the panel would name somebody who is elsewhere.
 */
export const leaveEverybody = (): Step => dispatch => {
  dispatch(endFollowing());
  dispatch(closeOnMap('hunter'));
};
