import type { PullToRefresh } from './pullToRefresh.types';

/**
 * Browsers don't know the gesture, and react-native-web's substitute would turn the list upside
 * down once more.
 */
export const pullToRefresh: PullToRefresh = () => undefined;
