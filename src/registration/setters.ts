import { createAction } from '@reduxjs/toolkit';
import type { StoreProduct } from '../platform/appStore.types';
import * as type from './records';

export const setSuscriptions = createAction<StoreProduct[]>(type.SET_SUBSCRIPTIONS);
export const setIapSubscriptions = createAction<type.StorePurchaseRecord[]>(
  type.SET_IAP_SUBSCRIPTIONS,
);
export const setPendingIapPayment = createAction<boolean>(type.SET_PENDING_IAP_PAYMENT);

/** Replaces the earlier state of this tracker's order. */
export const keepOrder = createAction<type.Order>(type.KEEP_ORDER);
export const dropOrder = createAction<type.Order>(type.DROP_ORDER);
export const keepSoldPlan = createAction<type.SoldPlan>(type.KEEP_SOLD_PLAN);
