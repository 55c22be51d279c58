import { data, route } from '../router';

export const teams = [
  route('GET', 'team', () => data([])),
  route('GET', 'team/shared', () => data([])),
  route('GET', 'team/invites', () => data([])),
  route('GET', 'team/:id/users', () => data([])),
  route('GET', 'team/pending/:id', () => data([])),
];
