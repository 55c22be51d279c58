import { data, route } from '../router';

export const hunts = [
  route('GET', 'hunts', () => data([])),
  route('GET', 'hunts/invites', () => data([])),
  route('GET', 'hunts/users/:id', () => data([])),
  route('GET', 'hunts/pending/:id', () => data([])),
  route('GET', 'hunts/declined/:id', () => data([])),
  route('GET', 'hunt/team/check', () => data([])),
];
