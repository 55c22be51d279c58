/*
 * Plays the firmware service for the user's own trackers. An upgrade writes the version's name
 * straight into the tracker's settings, and `versionOf` reads it back from there, so no running
 * install is tracked and the progress is 100 from the start.
 */
import { badRequest, data, reply, route, type SignedInCall } from '../router';

/**
 * The order matters: the last entry is offered as the current version, the first is reported for a
 * tracker without one.
 */
const versions = [
  { id: 31, value: 31, name: 'Vinto 2.4.1' },
  { id: 32, value: 32, name: 'Dovra 1.9.0' },
];

const ownTrackers = ({ model, user }: SignedInCall, ids: number[]) =>
  model.live.trackers.filter(({ id, ownerId }) => ownerId === user.id && ids.includes(id));

/**
 * Accepts a single id, a list or nothing: 5 gives [5], [5, 6] stays as it is and a missing value
 * gives [].
 */
const readIds = ({ body }: SignedInCall): number[] => [body.devicesIds ?? []].flat();

/** The played trackers install a new version at once. */
const upgrade = (call: SignedInCall) => {
  const ids = readIds(call);
  const trackers = ownTrackers(call, ids);
  const version = versions.find(({ id }) => id === call.body.versionId);
  // An unknown id or somebody else's tracker makes the lengths differ, which refuses the whole
  // batch before any settings change. So does a repeated id: [5, 5] finds one tracker for two ids.
  if (!version || trackers.length !== ids.length)
    return reply({ result: false, message: 'No such device or version' });
  for (const { settings } of trackers) settings.firmware = version.name;
  return reply({ result: true, message: '' });
};

const progress = (call: SignedInCall) =>
  reply({ finish: true, statuses: readIds(call).map(() => ({ progress: 100 })) });

const versionOf = (call: SignedInCall) => {
  const [tracker] = ownTrackers(call, [Number(call.params.id)]);
  if (!tracker) return badRequest;
  return reply({ status: 200, firmware: tracker.settings.firmware ?? versions[0].name });
};

export const firmware = [
  route('GET', 'users/firmware', () => data(versions.at(-1))),
  route('GET', 'cms/firmwareVersions', () => data(versions)),
  route('POST', 'cms/updateFirmwareAction', upgrade),
  route('POST', 'cms/firmware/process', progress),
  route('POST', 'cms/deviceFirmwareVersion/:id', versionOf),
  route('GET', 'cms/deviceFirmwareVersionName/:id', versionOf),
];
