/*
 * Ties one realtime socket to the state of the app and draws nothing. The socket's callbacks hand
 * each message to the listener, write the connected flag to the store and, after a gap, fetch the
 * lists that may have changed. Effects steer it from the other side: one opens it while the app is
 * in front and closes it afterwards, one shortens the wait once the network is back, and one
 * carries out a reconnect asked for through the store.
 */
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { NODEJS_URL, SOCKET_SCHEME } from '../../api/config';
import { log } from '../../api/log';
import { refreshAll } from '../../api/refreshAll';
import { useAppState } from '../../components/AppStateProvider';
import { showAlert } from '../../platform/alert';
import { restartApp } from '../../platform/restartApp';
import { i18n } from '../../resources/i18n';
import { useConstant } from '../../resources/utils';
import { reconnectAbly, setSocketsConnected } from '../../settings/setters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { createSocket } from './createSocket';
import { missedRefreshes, readMessage } from './refreshes';
import { useAblyMessageListener } from './useAblyMessageListener';

const offerRestart = (onRefused: () => void, onAccepted: () => void) =>
  showAlert(
    i18n.t('error'),
    i18n.t('noSocketConnection'),
    [
      { text: i18n.t('ok'), style: 'cancel', onPress: onRefused },
      { text: i18n.t('button.restartApp'), onPress: onAccepted },
    ],
    { cancelable: true },
  );

const useSocket = () => {
  const dispatch = useAppDispatch();
  const listener = useAblyMessageListener();
  const store = useStore<RootState>();
  return useConstant(() => {
    // Set when the user refuses the restart, and cleared by the next successful connection. Until
    // then, further rounds of failed retries, such as one begun by `hurry`, end without an alert.
    let isMuted = false;
    // False at first, so the first connection fetches nothing extra. A drop makes it true, and the
    // next connection then refreshes. The app's own close counts as a drop too.
    let wasAway = false;
    // Without a network the app could not sign in again, and the hunter would lose his map.
    const restart = () =>
      store.getState().settingsReducer.hasNetworkConnection ? restartApp() : socket.reconnect();
    const socket = createSocket({
      onMessage: text => listener(readMessage(text)),
      onConnected: connected => {
        if (connected) isMuted = false;
        dispatch(setSocketsConnected(connected));
        // Also what the map has asked for as the app came back: that request may have got lost, or have
        // come before the news.
        if (connected && wasAway) dispatch(refreshAll(missedRefreshes()));
        // Must come after the check above, which needs the value from before this change.
        wasAway = !connected;
      },
      // By then the pauses were 3, 6, 12, 24 and 48 seconds and five times 60, together about six
      // and a half minutes.
      onGivenUp: () => {
        if (isMuted) return;
        const error = JSON.stringify({ error: 'Max reconnect attempts reached' });
        dispatch(log({ method: 'onSocketsReconnection', error }));
        offerRestart(() => {
          isMuted = true;
        }, restart);
      },
    });
    return socket;
  });
};

/** Keeps the realtime socket open while the app is in front. */
export const Sockets = () => {
  const dispatch = useAppDispatch();
  const socket = useSocket();
  const isActive = useAppState() === 'active';
  const userId = useAppSelector(({ userReducer }) => userReducer.data.id);
  const { deviceUniqueId, shouldAblyReconnect, hasNetworkConnection } = useAppSelector(
    s => s.settingsReducer,
  );

  useEffect(() => {
    if (!isActive) return;
    const query = `userId=${userId}&deviceId=${encodeURIComponent(deviceUniqueId)}`;
    socket.connect(`${SOCKET_SCHEME}://${NODEJS_URL}?${query}`);
    // Closing has to come before the next `connect`: while the old socket is still connecting or
    // open, `connect` would note the new address but go on using the old connection.
    return socket.close;
  }, [socket, isActive, userId, deviceUniqueId]);

  useEffect(() => {
    // Does nothing while a socket is connecting or open, or when the app has closed it.
    if (hasNetworkConnection) socket.hurry();
  }, [socket, hasNetworkConnection]);

  useEffect(() => {
    if (!shouldAblyReconnect) return;
    // Lowered first, so that the next request is a change again and runs this effect. The run
    // caused by lowering it returns at once.
    dispatch(reconnectAbly(false));
    socket.reconnect();
  }, [socket, dispatch, shouldAblyReconnect]);

  return null;
};
