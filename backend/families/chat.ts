/*
 * Answers the request for the chat badges with zero for each count.
 */
import { data, route } from '../router';

export const chat = [
  route('GET', 'chat/badges', () => data({ all: 0, group: 0, team: 0, user: 0 })),
];
