import { createAction } from '@reduxjs/toolkit';
import * as type from './records';

export const setHunts = createAction<type.HuntRecord[]>(type.GET_HUNTS);
/** Takes the hunt that the user has left or cancelled. */
export const huntQuit = createAction<number>(type.UPDATE_HUNTS);
export const setHuntInvites = createAction<type.HuntInviteRecord[]>(type.GET_HUNT_INVITES);
/** Takes the invitations that are left. */
export const huntInviteResolved = createAction<type.HuntInviteRecord[]>(type.HUNT_RESOLVE_INVITE);
export const setUnselectedHuntTeams = createAction<type.OngoingHuntTeamRecord[]>(
  type.ONGOING_NOT_SELECTED,
);
/** Takes the hunt whose team the user has chosen. */
export const huntTeamSelected = createAction<number>(type.SET_SELECTED_HUNT_TEAM);

export const setActiveHunt = createAction<number | undefined>(type.SET_ACTIVE_HUNT);
export const setHuntMembers = createAction<type.HuntMemberRecord[]>(type.HUNT_GET_HUNTERS);
/** Takes the members that are left. */
export const huntMemberDeleted = createAction<type.HuntMemberRecord[]>(type.DELETE_HUNT_USER);
export const setHuntPendingUsers = createAction<type.HuntInviteeRecord[]>(
  type.GET_HUNT_PENDING_USERS,
);
export const setHuntDeclinedUsers = createAction<type.HuntInviteeRecord[]>(
  type.GET_HUNT_DECLINED_USERS,
);
export const resetPendingAndDeclined = createAction(type.RESET_PENDING_DECLINED_USERS);
/** Asks an open hunt editor to load the hunt's people again. */
export const setHuntRefreshTS = createAction<number | null>(type.SET_HUNT_REFRESH_TS);
