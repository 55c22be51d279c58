import { useRef } from 'react';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { chatSendTyping } from '../actions';
import type { Conversation } from '../records';

const LASTS = 2000;

/** Tells the partner of a direct chat, at most once in a while. Its end is told after leaving, too. */
export const useTyping = (to: Conversation) => {
  const dispatch = useAppDispatch();
  const isTold = useRef(false);
  const isConnected = useAppSelector(s => s.settingsReducer.hasNetworkConnection);
  const tell = (isTyping: boolean) => {
    isTold.current = isTyping;
    dispatch(chatSendTyping(to, isTyping));
  };
  return () => {
    if (to.kind !== 'user' || isTold.current || !isConnected) return;
    tell(true);
    setTimeout(() => tell(false), LASTS);
  };
};
