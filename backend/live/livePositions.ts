import type { PhoneFix } from '../positions';
import type { Account } from '../scenarios';
import { type ActorState, type CastMember, createWorld, type WorldChange } from '../world';
import { fixIdAt } from '../world/recorder';
import { createPhones, phoneIdOf } from './phones';
import { createRadio } from './radio';
import { createStillWorld } from './still';
import { createTrackers, type Tracker } from './trackers';

const SEED = 7;
/** How long changes are gathered before the apps are told. */
const GATHER_MS = 2500;
/** How long after the last bark the end of the barking is still reported. */
const STOP_IS_NEWS_MS = 12_500;
/** How long a new tracker looks for satellites before it knows where it is. */
const FIRST_FIX_MS = 10_000;
const UNMEASURED = { speedKnots: 0, accuracy: 5, battery: 100, bpm: 0 };
const ANSWER = { lastsMs: 5_000, bpm: 30 };

type Options = {
  cast: CastMember[];
  isLiving: boolean;
  accounts: Account[];
  phoneFixes: Map<number, PhoneFix>;
  /** Called with all that has changed since the last call. */
  onNews: (news: WorldChange[]) => void;
  /** Called with those who have moved or barked, by their ids in the app's device list. */
  onMove: (ids: Set<number>) => void;
};

/** Where dogs, vehicles and hunters are now, and where they have been. */
export const createLivePositions = ({
  cast,
  isLiving,
  accounts,
  phoneFixes,
  onNews,
  onMove,
}: Options) => {
  const world = isLiving ? createWorld({ seed: SEED, cast }) : createStillWorld(cast);
  const phones = createPhones(world, phoneFixes);
  const trackers = createTrackers().filter(({ id }) => cast.some(member => member.id === id));
  const silentSince = new Map<number, number>();
  const answeringUntil = new Map<number, number>();
  const asleep = new Set<number>();

  /** When trackers that were registered while the backend runs get their first fix. */
  const firstFixes = new Map<number, number>();
  const firstFix = (id: number) => firstFixes.get(id) ?? 0;

  /** The last reports on collars that only their owner's watch hears. */
  const reported = new Map<number, ActorState>();

  const actor = (id: number) => {
    if (Date.now() < firstFix(id)) return;
    const state = world.actor(id) ?? reported.get(id);
    return state && asleep.has(id) ? { ...state, online: false } : state;
  };
  const radio = createRadio(id => Boolean(actor(id)?.online));

  const step = () => {
    const now = Date.now();
    radio.deliver();
    const news = world.advanceTo(now);
    for (const change of news)
      if (change.type === 'barking' && change.bpm === null) silentSince.set(change.id, now);
    onNews(news);
    onMove(new Set([...news.map(({ id }) => id), ...phones.update().map(phoneIdOf)]));
  };

  const barkOf = (id: number) => {
    const isAnswering = Date.now() < (answeringUntil.get(id) ?? 0);
    const barking = actor(id)?.barking ?? (isAnswering ? ANSWER : null);
    if (barking) return { device_id: id, bpm: barking.bpm, stop: 0 };
    const isNews = Date.now() - (silentSince.get(id) ?? 0) < STOP_IS_NEWS_MS;
    return isNews ? { device_id: id, bpm: 0, stop: 1 } : undefined;
  };

  return {
    trackers,
    add: (tracker: Tracker) => {
      trackers.push(tracker);
      if (world.actor(tracker.id)) firstFixes.set(tracker.id, Date.now() + FIRST_FIX_MS);
    },
    /** Takes over a collar's position from the phone whose watch hears it. */
    report: (id: number, latitude: number, longitude: number) => {
      const fix = { ...UNMEASURED, id: fixIdAt(Date.now()), latitude, longitude, time: Date.now() };
      reported.set(id, {
        id,
        kind: 'dog',
        fix,
        battery: 100,
        gsm: null,
        online: true,
        barking: null,
      });
      onMove(new Set([id]));
    },
    phones,
    /** Trackers that are out of reach: what is sent to them waits. */
    asleep,
    radio,
    actor,
    trail: (id: number, from: number) => world.trail(id, Math.max(from, firstFix(id)), Date.now()),
    /** The fixes between two times, also of past days. */
    route: (id: number, from: number, to: number) =>
      world.historyRoute(id, Math.max(from, firstFix(id)), to, 1),
    barkOf,
    /** Moves a tracker or a person by the id in the app's device list. */
    place: (id: number, latitude: number, longitude: number, timestamp = Date.now()) => {
      const person = accounts.find(account => phoneIdOf(account.id) === id);
      if (person) phoneFixes.set(person.id, { coords: { latitude, longitude }, timestamp });
      else world.place(id, latitude, longitude, timestamp);
      step();
    },
    /** Makes a dog bark `bpm` times a minute, or silent with null. */
    bark: (id: number, bpm: number | null) => {
      world.setBarking(id, bpm);
      step();
    },
    /** Plays a signal of the collar, at which the dog barks for a moment. */
    callDog: (id: number) => {
      answeringUntil.set(id, Date.now() + ANSWER.lastsMs);
      onMove(new Set([id]));
    },
    /** Lets time pass; returns a function that stops it. */
    run: () => {
      const timer = setInterval(step, GATHER_MS);
      return () => clearInterval(timer);
    },
  };
};

export type LivePositions = ReturnType<typeof createLivePositions>;
