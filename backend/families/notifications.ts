/*
 * Answers the request for the user's notifications with an empty list.
 */
import { data, route } from '../router';

export const notifications = [route('GET', 'user/notifications', () => data([]))];
