/*
 * Changes a tracker's name, icon, details, sensor names and photo. `forTracker` hands each handler
 * the tracker that the call is about, and the handlers write straight to that object.
 */
import { profileDetails, sensorsOf } from '../hunt/records';
import { badRequest, done, reply, route } from '../router';
import { dropFile, keepPicture } from '../uploads';
import { forTracker } from './deviceCommands';

const PHOTOS = 'uploads/device/photo/';

const save = forTracker((tracker, { body }) => {
  const profile = body as Record<string, unknown>;
  if (!profile.name) return reply({ status: 400, message: 'A tracker needs a name' });
  tracker.name = String(profile.name);
  tracker.icon = String(profile.icon ?? '');
  // A detail that the body leaves out is overwritten with undefined, so the app has to send the
  // whole profile.
  for (const name of profileDetails) tracker.settings[name] = profile[name];
  // The body holds each sensor's new name under the sensor's type.
  const sensors = sensorsOf(tracker).map(sensor => ({ ...sensor, name: profile[sensor.type] }));
  if (sensors.length) tracker.settings.sensors = JSON.stringify({ sensors });
  return done;
});

const deletePhoto = forTracker((tracker, { model }) => {
  dropFile(model, PHOTOS, tracker.photo);
  tracker.photo = null;
  return done;
});

const uploadPhoto = forTracker(async (tracker, call) => {
  // The new picture is stored before the old one is dropped, so a refused upload leaves the
  // tracker's photo as it was.
  const photo = await keepPicture(call.model, PHOTOS, call.form.get('file'));
  if (!photo) return badRequest;
  dropFile(call.model, PHOTOS, tracker.photo);
  tracker.photo = photo;
  return reply({ status: 200, photo });
});

export const deviceProfiles = [
  route('PUT', 'devices/:id', save),
  route('POST', 'devices/:id/upload/photo', uploadPhoto),
  route('DELETE', 'devices/:id/delete/photo', deletePhoto),
];
