import { isAvailableAsync, requestReview, storeUrl } from 'expo-store-review';
import { Linking } from 'react-native';
import { buildSetting } from './buildSetting';
import type { RateInStore } from './rateInStore.types';

const isDone = (step: Promise<unknown>) =>
  step.then(
    () => true,
    () => false,
  );

/**
 * The store's dialog opens within the app where it can, else the store's page; without a store the
 * maker's own page.
 */
export const rateInStore: RateInStore = async () => {
  if ((await isAvailableAsync()) && (await isDone(requestReview()))) return true;
  for (const page of [storeUrl(), buildSetting('RATING_URL')])
    if (page && (await isDone(Linking.openURL(page)))) return true;
  return false;
};
