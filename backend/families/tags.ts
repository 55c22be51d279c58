import { data, route } from '../router';

export const tags = [
  route('GET', 'pois', () => data([])),
  route('GET', 'pois/types-v2', () => data([])),
  route('GET', 'pois/types/bird', () => data([])),
  route('GET', 'pois/types/mammal', () => data([])),
];
