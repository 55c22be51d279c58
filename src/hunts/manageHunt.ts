import { activity } from '../api/activities';
import { logAction } from '../api/log';
import { navigate } from '../resources/navigation';
import type { Step } from '../store/types';
import type { HuntRecord } from './records';

/** Opens the form with which its leader changes the hunt. */
export const manageHunt =
  (hunt: HuntRecord): Step =>
  dispatch => {
    navigate('HuntCreate', { huntId: hunt.id });
    dispatch(logAction({ activityId: activity.huntManaged, payload: JSON.stringify({ hunt }) }));
  };
