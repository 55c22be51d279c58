import type { Route } from '../router';
import { accounts } from './accounts';
import { deviceRoutes } from './devices';
import { emptyLists } from './emptyLists';
import { firmware } from './firmware';
import { licences } from './licences';
import { logs } from './logs';
import { maps } from './maps';
import { media } from './media';
import { outside } from './outside';
import { passwords } from './passwords';
import { users } from './users';

/** Every call that the backend answers. */
export const routes: Route[] = [
  ...logs,
  ...users,
  ...firmware,
  ...accounts,
  ...passwords,
  ...licences,
  ...outside,
  ...deviceRoutes,
  ...emptyLists,
  ...media,
  ...maps,
];
