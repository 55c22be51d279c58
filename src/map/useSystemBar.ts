import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';

/**
 * Points below which the map's lower parts must not stand: Android's buttons cover what is there, an
 * iPhone's line leaves room beside it.
 */
export const useSystemBar = () => {
  const { bottom } = useSafeAreaInsets();
  return platformName() === 'ios' ? 0 : bottom;
};
