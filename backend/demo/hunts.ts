export type TeamHunt = {
  id: number;
  name: string;
  description: string;
  team_id: number;
  /** The leader, who hunts, too. */
  user_id: number;
  geofence_id: number;
  /** Start and end are in UTC. */
  start: string;
  end: string;
  /** 0 planned, 1 under way, -1 over. */
  ongoing: number;
  canceled: number;
  /** 1 when others may look on. */
  public: number;
  people: { id: number; user_id: number; watcher: boolean }[];
  invites: HuntInvite[];
  /** Users who are no longer asked whether their map shall show the hunt's team. */
  choserIds: number[];
  /** Users who have left the hunt, but not the team. */
  leaverIds: number[];
};

/** A guest has no account, only the address or number to which the invitation went. */
export type HuntInvite = { id: number; user_id?: number; contact: string; isDeclined: boolean };

const HOUR_MS = 3_600_000;

const inHours = (hours: number) =>
  new Date(Date.now() + hours * HOUR_MS).toISOString().slice(0, 19).replace('T', ' ');

const onDay = (days: number, time: string) => `${inHours(24 * days).slice(0, 10)} ${time}`;

const [DEMO, KARIN, OLLE, , ANNA, ERIK] = [1001, 1002, 1003, 1004, 1005, 1006];

const people = (firstId: number, hunters: number[], watchers: number[] = []) =>
  [...hunters, ...watchers].map((user_id, place) => ({
    id: firstId + place,
    user_id,
    watcher: watchers.includes(user_id),
  }));

export const nobodyYet = () => ({ invites: [], choserIds: [], leaverIds: [] });

/**
 * One hunt that is under way, one that the demo user leads, one at which he looks on, one to which
 * he is invited, and two that are over.
 */
export const demoHunts = (): TeamHunt[] => [
  {
    id: 901,
    name: 'Koppången',
    description: 'Moose. We meet at the gravel pit.',
    team_id: 602,
    user_id: KARIN,
    geofence_id: 706,
    start: inHours(-1.8),
    end: inHours(5),
    ongoing: 1,
    canceled: 0,
    public: 0,
    people: people(911, [KARIN, DEMO, ANNA]),
    ...nobodyYet(),
    choserIds: [KARIN, DEMO, ANNA],
  },
  {
    id: 902,
    name: 'Long lake',
    description: 'Bring the young dogs.',
    team_id: 601,
    user_id: DEMO,
    geofence_id: 705,
    start: onDay(2, '06:00:00'),
    end: onDay(2, '14:00:00'),
    ongoing: 0,
    canceled: 0,
    public: 0,
    people: people(921, [DEMO, KARIN]),
    ...nobodyYet(),
    invites: [{ id: 925, user_id: OLLE, contact: 'olle@example.com', isDeclined: false }],
  },
  {
    id: 903,
    name: 'Bear mountain',
    description: '',
    team_id: 603,
    user_id: ERIK,
    geofence_id: 708,
    start: onDay(1, '05:30:00'),
    end: onDay(1, '15:00:00'),
    ongoing: 0,
    canceled: 0,
    public: 1,
    people: people(931, [ERIK, OLLE], [DEMO]),
    ...nobodyYet(),
  },
  {
    id: 904,
    name: 'Grouse moor',
    description: 'For pointing dogs.',
    team_id: 604,
    user_id: OLLE,
    geofence_id: 709,
    start: onDay(4, '07:00:00'),
    end: onDay(4, '12:00:00'),
    ongoing: 0,
    canceled: 0,
    public: 0,
    people: people(941, [OLLE, ERIK]),
    ...nobodyYet(),
    invites: [{ id: 945, user_id: DEMO, contact: 'demo@example.com', isDeclined: false }],
  },
  {
    id: 905,
    name: 'Long lake',
    description: '',
    team_id: 601,
    user_id: DEMO,
    geofence_id: 705,
    start: onDay(-6, '06:00:00'),
    end: onDay(-6, '13:30:00'),
    ongoing: -1,
    canceled: 0,
    public: 0,
    people: people(951, [DEMO, KARIN, OLLE]),
    ...nobodyYet(),
  },
  {
    id: 906,
    name: 'Koppången',
    description: 'Too much wind.',
    team_id: 602,
    user_id: KARIN,
    geofence_id: 706,
    start: onDay(-13, '06:00:00'),
    end: onDay(-13, '14:00:00'),
    ongoing: -1,
    canceled: 1,
    public: 0,
    people: people(961, [KARIN, DEMO]),
    ...nobodyYet(),
  },
];
