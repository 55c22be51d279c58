import { type Described, type Kind, number, optional, orElse, record, text } from '../api/record';

export const GET_TEAMS = 'GET_TEAMS';
export const GET_SHARED_TEAMS = 'GET_SHARED_TEAMS';
export const TEAM_DELETE = 'TEAM_DELETE';
export const GET_TEAM_INVITES = 'GET_TEAM_INVITES';
export const SET_PENDING_MEMBERS = 'SET_PENDING_MEMBERS';
export const SET_TEAM_MEMBERS_UPDATER = 'SET_TEAM_MEMBERS_UPDATER';
export const SET_ACTIVE_TEAM = 'SET_ACTIVE_TEAM';
export const SET_CURRENT_TEAM = 'SET_CURRENT_TEAM';
export const SET_SELECTED_TEAM_MEMBER = 'SET_SELECTED_TEAM_MEMBER';
export const TEAM_PANEL_VISIBLE = 'TEAM_PANEL_VISIBLE';

export const teamRecord = record({
  id: number,
  name: orElse(text, ''),
  /** File name; none when the team has no picture. */
  photo: optional(text),
  /** The leader's user id. */
  user_id: orElse(number, 0),
});
export type TeamRecord = Described<typeof teamRecord>;

const person = record({
  /** A member's user id; for someone invited the id of the invitation. */
  id: number,
  /** The account of an invited user of the app. Somebody invited by e-mail or phone has none. */
  user_id: optional(number),
  name: orElse(text, ''),
  photo: optional(text),
  icon: optional(text),
  email: optional(text),
  phone: optional(text),
});
/** A member, or someone invited who hasn't answered yet. */
export type TeamMemberRecord = Described<typeof person>;

/** Reads a member. Somebody without a name, as a guest may be, goes by his address. */
export const teamMemberRecord: Kind<TeamMemberRecord> = (given, leftOut) => {
  const read = person(given, leftOut);
  return read?.name === '' ? { ...read, name: read.email || read.phone || '' } : read;
};

/** Somebody picked for an invitation, who is reached by his e-mail address or phone number. */
export type InviteCandidateRecord = {
  /**
   * The id of an account or of an entry in the address book, or else the address that was typed.
   */
  user_id: number | string;
  name: string;
  email?: string | null;
  phone?: string | null;
  photo?: string | null;
  icon?: string | null;
  isContact?: boolean;
  /** Only people from the address book have `record_id` and the members below. */
  record_id?: string;
  isUser?: boolean;
  /** Both `id` and `user.id` can name the account of the entry. */
  id?: number;
  user?: { id?: number };
  /** False when no invitation can reach the person. */
  validContact?: boolean;
};

export const teamInviteRecord = record({
  id: number,
  team_id: number,
  team_name: orElse(text, ''),
  photo: optional(text),
  /** Local time in the backend's time zone. */
  created: text,
});
export type TeamInviteRecord = Described<typeof teamInviteRecord>;

export type TeamState = {
  teams: TeamRecord[];
  /** Teams that the user visits as a guest. */
  sharedTeams: TeamRecord[];
  /** The team whose ground, tags and hunt the map shows. */
  activeTeam: number | null;
  /** The team whose screen is open. */
  currentTeam: TeamRecord | null;
  selectedTeamMember: number | null;
  invites: TeamInviteRecord[];
  pendingMembers: TeamMemberRecord[];
  /** A new number makes the team screens load their members again. */
  teamMembersUpdater: number;
  teamPanelVisible: boolean;
};
