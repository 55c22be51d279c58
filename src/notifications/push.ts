import { registerPhone } from '../account/pushToken';
import { setToken } from '../account/setters';
import { log } from '../api/log';
import { note } from '../api/note';
import { deviceInfo } from '../platform/deviceInfo';
import { push } from '../platform/push';
import type { PushMessage } from '../platform/push.types';
import { i18n } from '../resources/i18n';
import type { Step } from '../store/types';
import { createChannels, MISCELLANEOUS, pushChannelMap } from './channels';

/** Channels whose messages have the app's own sound on an iPhone. On Android each channel has its own. */
const loud = [
  'hunt_alerts',
  'barking',
  'geofence_exit',
  'speed',
  'standing',
  'low_battery',
  'power_off',
];

export const onMessageReceived =
  (message: PushMessage): Step<Promise<void>> =>
  async dispatch => {
    try {
      const { notification, data } = message;
      if (!notification) throw new Error('Missing notification!');
      const channelId = pushChannelMap.get(data?.type) ?? MISCELLANEOUS;
      const sound = loud.includes(channelId) ? 'aegfun' : undefined;
      await push.display({ ...notification, channelId, sound });
    } catch (failure) {
      const { message: text = 'error', code = '400' } = failure as {
        message?: string;
        code?: string;
      };
      dispatch(
        log({
          method: 'onMessageReceived',
          payload: JSON.stringify({ message }),
          error: JSON.stringify({ message: text, code }),
        }),
      );
    }
  };

/**
 * Registers the phone anew when its token changes while a user is signed in. A sign-in asks for the token
 * itself.
 */
const takeToken =
  (token: string): Step =>
  (dispatch, getState) => {
    const { token: known, data } = getState().userReducer;
    if (!data.id || token === known) return;
    dispatch(setToken(token));
    dispatch(registerPhone());
  };

/** Gets the phone ready for push messages, unless it is an emulator: these get none. */
const onAppBootstrap =
  (restored: Promise<unknown>): Step<Promise<void>> =>
  async (dispatch, getState) => {
    await restored;
    if (await deviceInfo.isEmulator()) return;
    const take = (token: string) => dispatch(takeToken(token));
    push.onToken(take);
    // Only for a signed-in user: asking for the token makes a phone receive messages, and some may still come
    // for a user who has signed out.
    if (getState().userReducer.data.id) push.token().then(take, () => undefined);
    // The phone may have started the app without its screens, which otherwise set the language.
    await i18n.changeLanguage(getState().settingsReducer.language);
    await createChannels();
  };

/**
 * Called at the very start, before anything is waited for: the phone may have started the app for a message.
 */
export const notificationInitialisation =
  (restored: Promise<unknown>): Step =>
  (dispatch, getState) => {
    push.onMessage(async message => {
      await restored;
      // The backend may not have heard yet that the user has signed out.
      if (getState().userReducer.data.id) await dispatch(onMessageReceived(message));
    });
    dispatch(onAppBootstrap(restored)).catch(failure =>
      note('Push messages have no channels', failure),
    );
  };
