export type Team = {
  id: number;
  name: string;
  photo: string | null;
  /** The leader, who is a member, too. */
  user_id: number;
  memberIds: number[];
  /** Users from outside the team who are at one of its hunts. */
  guestIds: number[];
};

export type TeamInvite = {
  id: number;
  team_id: number;
  /** Missing for somebody without an account. */
  user_id?: number;
  /** The e-mail address or phone number to which the invitation went. */
  contact: string;
  /** In Stockholm's time. */
  created: string;
};

const [DEMO, KARIN, OLLE, , ANNA, ERIK] = [1001, 1002, 1003, 1004, 1005, 1006];

const team = (
  id: number,
  name: string,
  memberIds: [leader: number, ...others: number[]],
  guestIds: number[] = [],
): Team => ({ id, name, photo: null, user_id: memberIds[0], memberIds, guestIds });

/** The demo user leads one team that has a ground and one that has none, and belongs to others. */
export const demoTeams = [
  team(601, 'Orsa hunting team', [DEMO, KARIN, OLLE]),
  team(602, 'Koppången moose team', [KARIN, DEMO, ANNA, ERIK]),
  team(603, 'Bear week', [ERIK, OLLE], [DEMO]),
  team(604, 'Grouse friends', [OLLE, ERIK]),
  team(605, 'Young dogs', [DEMO]),
];

export const demoInvites: Omit<TeamInvite, 'created'>[] = [
  { id: 651, team_id: 604, user_id: DEMO, contact: 'demo@example.com' },
  { id: 652, team_id: 601, user_id: ANNA, contact: 'anna@example.com' },
  { id: 653, team_id: 601, contact: 'lars@example.com' },
];
