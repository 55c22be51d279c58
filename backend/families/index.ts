/** Every call that the backend answers. A new family of calls needs its line here, and no other. */
export { accounts } from './accounts';
export { chat } from './chat';
export { contacts } from './contacts';
export { deviceRoutes } from './devices';
export { firmware } from './firmware';
export { geofences } from './geofences';
export { hunts } from './hunts';
export { licences } from './licences';
export { logs } from './logs';
export { maps } from './maps';
export { media } from './media';
export { notifications } from './notifications';
export { outside } from './outside';
export { passwords } from './passwords';
export { tags } from './tags';
export { teams } from './teams';
export { users } from './users';
