import { isStatus200Reply } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { type Described, list, number, optional, record, text } from '../api/record';
import type { Step } from '../store/types';
import { getDogsOnRelease } from './actions';
import { setDogsOnRelease } from './setters';

/** A time in which a dog was let off, in the server's local time. */
const releaseRecord = record({
  id: number,
  started_at: text,
  /** Empty while the release goes on. */
  ended_at: optional(text),
});
export type ReleaseRecord = Described<typeof releaseRecord>;

const change =
  (method: string, path: string, isStart: boolean) =>
  (deviceId: number): Step<Promise<boolean>> =>
  async dispatch => {
    const sent = backendSend({
      method,
      verb: 'put',
      path: `${path}/${deviceId}`,
      body: { huntId: null },
      logsBody: true,
      accepts: isStatus200Reply,
      pick: answer => answer.data ?? [],
      reply: list(number),
      into: setDogsOnRelease,
    });
    if ((await dispatch(sent)) !== false) return true;
    // Perhaps only the answer was lost.
    const released = await dispatch(getDogsOnRelease());
    return released !== false && released.includes(deviceId) === isStart;
  };

/** Starting and ending a release give true when the backend has noted the change. */
export const startDogRelease = change('startDogRelease', 'devices/release/start', true);
export const endDogRelease = change('endDogRelease', 'devices/release/end', false);

/** A dog's releases on one day, which is given as YYYY-MM-DD. */
export const getDogReleases =
  (deviceId: number, date: string): Step<Promise<ReleaseRecord[]>> =>
  async dispatch => {
    const read = backendRead({
      method: 'getDeviceReleases',
      path: `devices/releases/${deviceId}?date=${date}`,
      pick: body => body.data ?? [],
      reply: list(releaseRecord),
    });
    return (await dispatch(read)) || [];
  };
