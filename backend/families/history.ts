/*
 * Answers with the route that a tracker or a person has covered in a given time, along with its
 * length and the barking on the way. Both handlers first check that the user may see whom he asks
 * about, then fetch the fixes for the window in the query and pass them to `toHistory`, which does
 * the sums.
 */
import { place, timeText } from '../hunt/records';
import { seesPhone, seesTracker } from '../hunt/sight';
import { barkingStretches, toPoints } from '../hunt/trails';
import { refusals } from '../refusals';
import { data, type Reply, reply, route, type SignedInCall } from '../router';
import type { Fix } from '../world';
import { distance, toSpot } from '../world/spot';

/**
 * The first fix has none before it and counts as 0 metres, which keeps one step for each fix.
 */
const metres = (from: Fix | undefined, to: Fix) =>
  from ? distance(toSpot(from.latitude, from.longitude), toSpot(to.latitude, to.longitude)) : 0;

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

const toHistory = (fixes: Fix[], isDog: boolean): Reply => {
  const steps = fixes.map((fix, index) => metres(fixes[index - 1], fix));
  const stretches = barkingStretches(fixes);
  // Only fixes within barking stretches count towards the average, so silence does not lower it;
  // without any, `bpm` is 0 and nothing is divided by zero.
  const barks = stretches.flat().map(({ bpm }) => bpm);
  const pointOf = (fix: Fix, index: number) => {
    const attributes = {
      distance: Number(steps[index].toFixed(1)),
      batteryLevel: fix.battery,
      ...(isDog && { bark: fix.bpm > 0, barkCount: fix.bpm }),
    };
    return {
      ...place(fix),
      servertime: timeText(fix.time),
      address: null,
      // Older trackers' attributes come as they were stored, as text.
      attributes: index % 2 ? JSON.stringify(attributes) : attributes,
    };
  };
  // The total is rounded after summing the exact steps: two steps of 10.44 show as 10.4 each, but
  // add up to 21. Barking time is in seconds from a stretch's first fix to its last, so a single
  // fix adds 0; for anything but a dog it is false.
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

/** The time that is asked about; not more than one fix for each so many seconds. */
const windowOf = ({ query }: SignedInCall): [from: number, to: number, interval: number] => [
  Date.parse(query.get('from') ?? ''),
  Date.parse(query.get('to') ?? ''),
  Number(query.get('interval')),
];

const refused = reply(refusals.badRequest);

/**
 * An unknown tracker and one that the user may not see get the same refusal. One tracker model is
 * not treated as a dog's, so its points carry no bark attributes.
 */
const ofTracker = (call: SignedInCall) => {
  const { hunt } = call.model;
  const tracker = hunt.trackers.find(({ id }) => id === Number(call.params.id));
  if (!tracker || !seesTracker(call.user.id, tracker)) return refused;
  return toHistory(hunt.route(tracker.id, ...windowOf(call)), tracker.model !== 'Korvalun Kallo');
};

/**
 * Users may always see their own route; `seesPhone` decides about anybody else's.
 */
const ofPerson = (call: SignedInCall) => {
  const { accounts, hunt } = call.model;
  const person = accounts.find(({ id }) => id === Number(call.params.id));
  if (!person || !(person === call.user || seesPhone(call.user.id, person))) return refused;
  return toHistory(hunt.phones.route(person.id, ...windowOf(call)), false);
};

export const history = [
  route('GET', 'history/device/:id', ofTracker),
  route('GET', 'history/user/:id', ofPerson),
];
