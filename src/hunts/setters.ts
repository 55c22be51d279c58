import { setter } from '../store/setter';
import { RESET_PENDING_DECLINED_USERS, SET_ACTIVE_HUNT, SET_HUNT_REFRESH_TS } from './records';

export const setActiveHunt = setter<number | undefined>(SET_ACTIVE_HUNT);
/** Asks an open hunt editor to load the hunt's people again. */
export const setHuntRefreshTS = setter<number | null>(SET_HUNT_REFRESH_TS);
export const resetPendingAndDeclined = () => ({ type: RESET_PENDING_DECLINED_USERS });
