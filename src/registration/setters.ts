import { setter } from '../store/setter';
import {
  SET_IAP_SUBSCRIPTIONS,
  SET_LAST_SUBSCRIPTION_ID,
  SET_PENDING_IAP_PAYMENT,
  SET_SUBSCRIPTIONS,
  type StoreProduct,
  type StorePurchaseRecord,
} from './records';

export const setSuscriptions = setter<StoreProduct[]>(SET_SUBSCRIPTIONS);
export const setIapSubscriptions = setter<StorePurchaseRecord[]>(SET_IAP_SUBSCRIPTIONS);
export const setLastSubscriptionId = setter<number | null>(SET_LAST_SUBSCRIPTION_ID);
export const setPendingIapPayment = setter<boolean>(SET_PENDING_IAP_PAYMENT);
