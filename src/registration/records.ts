import type { ImageStyle } from 'react-native';

export const SET_SUBSCRIPTIONS = 'SET_SUBSCRIPTIONS';
export const SET_IAP_SUBSCRIPTIONS = 'SET_IAP_SUBSCRIPTIONS';
export const SET_LAST_SUBSCRIPTION_ID = 'SET_LAST_SUBSCRIPTION_ID';
export const SET_PENDING_IAP_PAYMENT = 'SET_PENDING_IAP_PAYMENT';

/** What a new tracker is registered with. */
export type RegistrationForm = {
  name: string;
  /** Empty for a photo. */
  icon: string;
  /** The IMEI. */
  uniqueId: string;
  model: string;
  phone: string;
  color: string;
};

/** A subscription that the phone's store sells, with the price data that the store gives. */
export type StoreProduct = { productId: string; [detail: string]: unknown };

/** One purchase of the phone's store account, as the list of subscriptions shows it. */
export type StorePurchaseRecord = {
  activation_date: Date | string;
  expiry_date: Date | string;
  productId: string;
  /** iOS only: the purchase from which this one renews. */
  identifier?: string;
  transactionId: string;
  isExpired: boolean;
  device_id: string;
  model: string;
  imei: string;
  style: ImageStyle;
  image: string;
};

export type SubscriptionState = {
  subscriptions: StoreProduct[];
  iapSubscriptions: StorePurchaseRecord[];
  /** The last store purchase that the backend knows and that no tracker has yet. */
  lastSubscriptionId: number | null;
  pendingPayment: boolean;
};
