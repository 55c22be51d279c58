import { commands } from '../live/commands';
import type { Tracker } from '../live/trackers';
import { badRequest, data, done, type Reply, reply, route, type SignedInCall } from '../router';
import { mayChange } from '../sight';

/** The reply when a tracker is out of reach and the command waits for it. */
const waits = reply({ status: 202 });

/** Answers a call about a tracker only for users who may change it. */
export const forTracker =
  (handle: (tracker: Tracker, call: SignedInCall) => Reply | Promise<Reply>) =>
  (call: SignedInCall) => {
    const { model, user, params } = call;
    const tracker = model.live.trackers.find(({ id }) => id === Number(params.id));
    return tracker && mayChange(model, user.id, tracker) ? handle(tracker, call) : badRequest;
  };

/** Hours for which a tracker keeps up a short interval. */
const lasts: Record<string, number> = { 5: 2, 10: 4 };

const modes = { speed_tracking: 0, hunt: 0, low_power_mode: 0 };

/** The settings that a command changes at the tracker. */
const changes: Record<string, (value: number, tracker: Tracker) => Record<string, unknown>> = {
  flashlight: value => ({ flashlight: value }),
  update_interval: value => ({
    ...modes,
    update_interval: value,
    last_update_interval: value,
    duration: lasts[value] ?? null,
  }),
  speed_tracking: (value, { settings }) => ({
    ...modes,
    speed_tracking: value,
    update_interval: value ? 1 : settings.last_update_interval,
    duration: null,
  }),
  bark_detector: value => ({ bark_detector: value }),
  bark_sensitivity: value => ({ bark_sensitivity: value }),
  signal_dog: () => ({}),
  vibration: () => ({}),
  reboot: () => ({}),
};

/** Whether the dog notices the command, and barks. */
const callsDog = ({ setting, value }: SignedInCall['body']) =>
  setting === 'vibration' || (['signal_dog', 'flashlight'].includes(setting) && Number(value) > 0);

const command = forTracker((tracker, { body, model }) => {
  const change = Object.hasOwn(changes, body.setting) && changes[body.setting];
  const isKnown = commands.some(
    ({ id, model_name }) => id === body.command_id && model_name === tracker.model,
  );
  if (!change || !isKnown) return reply({ status: 400, message: 'The tracker can not do that' });
  const isHeard = model.live.radio.send(tracker.id, () => {
    Object.assign(tracker.settings, change(Number(body.value), tracker));
    if (callsDog(body)) model.live.callDog(tracker.id);
  });
  return isHeard ? done : waits;
});

const withdraw = forTracker(({ id }, { model }) => {
  model.live.radio.withdraw(id);
  return done;
});

/** Asks a tracker for its position. One in reach reports it every few seconds anyway. */
const locate = forTracker(({ id }, { model }) => (model.live.actor(id)?.online ? done : waits));

export const deviceCommands = [
  route('GET', 'devices/commands', () => data(commands)),
  route('PUT', 'devices/settings/:id', command),
  route('POST', 'devices/remove-command/:id', withdraw),
  route('PUT', 'devices/location/:id', locate),
];
