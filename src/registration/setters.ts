import { createAction } from '@reduxjs/toolkit';
import * as type from './records';

export const setSuscriptions = createAction<type.StoreProduct[]>(type.SET_SUBSCRIPTIONS);
export const setIapSubscriptions = createAction<type.StorePurchaseRecord[]>(
  type.SET_IAP_SUBSCRIPTIONS,
);
export const setLastSubscriptionId = createAction<number | null>(type.SET_LAST_SUBSCRIPTION_ID);
export const setPendingIapPayment = createAction<boolean>(type.SET_PENDING_IAP_PAYMENT);
