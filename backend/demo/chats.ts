import type { ChatKind } from '../../src/chat/records';
import { stockholmTime } from '../stockholmTime';

export type Message = {
  id: number;
  user_id: number;
  message: string;
  /** Name of an attached file, which lies in the folder for this kind of chat. */
  file: string | null;
  video_thumb: string | null;
  /** In Stockholm's time. */
  created: string;
  seenIds: number[];
};

export type Thread = {
  /** The id of the team or group; a direct chat has an id of its own. */
  id: number;
  kind: ChatKind;
  name: string;
  /**
   * Ids of the users in the chat, a group's owner first. Empty for a team, which has its own list
   * of members.
   */
  people: number[];
  /** Oldest first. */
  messages: Message[];
  /** Users who have taken the chat off their lists, until somebody writes again. */
  hiddenBy: number[];
};

const [DEMO, KARIN, OLLE, , ANNA, ERIK] = [1001, 1002, 1003, 1004, 1005, 1006];

const MINUTE_MS = 60_000;
const DAY_MINUTES = 1440;

type Line = [minutesAgo: number, author: number, text: string];

type Talk = Pick<Thread, 'id' | 'kind' | 'people'> & {
  name?: string;
  lines: Line[];
  /** How many of the last messages only their authors have seen. */
  news?: number;
};

const talks: Talk[] = [
  {
    ...{ id: 871, kind: 'user', people: [DEMO, KARIN], news: 1 },
    lines: [
      [2 * DAY_MINUTES, DEMO, 'Are you in on Saturday?'],
      [2 * DAY_MINUTES - 4, KARIN, 'Of course. Tyra has been asking since Monday'],
      [2 * DAY_MINUTES - 5, DEMO, 'Good. 07:00 at the parking, I bring the coffee'],
      [55, KARIN, 'There is snow on the road to Koppången. Take the truck'],
      [52, DEMO, 'Thanks, will do'],
      [14, KARIN, 'Fresh tracks at the north bog, two moose'],
    ],
  },
  {
    ...{ id: 872, kind: 'user', people: [OLLE, DEMO] },
    lines: [
      [3 * DAY_MINUTES, OLLE, 'Can I borrow your spare collar?'],
      [3 * DAY_MINUTES - 20, DEMO, 'Sure, it lies in the cabin. The code is the same as always'],
    ],
  },
  {
    ...{ id: 601, kind: 'team', people: [], news: 2 },
    lines: [
      [DAY_MINUTES, OLLE, 'The tower by the lake is repaired'],
      [DAY_MINUTES - 30, DEMO, 'Well done! Who wants to sit there tomorrow?'],
      [31, KARIN, 'Me, if nobody minds'],
      [29, OLLE, 'Take a pillow, the new bench is hard'],
    ],
  },
  {
    ...{ id: 602, kind: 'team', people: [] },
    lines: [[4 * DAY_MINUTES, ERIK, 'Meeting about the elk quota on Thursday at 18:00']],
  },
  {
    ...{ id: 851, kind: 'group', name: 'Morning round', people: [KARIN, DEMO, OLLE] },
    lines: [
      [5 * DAY_MINUTES, KARIN, 'Who walks the dogs on Sunday?'],
      [5 * DAY_MINUTES - 90, OLLE, 'I can take all four'],
    ],
  },
  {
    ...{ id: 852, kind: 'group', name: 'Cabin dinner', people: [DEMO, KARIN, ANNA, ERIK] },
    lines: [[6 * DAY_MINUTES, ANNA, 'I bring the mushrooms']],
  },
];

const FIRST_MESSAGE = 50_000;

/** What the demo accounts have written to one another so far. */
export const demoThreads = (): Thread[] => {
  const now = Date.now();
  const everybody = [DEMO, KARIN, OLLE, ANNA, ERIK];
  return talks.map(({ lines, name = '', news = 0, ...thread }, talk) => ({
    ...thread,
    name,
    hiddenBy: [],
    messages: lines.map(([minutesAgo, user_id, message], at) => ({
      id: FIRST_MESSAGE + 100 * talk + at,
      ...{ user_id, message, file: null, video_thumb: null },
      created: stockholmTime(now - minutesAgo * MINUTE_MS),
      seenIds: at < lines.length - news ? everybody.filter(id => id !== user_id) : [],
    })),
  }));
};
