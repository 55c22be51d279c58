import { makeReducer, put } from '../store/makeReducer';
import {
  SET_IAP_SUBSCRIPTIONS,
  SET_LAST_SUBSCRIPTION_ID,
  SET_PENDING_IAP_PAYMENT,
  SET_SUBSCRIPTIONS,
  type SubscriptionState,
} from './records';

const initial: SubscriptionState = {
  subscriptions: [],
  iapSubscriptions: [],
  lastSubscriptionId: null,
  pendingPayment: false,
};

/** Purchases belong to the phone's store account, so signing out changes nothing. */
export const subscriptionReducer = makeReducer<SubscriptionState>(initial, {
  [SET_SUBSCRIPTIONS]: put('subscriptions'),
  [SET_IAP_SUBSCRIPTIONS]: put('iapSubscriptions'),
  [SET_LAST_SUBSCRIPTION_ID]: put('lastSubscriptionId'),
  [SET_PENDING_IAP_PAYMENT]: put('pendingPayment'),
});
