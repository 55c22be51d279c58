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
  /** Only of an invited user of the app; someone invited by e-mail or phone has none. */
  user_id: optional(number),
  name: orElse(text, ''),
  photo: optional(text),
  icon: optional(text),
  email: optional(text),
  phone: optional(text),
});
/** A member, or someone invited who hasn't answered yet. */
export type TeamMemberRecord = Described<typeof person>;

/** Who has no name, as a guest may, goes by his address. */
export const teamMemberRecord: Kind<TeamMemberRecord> = (given, leftOut) => {
  const read = person(given, leftOut);
  return read?.name === '' ? { ...read, name: read.email || read.phone || '' } : read;
};

/** Somebody picked for an invitation, who is reached by his e-mail address or phone number. */
export type InviteeRecord = {
  /** An account's id, an entry's of the address book, or the address that was typed. */
  user_id: number | string;
  name: string;
  email?: string | null;
  phone?: string | null;
  photo?: string | null;
  icon?: string | null;
  isContact?: boolean;
  /** Only an entry of the address book has this and what follows. */
  record_id?: string;
  isUser?: boolean;
  /** Both tell the account that the entry belongs to. */
  id?: number;
  user?: { id?: number };
  /** False when neither its number nor its address is any good. */
  validContact?: boolean;
};

export const teamInviteRecord = record({
  id: number,
  team_id: number,
  team_name: orElse(text, ''),
  photo: optional(text),
  /** Wall-clock time of the backend's zone. */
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
