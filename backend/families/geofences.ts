/*
 * Answers both geofence requests with a bare empty array.
 */
import { reply, route } from '../router';

export const geofences = [
  route('GET', 'geofences', () => reply([])),
  route('GET', 'geofences/dogs', () => reply([])),
];
