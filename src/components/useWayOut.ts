import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { TextKey } from '../resources/i18n';
import { useFn } from '../resources/utils/hooks';
import { useAppSelector } from '../store/hooks';
import { showFailure } from './toast';

/** Closes the screen when what it shows no longer exists, but only while the user looks at it. */
export const useWayOut = (isOver: boolean, tell?: () => void) => {
  const { goBack } = useNavigation();
  const isFocused = useIsFocused();
  // A user who signs out is led elsewhere.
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

/**
 * Closes the screen of a team, a group or a contact that somebody else has ended, or the user on
 * another phone.
 */
export const useWayOutOfUnlisted = (isListed: boolean, message: TextKey) => {
  // A team or group that was just joined may not be listed yet.
  const wasListed = useRef(false);
  wasListed.current ||= isListed;
  useWayOut(wasListed.current && !isListed, () => showFailure(message));
};
