import { makeReducer, on, put } from '../store/makeReducer';
import type { SubscriptionState } from './records';
import * as set from './setters';

const initial: SubscriptionState = {
  subscriptions: [],
  iapSubscriptions: [],
  lastSubscriptionId: null,
  pendingPayment: false,
};

/** Purchases belong to the phone's store account, so signing out changes nothing. */
export const subscriptionReducer = makeReducer<SubscriptionState>(initial, [
  on(set.setSuscriptions, put('subscriptions')),
  on(set.setIapSubscriptions, put('iapSubscriptions')),
  on(set.setLastSubscriptionId, put('lastSubscriptionId')),
  on(set.setPendingIapPayment, put('pendingPayment')),
]);
