import { isAvailableAsync, requestReview, storeUrl } from 'expo-store-review';
import { Linking } from 'react-native';
import { buildSetting } from './buildSetting';
import type { RateInStore } from './rateInStore.types';

const isDone = (step: Promise<unknown>) =>
  step.then(
    () => true,
    () => false,
  );

/** Best within the app, else on the store's page, and without a store on the maker's own. */
export const rateInStore: RateInStore = async () => {
  if ((await isAvailableAsync()) && (await isDone(requestReview()))) return true;
  for (const page of [storeUrl(), buildSetting('RATING_URL')])
    if (page && (await isDone(Linking.openURL(page)))) return true;
  return false;
};
