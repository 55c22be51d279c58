/*
 * Answers a range of GET requests with fixed replies that hold no entries, without looking at the
 * user or the model. What differs is the wrapping, which has to fit the path: a bare array, a list
 * passed through `data`, or an object with named lists.
 */
import { data, reply, route } from '../router';

/**
 * For paths whose empty list goes through `data`; the other shapes are written out in the table.
 */
const list = (path: string) => route('GET', path, () => data([]));

/** Features whose screens are still to come: exact replies that hold nothing yet. */
export const emptyLists = [
  route('GET', 'geofences', () => reply([])),
  route('GET', 'geofences/dogs', () => reply([])),
  list('pois'),
  list('pois/types-v2'),
  list('pois/types/bird'),
  list('pois/types/mammal'),
  list('team'),
  list('team/shared'),
  list('team/invites'),
  list('team/:id/users'),
  list('team/pending/:id'),
  list('hunts'),
  list('hunts/invites'),
  list('hunts/users/:id'),
  list('hunts/pending/:id'),
  list('hunts/declined/:id'),
  list('hunt/team/check'),
  route('GET', 'contacts', () => reply({ status: 200, contacts: [], ids: [] })),
  route('GET', 'contacts/requests', () => reply({ status: 200, requests: [] })),
  route('GET', 'contacts/groups', () => reply({ status: 200, groups: [] })),
  route('GET', 'contacts/group/contacts/:id', () => reply({ status: 200, contacts: [] })),
  route('GET', 'chat/badges', () => data({ all: 0, group: 0, team: 0, user: 0 })),
  list('user/notifications'),
];
