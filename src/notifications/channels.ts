/*
 * Describes the notification channels of Android and their groups as a table, and creates them
 * through `push`. A name in the table is a translation key, which `createChannels` turns into text
 * at the moment of creation, so the language must be known by then. The map of push types picks a
 * channel by id, so those ids have to match the ones created here.
 */
import { push } from '../platform/push';
import type { Channel } from '../platform/push.types';
import { i18n, type TextKey } from '../resources/i18n';
import pushChannels from './pushChannels.json';

export const MISCELLANEOUS = 'misc';

/** The channel for each kind of push message. */
export const pushChannelMap = new Map<string | undefined, string>(Object.entries(pushChannels));

/**
 * A group or channel before translation. `isGroup` tells the two apart and is not passed on to the
 * platform.
 */
type Named = Omit<Channel, 'name'> & { name: TextKey; isGroup?: true };

const group = (id: string, name: TextKey): Named => ({ id, name, isGroup: true });
/**
 * `more` is spread first, so it can't override the id or the name.
 */
const channel = (id: string, name: TextKey, more?: Partial<Channel>): Named => ({
  ...more,
  id,
  name,
});

/**
 * Each `groupId` must equal the id of a `group` entry in the table below.
 */
const chats = { groupId: 'chats' };
const hunt = { groupId: 'hunt' };
const alarm = { groupId: 'alarms' };
const sound = 'aegfun';

/** The groups and channels, in the order in which Android shows them. */
const named = [
  group('chats', 'channels.groups.chats'),
  channel('user_chats', 'channels.userChats', chats),
  channel('team_chats', 'channels.teamChats', chats),
  channel('group_chats', 'channels.groupChats', chats),
  channel('contacts', 'channels.contacts'),
  channel('teams', 'channels.teams'),
  group('hunt', 'channels.groups.hunt'),
  channel('hunt_updates', 'channels.huntUpdates', hunt),
  channel('hunt_alerts', 'channels.huntAlerts', { ...hunt, sound }),
  group('alarms', 'channels.groups.alarms'),
  channel('barking', 'channels.barking', { ...alarm, sound }),
  channel('heat_alarm', 'channels.heatAlarm', { ...alarm, sound }),
  channel('cool_alarm', 'channels.coolAlarm', { ...alarm, sound }),
  channel('standing', 'channels.standing', { ...alarm, sound }),
  channel('geofence_enter', 'channels.enterGeofence', alarm),
  channel('geofence_exit', 'channels.exitGeofence', { ...alarm, sound }),
  channel('speed', 'channels.speed', { ...alarm, sound }),
  channel('low_battery', 'channels.lowBattery', { ...alarm, sound }),
  channel('power_off', 'channels.powerOff', { ...alarm, sound }),
  channel('info', 'channels.info', { importance: 'minimum' }),
];

/** Called at each start, as the names of the channels follow the language. */
export const createChannels = async () => {
  await push.createChannel({ id: MISCELLANEOUS, name: 'Miscellaneous', importance: 'minimum' });
  // One after the other, because Android refuses a channel whose group doesn't exist yet. Each
  // group therefore stands before its channels in the table.
  for (const { isGroup, name, ...rest } of named) {
    const made = { ...rest, name: i18n.t(name) };
    await (isGroup ? push.createGroup(made) : push.createChannel(made));
  }
};
