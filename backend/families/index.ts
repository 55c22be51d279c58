import type { Route } from '../router';
import { emptyLists } from './emptyLists';
import { logs } from './logs';
import { maps } from './maps';
import { media } from './media';
import { users } from './users';

/** Every call that the backend answers. */
export const routes: Route[] = [...logs, ...users, ...emptyLists, ...media, ...maps];
