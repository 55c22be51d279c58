import { type Described, flag, number, optional, orElse, record, text } from '../api/record';

export const GET_HUNTS = 'GET_HUNTS';
export const GET_HUNT_INVITES = 'GET_HUNT_INVITES';
export const HUNT_RESOLVE_INVITE = 'HUNT_RESOLVE_INVITE';
export const UPDATE_HUNTS = 'UPDATE_HUNTS';
export const HUNT_GET_HUNTERS = 'HUNT_GET_HUNTERS';
export const DELETE_HUNT_USER = 'DELETE_HUNT_USER';
export const GET_HUNT_PENDING_USERS = 'GET_HUNT_PENDING_USERS';
export const GET_HUNT_DECLINED_USERS = 'GET_HUNT_DECLINED_USERS';
export const RESET_PENDING_DECLINED_USERS = 'RESET_PENDING_DECLINED_USERS';
export const SET_ACTIVE_HUNT = 'SET_ACTIVE_HUNT';
export const SET_HUNT_REFRESH_TS = 'SET_HUNT_REFRESH_TS';
export const ONGOING_NOT_SELECTED = 'ONGOING_NOT_SELECTED';
export const SET_SELECTED_HUNT_TEAM = 'SET_SELECTED_HUNT_TEAM';

export const huntRecord = record({
  id: number,
  name: orElse(text, ''),
  description: optional(text),
  team_id: orElse(number, 0),
  /** The leader, who planned it. */
  user_id: orElse(number, 0),
  geofence_id: optional(number),
  /** Both "YYYY-MM-DD HH:mm:ss" in UTC. */
  start: text,
  end: text,
  /** 0 planned, 1 ongoing, below 0 finished. */
  ongoing: number,
  /** 1 when the leader has cancelled it. */
  canceled: orElse(number, 0),
  /** 1 when spectators may join by link. */
  public: orElse(number, 0),
});
export type HuntRecord = Described<typeof huntRecord>;

const person = {
  name: orElse(text, ''),
  email: optional(text),
  phone: optional(text),
  photo: optional(text),
  icon: optional(text),
};

export const huntMemberRecord = record({
  id: number,
  user_id: orElse(number, 0),
  ...person,
  /** True for a spectator, who doesn't hunt. */
  watcher: optional(flag),
  sharingPosition: optional(flag),
});
export type HuntMemberRecord = Described<typeof huntMemberRecord>;

/** Someone invited to the hunt: a user of the app, or a guest, who has no `user_id`. */
export const huntInviteeRecord = record({ id: number, user_id: optional(number), ...person });
export type HuntInviteeRecord = Described<typeof huntInviteeRecord>;

/**
 * Tells invitees apart: guests have no `user_id`, and an invitation may have the same `id` as a
 * member.
 */
export const keyOf = ({ user_id, id }: HuntInviteeRecord) => `${user_id}-${id}`;

/** An invitation that the user has received. */
export const huntInviteRecord = record({
  id: number,
  name: orElse(text, ''),
  start: text,
  team_id: orElse(number, 0),
});
export type HuntInviteRecord = Described<typeof huntInviteRecord>;

/** An ongoing hunt of the user whose team he hasn't chosen on the map yet. */
export const ongoingHuntTeamRecord = record({ hunt_id: number, team_id: number });
export type OngoingHuntTeamRecord = Described<typeof ongoingHuntTeamRecord>;

export type HuntState = {
  hunts: HuntRecord[];
  invites: HuntInviteRecord[];
  /** The hunt whose people `team`, `pendingUsers` and `declinedUsers` hold. */
  activeHunt: number | undefined;
  /** The hunt's members, not those of a hunting team. */
  team: HuntMemberRecord[];
  pendingUsers: HuntInviteeRecord[];
  declinedUsers: HuntInviteeRecord[];
  unselectedHuntTeams: OngoingHuntTeamRecord[];
  /** Hunts whose prompt the user has answered since the app started. */
  askedHunts: number[];
  /** When (ms) an open hunt editor was last asked to load its people again. */
  refreshTS: number | null;
};
