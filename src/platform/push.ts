import { File } from 'expo-file-system';
import { documentDirectory } from 'expo-file-system/legacy';
import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { platformName } from './platformName';
import type { Push, PushMessage } from './push.types';

/** Runs for messages that are not meant to be seen. */
const TASK = 'push-message';

const importance = {
  minimum: Notifications.AndroidImportance.MIN,
  default: Notifications.AndroidImportance.DEFAULT,
};

type Sent = { trigger: unknown; content: Notifications.NotificationContent };

/** What the sender adds lies in the message itself on an iPhone. */
const readMessage = ({ trigger, content }: Sent): PushMessage => {
  const { payload } = trigger as { payload?: PushMessage['data'] };
  const { title, body, data } = content;
  return {
    notification: { title: title ?? undefined, body: body ?? undefined },
    data: { ...data, ...payload },
  };
};

const isAndroid = platformName() === 'android';

/** `PushService` looks for the file, too. */
const droppedMark = () => new File(`${documentDirectory}push-token-dropped`);

/** True from a sign-in until Android has given the former user's address up. */
let isFormer = false;

const isPush = (trigger: unknown) => (trigger as { type?: string } | null)?.type === 'push';

export const push = {
  onMessage: receive => {
    // With the app in front the phone asks what to do. Messages are received, and what the app has made of
    // them is shown.
    Notifications.setNotificationHandler({
      handleNotification: async ({ request }) => {
        const isReceived = isPush(request.trigger);
        if (isReceived) receive(readMessage(request));
        return {
          shouldShowBanner: !isReceived,
          shouldShowList: !isReceived,
          shouldPlaySound: !isReceived,
          shouldSetBadge: false,
        };
      },
    });
    defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data: sent }) => {
      if ('notification' in sent && !sent.notification && 'data' in sent)
        await receive({ data: sent.data as PushMessage['data'] });
    });
    Notifications.registerTaskAsync(TASK).catch(() => undefined);
  },
  token: async () => {
    if (isAndroid && droppedMark().exists) {
      // First of all: as long as the file is there, no alarm is shown.
      droppedMark().delete();
      isFormer = true;
    }
    if (isFormer) {
      isFormer = false;
      // When only the answer is lost, Android keeps an address that reaches nobody: the next call
      // has to give it up again.
      await Notifications.unregisterForNotificationsAsync().catch(failure => {
        isFormer = true;
        throw failure;
      });
    }
    return (await Notifications.getDevicePushTokenAsync()).data;
  },
  onToken: take => {
    Notifications.addPushTokenListener(({ data }) => take(data));
  },
  dropToken: async () => {
    // Android can give the address up only with a network, so `PushService` keeps the messages back.
    if (isAndroid) droppedMark().create({ overwrite: true });
    else await Notifications.unregisterForNotificationsAsync();
  },
  createGroup: async ({ id, name }) => {
    await Notifications.setNotificationChannelGroupAsync(id, { name });
  },
  createChannel: async ({ id, name, groupId, importance: wanted = 'default', sound }) => {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      importance: importance[wanted],
      ...(groupId && { groupId }),
      ...(sound && { sound: `${sound}.wav` }),
    });
  },
  display: async ({ title, body, channelId, sound }) => {
    await Notifications.scheduleNotificationAsync({
      content: { title, body, sound: sound ? `${sound}.wav` : true },
      trigger: platformName() === 'android' ? { channelId } : null,
    });
  },
} satisfies Push;
