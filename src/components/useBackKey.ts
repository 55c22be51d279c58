import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { onBackKey } from '../platform/backKey';
import { useFn } from '../resources/utils/hooks';

/** Calls `onPress` at the phone's back key, as long as no other screen covers this one. */
export const useBackKey = (onPress?: () => void) => {
  const navigation = useNavigation();
  const press = useFn(() => onPress?.());
  const isTaken = Boolean(onPress);
  useEffect(() => {
    if (!isTaken) return;
    return onBackKey(() => {
      // Covered screens stay mounted, but the key is not meant for them.
      if (!navigation.isFocused()) return false;
      press();
      return true;
    });
  }, [isTaken, navigation, press]);
};
