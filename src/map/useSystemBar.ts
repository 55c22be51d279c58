import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';

/**
 * Points at the foot of the screen that the map's panels and buttons leave free. Android's buttons
 * cover what lies there; the line of an iPhone leaves room beside it.
 */
export const useSystemBar = () => {
  const { bottom } = useSafeAreaInsets();
  return platformName() === 'ios' ? 0 : bottom;
};
