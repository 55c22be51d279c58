/*
 * Turns the fixes of a tracker or a phone into a route with its length and barking figures. Both
 * handlers check sight first, then `readRoute` fetches the time span and thins it, and `toHistory`
 * computes its totals from the fixes that are left, so a coarser interval can also change the
 * totals.
 */
import { place, timeText } from '../live/records';
import { barkingStretches, toPoints } from '../live/trails';
import { badRequest, data, type Reply, route, type SignedInCall } from '../router';
import { seesPhone, seesTracker } from '../sight';
import type { Fix } from '../world';
import { distance, toSpot } from '../world/spot';

/**
 * The first fix has no predecessor and adds no distance.
 */
const metres = (from: Fix | undefined, to: Fix) =>
  from ? distance(toSpot(from.latitude, from.longitude), toSpot(to.latitude, to.longitude)) : 0;

/** `thinOut` also keeps a fix after so many metres, so that the line keeps its bends. */
const STEP_METRES = 40;

const thinOut = (fixes: Fix[], seconds: number) => {
  let last: Fix | undefined;
  return fixes.filter(fix => {
    // Time and distance are measured from the last fix kept, not the last one seen, so slow
    // movement adds up. With 30 seconds, after a fix at 0 s, one at 10 s and 15 m is dropped, one
    // at 20 s and 45 m is kept, and the next is due by time at 50 s.
    const isNews =
      !last || fix.time >= last.time + seconds * 1000 || metres(last, fix) >= STEP_METRES;
    if (isNews) last = fix;
    return isNews;
  });
};

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

const toHistory = (fixes: Fix[], isDog = false): Reply => {
  const steps = fixes.map((fix, index) => metres(fixes[index - 1], fix));
  const stretches = barkingStretches(fixes);
  const barks = stretches.flat().map(({ bpm }) => bpm);
  const pointOf = (fix: Fix, index: number) => {
    // For anything but a dog the spread of `false` adds nothing, so the two bark fields are
    // absent.
    const attributes = {
      distance: Number(steps[index].toFixed(1)),
      batteryLevel: fix.battery,
      ...(isDog && { bark: fix.bpm > 0, barkCount: fix.bpm }),
    };
    return {
      ...place(fix),
      servertime: timeText(fix.time),
      address: null,
      // Every other point has them as JSON text, as older trackers send them.
      attributes: index % 2 ? JSON.stringify(attributes) : attributes,
    };
  };
  // `bpm` averages just the fixes within barking stretches: 80 and 100 give 90, however many quiet
  // fixes lie between. Without barking it is 0, which avoids dividing by zero. A stretch of a
  // single fix adds no barking time, and for others than dogs `barkingTime` is false instead of a
  // number.
  return data({
    route: fixes.map(pointOf),
    totalDistance: Math.round(sum(steps)),
    bpm: barks.length ? Math.round(sum(barks) / barks.length) : 0,
    barkingTime:
      isDog &&
      sum(stretches.map(stretch => (stretch[stretch.length - 1].time - stretch[0].time) / 1000)),
    barkingTrails: stretches.map(toPoints),
  });
};

/** The route between the times that the query names, with as many fixes as it asks for. */
const readRoute = ({ query }: SignedInCall, between: (from: number, to: number) => Fix[]) => {
  const [from, to] = [query.get('from'), query.get('to')].map(time => Date.parse(time ?? ''));
  return thinOut(between(from, to), Number(query.get('interval')));
};

const ofTracker = (call: SignedInCall) => {
  const { live } = call.model;
  const tracker = live.trackers.find(({ id }) => id === Number(call.params.id));
  if (!tracker || !seesTracker(call.model, call.user.id, tracker)) return badRequest;
  const fixes = readRoute(call, (from, to) => live.route(tracker.id, from, to));
  // Each model except this one gets the barking fields.
  return toHistory(fixes, tracker.model !== 'Korvalun Kallo');
};

const ofPerson = (call: SignedInCall) => {
  const { accounts, live } = call.model;
  const person = accounts.find(({ id }) => id === Number(call.params.id));
  // The user's own history is allowed without asking `seesPhone`.
  if (!person || !(person === call.user || seesPhone(call.model, call.user.id, person)))
    return badRequest;
  return toHistory(readRoute(call, (from, to) => live.phones.route(person.id, from, to)));
};

export const history = [
  route('GET', 'history/device/:id', ofTracker),
  route('GET', 'history/user/:id', ofPerson),
];
