/*
 * Keeps the releases of trackers in memory and answers the routes that start, end and list them. A
 * release is running as long as it has no `ended`. Starting and ending change the same list, tell
 * the user's phones to fetch anew, and answer with the trackers that he now has on release. The
 * list of a day mixes these releases with made-up ones for past days.
 */
import type { Model } from '../model';
import { data, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { stockholmTime } from '../stockholmTime';
import { forTracker } from './deviceCommands';

type Release = { id: number; trackerId: number; started: number; ended?: number };

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
const VEHICLE = 'Korvalun Kallo';

const releasesOf = createState((_model: Model) => [] as Release[]);

const runningOf = (model: Model) => releasesOf(model).filter(({ ended }) => !ended);

/**
 * The releases of all users share one list, so the owner is checked here.
 */
const mine = ({ model, user }: SignedInCall) =>
  runningOf(model)
    .map(({ trackerId }) => trackerId)
    .filter(id => model.live.trackers.some(other => other.id === id && other.ownerId === user.id));

const start = forTracker(({ id }, call) => {
  const { model, user } = call;
  // A second start adds nothing while a release is running, but is told and answered like the
  // first.
  if (!runningOf(model).some(({ trackerId }) => trackerId === id))
    releasesOf(model).push({ id: model.nextId(), trackerId: id, started: Date.now() });
  model.tell({ action: 'dogsReleases' }, user.id);
  return data(mine(call));
});

const end = forTracker(({ id }, call) => {
  for (const release of runningOf(call.model))
    if (release.trackerId === id) release.ended = Date.now();
  call.model.tell({ action: 'dogsReleases' }, call.user.id);
  return data(mine(call));
});

/** The two releases of each past day, in UTC. */
const outings = [
  ['06:12', '07:48'],
  ['08:05', '09:41'],
];

const pastReleases = (day: string, trackerId: number, model: Model): Release[] => {
  // A day counts as past once its UTC midnight is at least 24 hours ago, so today gets no made-up
  // releases.
  if (Date.parse(day) >= Date.now() - DAY_MS) return [];
  return outings
    .map(times => times.map(time => Date.parse(`${day}T${time}Z`)))
    .filter(([started, ended]) => model.live.route(trackerId, started, ended).length > 0)
    .map(([started, ended]) => ({ id: started / MINUTE_MS, trackerId, started, ended }));
};

const ofDay = forTracker(({ id, model: kind }, { model, query }) => {
  const day = query.get('date') ?? '';
  // Vehicles get no made-up releases. The day is compared with the start in Stockholm time, and
  // without a date every release matches.
  return data(
    [...(kind === VEHICLE ? [] : pastReleases(day, id, model)), ...releasesOf(model)]
      .filter(({ trackerId }) => trackerId === id)
      .map(({ id, started, ended }) => ({
        id,
        started_at: stockholmTime(started),
        ended_at: ended ? stockholmTime(ended) : '',
      }))
      .filter(({ started_at }) => started_at.startsWith(day)),
  );
});

export const releases = [
  route('GET', 'devices/on-release', call => data(mine(call))),
  route('PUT', 'devices/release/start/:id', start),
  route('PUT', 'devices/release/end/:id', end),
  route('GET', 'devices/releases/:id', ofDay),
];
