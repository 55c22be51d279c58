import type { RealtimeMessage } from '../src/app/realtime/refreshes';
import type { PushMessage } from '../src/platform/push.types';
import { watchTrackers } from './alarms';
import type { Faults } from './faults';
import { createFaults } from './faults';
import { createLivePositions, type LivePositions } from './live/livePositions';
import type { PhoneFix } from './positions';
import { type Account, findScenario, type ScenarioName } from './scenarios';
import { createSessions, type Sessions } from './sessions';
import { tellWhoSees } from './sight';
import type { WorldChange } from './world';

export type { Account } from './scenarios';

export type StoredFile = { type: string; bytes: Uint8Array };

type PostedLog = { path: string; body: Record<string, unknown> };

/**
 * What all routes share, in memory: gone with the process. What only one file of `routes/` needs is
 * kept there, with `createState`.
 */
export type Model = {
  accounts: Account[];
  sessions: Sessions;
  /** Uploaded pictures and files by their path below the media address. */
  media: Map<string, StoredFile>;
  /** What the app has posted to the logs. */
  logs: PostedLog[];
  /** The last position of each user's phone. */
  phoneFixes: Map<number, PhoneFix>;
  /** Where dogs, vehicles and hunters are. */
  live: LivePositions;
  faults: Faults;
  /** Tells all open apps of a user, or of everybody, what to fetch anew. */
  tell: (message: RealtimeMessage, userId?: number) => void;
  /** Sends a push message to the phone with this token. */
  push: (message: PushMessage, token: string) => void;
  nextId: () => number;
};

export type ModelOptions = { scenario: ScenarioName };

const FIRST_FREE_ID = 100000;

export const createModel = ({ scenario }: ModelOptions): Model => {
  let lastId = FIRST_FREE_ID;
  const { cast, isLiving, ...people } = findScenario(scenario);
  const accounts = people.accounts();
  const phoneFixes = new Map<number, PhoneFix>();
  const onNews = (news: WorldChange[]) => watchTrackers(model, news);
  const onMove = (ids: Set<number>) => tellWhoSees(model, ids);
  const model: Model = {
    accounts,
    sessions: createSessions(),
    media: new Map(),
    logs: [],
    phoneFixes,
    live: createLivePositions({ cast, isLiving, accounts, phoneFixes, onNews, onMove }),
    faults: createFaults(),
    tell: () => undefined,
    push: () => undefined,
    nextId: () => ++lastId,
  };
  return model;
};
