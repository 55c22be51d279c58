/**
 * Makes the sample hunts anew at each call of `demoHunts`, with dates counted from the moment of
 * that call, so they stay near the present. `inHours` gives times close to now, `onDay` takes only
 * the date from it and adds a fixed hour, and `people` lists who takes part.
 */
export type TeamHunt = {
  id: number;
  name: string;
  description: string;
  team_id: number;
  /** The leader, who hunts, too. */
  user_id: number;
  geofence_id: number;
  /** Both in UTC. */
  start: string;
  end: string;
  /** 0 planned, 1 under way, -1 over. */
  ongoing: number;
  canceled: number;
  /** 1 when others may look on. */
  public: number;
  people: { id: number; user_id: number; watcher: boolean }[];
};

const HOUR = 3_600_000;

/**
 * The ISO text is in UTC. Cut to 19 characters, 2026-10-03T13:20:00.000Z becomes 2026-10-03
 * 13:20:00.
 */
const inHours = (hours: number) =>
  new Date(Date.now() + hours * HOUR).toISOString().slice(0, 19).replace('T', ' ');

const onDay = (days: number, time: string) => `${inHours(24 * days).slice(0, 10)} ${time}`;

/**
 * The empty place skips 1004, so ANNA is 1005 and ERIK 1006.
 */
const [DEMO, KARIN, OLLE, , ANNA, ERIK] = [1001, 1002, 1003, 1004, 1005, 1006];

/**
 * Ids run on from `firstId`, hunters first: 931 with two hunters and one watcher gives 931, 932
 * and, for the watcher, 933.
 */
const people = (firstId: number, hunters: number[], watchers: number[] = []) =>
  [...hunters, ...watchers].map((user_id, place) => ({
    id: firstId + place,
    user_id,
    watcher: watchers.includes(user_id),
  }));

/** One that is under way, one that the demo user leads, and one at which he looks on. */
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
  },
];
