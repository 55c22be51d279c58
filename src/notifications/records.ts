import {
  anyRecord,
  type Described,
  flag,
  number,
  optional,
  orElse,
  record,
  text,
} from '../api/record';

/** The kinds of push messages, each with the channel in which a phone shows it. */
export type PushType = keyof typeof import('./pushChannels.json');

export const notificationTypes = {
  general: 'GENERAL',
  hunt_ground_alarm: 'HUNT_GROUND_ALARM',
  hunt_shot: 'HUNT_SHOT',
  hunt_status: 'HUNT_STATUS',
  hunt_tag: 'HUNT_TAG',
  low_battery: 'LOW_BATTERY',
  planned_hunt_cancelled: 'PLANNED_HUNT_CANCELLED',
  planned_hunt_invitation: 'PLANNED_HUNT_INVITATION',
  planned_hunt_update: 'PLANNED_HUNT_UPDATE',
  sharing_position: 'SHARING_POSITION',
  team_invitation: 'TEAM_INVITATION',
  team_update: 'TEAM_UPDATE',
  welcome: 'WELCOME',
  hunt_sharing: 'HUNT_SHARING',
  contact_request: 'CONTACT_REQUEST',
  contact_update: 'CONTACT_UPDATE',
  info: 'INFO',
} as const;

export const notificationRecord = record({
  id: number,
  /** One of `notificationTypes`. A type that the app doesn't know yet shows as a general one. */
  type: orElse(text, notificationTypes.general),
  title: optional(text),
  body: orElse(text, ''),
  /** Wall-clock time of the backend's zone. */
  timestamp: optional(text),
  /** 0 until the user has opened it. */
  viewed: optional(number),
  data: orElse(
    record({ isWatcher: optional(flag), link: optional(text), data: optional(anyRecord) }),
    {},
  ),
});
export type NotificationRecord = Described<typeof notificationRecord>;

export const notificationActionType = {
  setNotificationWelcomeStatus: 'SET_NOTIFICATION_WELCOME_STATUS',
  setNotificationVisible: 'SET_NOTIFICATION_VISIBLE',
  setNotifications: 'SET_NOTIFICATIONS',
} as const;

export type NotificationState = {
  /** Whether the list still opens by itself with the map, as it does until it has been seen once. */
  isNotificationWelcome: boolean;
  isNotificationVisible: boolean;
  notifications: NotificationRecord[];
};
