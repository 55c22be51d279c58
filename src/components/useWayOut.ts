import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { TextKey } from '../resources/i18n';
import { useFn } from '../resources/utils/hooks';
import { useAppSelector } from '../store/hooks';
import { showFailure } from './toast';

/** Closes the screen when what it shows is no more, but only in front of its user. */
export const useWayOut = (isOver: boolean, tell?: () => void) => {
  const { goBack } = useNavigation();
  const isFocused = useIsFocused();
  // Who signs out is led elsewhere.
  const isSignedIn = useAppSelector(state => state.userReducer.data.id !== undefined);
  const leave = useFn(() => {
    tell?.();
    goBack();
  });
  const isDue = isOver && isFocused && isSignedIn;
  useEffect(() => {
    if (isDue) leave();
  }, [isDue, leave]);
};

/** For a team, a group or a contact: ended by somebody else, or on another phone. */
export const useWayOutOfUnlisted = (isListed: boolean, message: TextKey) => {
  // One just joined may not be listed yet.
  const wasListed = useRef(false);
  wasListed.current ||= isListed;
  useWayOut(wasListed.current && !isListed, () => showFailure(message));
};
