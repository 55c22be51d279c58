import { useRef } from 'react';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { chatSendTyping } from '../actions';
import type { Conversation } from '../records';

const LASTS_MS = 2000;

/**
 * Gives a function to call with each change of the text. It tells the partner of a direct chat that the user
 * is typing, and after a while that he has stopped, even if he has left the chat by then.
 */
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
    setTimeout(() => tell(false), LASTS_MS);
  };
};
