/*
 * Saves the name, icon and details of a tracker and stores or removes its photo, each only for
 * users whom `forTracker` lets through.
 */
import { profileDetails, sensorsOf } from '../live/records';
import { photosIn } from '../photos';
import { done, reply, route } from '../router';
import { forTracker } from './deviceCommands';

const photos = photosIn('uploads/device/photo/');

const save = forTracker((tracker, { body }) => {
  const profile = body as Record<string, unknown>;
  if (!profile.name) return reply({ status: 400, message: 'A tracker needs a name' });
  tracker.name = String(profile.name);
  tracker.icon = String(profile.icon ?? '');
  // Every detail is overwritten, so one that the body leaves out loses its old value.
  for (const name of profileDetails) tracker.settings[name] = profile[name];
  // The body carries each sensor's new name under the sensor's type.
  const sensors = sensorsOf(tracker).map(sensor => ({ ...sensor, name: profile[sensor.type] }));
  if (sensors.length) tracker.settings.sensors = JSON.stringify({ sensors });
  return done;
});

export const deviceProfiles = [
  route('PUT', 'devices/:id', save),
  route('POST', 'devices/:id/upload/photo', forTracker(photos.upload)),
  route('DELETE', 'devices/:id/delete/photo', forTracker(photos.remove)),
];
