import { useEffect } from 'react';
import { useAppState } from '../../components/AppStateProvider';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { markMissed } from '../messages/seen';
import { sendUnsent } from './outbox';

/** Sends waiting texts and missed "seen" marks as soon as there is a connection, whichever screen is open. */
export const Outbox = () => {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const isConnected = useAppSelector(s => s.settingsReducer.hasNetworkConnection);
  const hasSocket = useAppSelector(s => s.settingsReducer.socketsConnected);
  const isWaiting = useAppSelector(s =>
    s.chatReducer.unsentTexts.some(({ answer }) => answer !== 'refused'),
  );
  const mayTry = isActive && Boolean(isConnected);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a socket that opens shows that calls get through
  useEffect(() => {
    if (!mayTry) return;
    dispatch(sendUnsent());
    dispatch(markMissed());
  }, [dispatch, mayTry, hasSocket]);
  // On a weak signal the phone stays connected, so no change of the connection starts the next try.
  useInterval(() => dispatch(sendUnsent()), mayTry && isWaiting ? INTERVALS.long : null);
  return null;
};
