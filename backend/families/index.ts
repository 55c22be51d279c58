import type { Route } from '../router';
import { deviceRoutes } from './devices';
import { emptyLists } from './emptyLists';
import { logs } from './logs';
import { maps } from './maps';
import { media } from './media';
import { users } from './users';

/** Every call that the backend answers. */
export const routes: Route[] = [
  ...logs,
  ...users,
  ...deviceRoutes,
  ...emptyLists,
  ...media,
  ...maps,
];
