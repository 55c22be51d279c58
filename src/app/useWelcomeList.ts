import { useEffect } from 'react';
import { setNotificationVisible, setNotificationWelcomeStatus } from '../notifications/setters';
import { useAppDispatch } from '../store/hooks';
import type { Step } from '../store/types';

const welcome = (): Step => (dispatch, getState) => {
  if (!getState().notificationReducer.isNotificationWelcome) return;
  dispatch(setNotificationWelcomeStatus(false));
  dispatch(setNotificationVisible(true));
};

/** The notification list opens by itself once, when the map is first seen after installation. */
export const useWelcomeList = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(welcome());
  }, [dispatch]);
};
