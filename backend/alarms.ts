import type { Point } from '../src/resources/utils/geometry';
import { areasOf, isWithin } from './areas';
import type { Area } from './demo/areas';
import { settingsIdOf } from './live/records';
import type { Tracker } from './live/trackers';
import type { Model } from './model';
import { huntsOf, isIn } from './routes/hunts';
import { notify } from './routes/notifications';
import { createState } from './state';
import type { Fix, WorldChange } from './world';

/** The previous fix, to tell when a tracker crosses a fence or its battery gets low. */
const lastFixOf = createState((_tracker: Tracker): { fix?: Fix } => ({}));

type Alarm = Pick<Parameters<typeof notify>[2], 'push' | 'title' | 'body'> & {
  /** The title's translation key, so that the list shows the title in the app's language. */
  key?: string;
};

const raise = (model: Model, { ownerId }: Tracker, place: Point, { key, ...alarm }: Alarm) => {
  const { latitude, longitude } = place;
  const details = { title: key, coords: { latitude, longitude } };
  const row = { type: 'GENERAL', details, ...(key && { title: undefined }) };
  notify(model, ownerId, { ...alarm, row });
};

const leavesGround = (name: string): Alarm => ({
  push: 'GEOFENCE_EXIT',
  title: 'Hunting ground alarm',
  key: 'notification.huntingGround.title',
  body: `${name} has left the hunting ground`,
});

const crosses = (name: string, fence: string, hasEntered: boolean): Alarm =>
  hasEntered
    ? {
        push: 'GEOFENCE_ENTER',
        title: 'Geofence (entered)',
        key: 'notification.geofence.titleEnter',
        body: `${name} has entered ${fence}`,
      }
    : {
        push: 'GEOFENCE_EXIT',
        title: 'Geofence (left)',
        key: 'notification.geofence.titleExit',
        body: `${name} has left ${fence}`,
      };

const ids = (text: unknown) => String(text ?? '').split(',');

/**
 * The alarm for crossing an area's outline. For a hunting ground the tracker's setting decides, for
 * a dogs' fence its own settings and its list of dogs.
 */
const alarmAt = (
  { id, name, settings }: Tracker,
  { kind, name: fence, attributes }: Area,
  hasEntered: boolean,
) => {
  if (kind === 'ground')
    return !hasEntered && settings.geofence_alarm ? leavesGround(name) : undefined;
  const isWanted = attributes[hasEntered ? 'enterAlarm' : 'exitAlarm'];
  const isMeant = ids(attributes.dogs).includes(String(settingsIdOf(id)));
  return isWanted && isMeant ? crosses(name, fence, hasEntered) : undefined;
};

/**
 * Whether a user gets alarms at this area: at his own grounds and fences, and at a team's ground
 * while he hunts there.
 */
const isWatchedFor = (model: Model, userId: number, { id, kind, user_id, team_id }: Area) =>
  team_id
    ? huntsOf(model).some(
        hunt => hunt.ongoing === 1 && hunt.geofence_id === id && isIn(hunt, userId),
      )
    : kind !== 'part' && user_id === userId;

const watchFences = (model: Model, tracker: Tracker, before: Fix, now: Fix) => {
  for (const area of areasOf(model)) {
    if (!isWatchedFor(model, tracker.ownerId, area)) continue;
    const isInside = isWithin(area.area);
    const alarm = isInside(now) !== isInside(before) && alarmAt(tracker, area, isInside(now));
    if (alarm) raise(model, tracker, now, alarm);
  }
};

/**
 * The battery level that raises the alarm, for models that report volts; for others it is 30
 * percent.
 */
const lowest: Record<string, number> = { 'Korvalun Dovra': 3.75, 'Korvalun Kallo': 11.8 };

const watchBattery = (model: Model, tracker: Tracker, before: Fix, now: Fix) => {
  const limit = lowest[tracker.model] ?? 30;
  if (!tracker.settings.low_battery_alarm || now.battery > limit || before.battery <= limit) return;
  const { ownerId, name } = tracker;
  const body = `Charge the tracker of ${name} soon`;
  const details = { deviceName: name, description: body };
  notify(model, ownerId, {
    push: 'LOW_BATTERY',
    title: 'Low battery alarm',
    body: `${name}: ${body}`,
    row: { details },
  });
};

/** Sends owners the alarms that their trackers' news call for. */
export const watchTrackers = (model: Model, news: WorldChange[]) => {
  for (const change of news) {
    const tracker = model.live.trackers.find(({ id }) => id === change.id);
    if (!tracker) continue;
    const last = lastFixOf(tracker);
    if (change.type === 'barking' && change.bpm && tracker.settings.bark_detector) {
      const place = model.live.actor(tracker.id)?.fix;
      const bark: Alarm = { push: 'ALARM_BARK', title: 'Dog barks', body: `${tracker.name} barks` };
      if (place) raise(model, tracker, place, bark);
    }
    if (change.type !== 'fix') continue;
    if (last.fix) {
      watchFences(model, tracker, last.fix, change.fix);
      watchBattery(model, tracker, last.fix, change.fix);
    }
    last.fix = change.fix;
  }
};
