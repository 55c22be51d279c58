/*
 * Hands the back key to React Native's BackHandler and turns its subscription into a plain
 * function that ends it.
 */
import { BackHandler } from 'react-native';
import type { BackKey } from './backKey.types';

export const onBackKey = (handler => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}) satisfies BackKey['onBackKey'];

export const exitApp = (() => BackHandler.exitApp()) satisfies BackKey['exitApp'];
