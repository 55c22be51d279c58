import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useFn } from '../resources/utils/hooks';
import { useAppSelector } from '../store/hooks';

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
