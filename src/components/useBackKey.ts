import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { onBackKey } from '../platform/backKey';
import { useFn } from '../resources/utils/hooks';

/** The phone's back key does this, as long as no other screen covers this one. */
export const useBackKey = (onPress?: () => void) => {
  const navigation = useNavigation();
  const press = useFn(() => onPress?.());
  const isTaken = Boolean(onPress);
  useEffect(() => {
    if (!isTaken) return;
    return onBackKey(() => {
      // The screens below stay mounted, and the key is not meant for them.
      if (!navigation.isFocused()) return false;
      press();
      return true;
    });
  }, [isTaken, navigation, press]);
};
