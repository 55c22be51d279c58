/*
 * Answers for one member of the cast where it is, which fixes it has left and what is new. All of
 * this comes from the recorder until `place` is called; from then on the placed fixes replace the
 * recorded ones and the actor counts as online. `news` compares with the state it saw last and
 * then replaces that, so each change is handed out once and calls should go forward in time.
 */
import type { ActorKind, CastMember } from './cast';
import { batteryAt, gsmAt, lastHeard } from './readings';
import { createRecorder, type Fix, fixIdAt } from './recorder';
import { distance, toSpot } from './spot';
import { HOUR_MS, type Story } from './story';

export interface ActorState {
  id: number;
  kind: ActorKind;
  /** The last fix that the backend has heard of. */
  fix: Fix;
  battery: number;
  /** From 6 (weak) to 28 (strong); null for a hunter's phone. */
  gsm: number | null;
  online: boolean;
  barking: { bpm: number } | null;
}

export type WorldChange =
  | { type: 'fix'; id: number; fix: Fix }
  /** Sent when the barking starts, and with `bpm` null when it stops. */
  | { type: 'barking'; id: number; bpm: number | null }
  | { type: 'online'; id: number; online: boolean };

/** How far back trails reach. */
export const TRAIL_MS = 6 * HOUR_MS;
/** How far back fixes are reported after a long pause. */
const NEWS_MS = 600_000;
const FASTEST_KNOTS = 20;

export function createActor(
  member: CastMember,
  story: Story,
  isOut: (hourStart: number) => boolean,
  start: number,
) {
  const recorder = createRecorder(member, story, isOut);
  const { id, kind } = member;
  let placed: Fix[] = [];
  // Undefined leaves the barking to the fixes, null silences the dog, and a value makes it bark
  // even while it is offline.
  let ordered: ActorState['barking'] | undefined;

  const heardUntil = (now: number) => (placed.length > 0 ? now : lastHeard(member, now));

  const stateAt = (now: number): ActorState => {
    const heard = heardUntil(now);
    const fix = placed.at(-1) ?? recorder.latest(heard);
    const online = heard === now;
    const barking = online && fix.bpm > 0 ? { bpm: fix.bpm } : null;
    return {
      id,
      kind,
      fix,
      battery: fix.battery,
      gsm: kind === 'hunter' ? null : gsmAt(member, heard),
      online,
      barking: ordered === undefined ? barking : ordered,
    };
  };

  const fixes = (from: number, to: number, now: number) =>
    placed.length > 0
      ? placed.filter(({ time }) => time >= from && time <= to)
      : recorder.between(from, Math.min(to, heardUntil(now)));

  let told = stateAt(start);

  return {
    stateAt,
    fixes,

    /** What has changed since the last call. */
    news(now: number): WorldChange[] {
      const state = stateAt(now);
      const changes: WorldChange[] = [];
      if (state.fix.id !== told.fix.id) {
        // Placed fixes may be older than the last one told, so all of them are looked at and the
        // ids below pick the new ones.
        const since = placed.length > 0 ? 0 : Math.max(told.fix.time, now - NEWS_MS);
        for (const fix of fixes(since, Number.POSITIVE_INFINITY, now)) {
          if (fix.id > told.fix.id) changes.push({ type: 'fix', id, fix });
        }
      }
      if (state.online !== told.online) changes.push({ type: 'online', id, online: state.online });
      if (Boolean(state.barking) !== Boolean(told.barking)) {
        changes.push({ type: 'barking', id, bpm: state.barking?.bpm ?? null });
      }
      told = state;
      return changes;
    },

    place(latitude: number, longitude: number, time: number, now: number) {
      const last = stateAt(now).fix;
      const [from, to] = [toSpot(last.latitude, last.longitude), toSpot(latitude, longitude)];
      // At least one second, so that a fix with the same or an earlier time gives no endless or
      // negative speed.
      const seconds = Math.max(1, (time - last.time) / 1000);
      // Metres per second become knots: 50 m in 10 s give about 9.7, while 200 m in 10 s would
      // give 38.9 and are held at 20.
      const speedKnots = Math.min(FASTEST_KNOTS, (distance(from, to) / seconds) * (3600 / 1852));
      const fix: Fix = {
        id: Math.max(last.id + 1, fixIdAt(time)),
        latitude,
        longitude,
        speedKnots,
        time,
        accuracy: 5,
        battery: batteryAt(member, time, speedKnots > 0),
        bpm: ordered?.bpm ?? 0,
      };
      placed = [...placed.filter(old => old.time > time - TRAIL_MS), fix];
    },

    setBarking(bpm: number | null) {
      ordered = bpm === null ? null : { bpm };
    },
  };
}
