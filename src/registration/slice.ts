/*
 * Keeps the store's products and purchases, the pending payment flag, the orders and the sold
 * plans, where a newly kept order or sold plan replaces its earlier entry and goes to the end, so
 * the last entry is the newest.
 */
import { makeReducer, on, put } from '../store/makeReducer';
import type { Order, SubscriptionState } from './records';
import * as set from './setters';

const initial: SubscriptionState = {
  subscriptions: [],
  iapSubscriptions: [],
  pendingPayment: false,
  orders: [],
  soldPlans: [],
};

/**
 * An order is identified by user and IMEI together. Two users may each have an order for the same
 * IMEI, and keeping or dropping one leaves the other alone.
 */
const isOther = (one: Order) => (other: Order) =>
  one.userId !== other.userId || one.form.uniqueId !== other.form.uniqueId;

/** What was paid stays with the phone, so signing out changes nothing. */
export const subscriptionReducer = makeReducer<SubscriptionState>(initial, [
  on(set.setSuscriptions, put('subscriptions')),
  on(set.setIapSubscriptions, put('iapSubscriptions')),
  on(set.setPendingIapPayment, put('pendingPayment')),
  on(set.keepOrder, (state, order) => ({
    ...state,
    orders: [...state.orders.filter(isOther(order)), order],
  })),
  on(set.dropOrder, (state, order) => ({ ...state, orders: state.orders.filter(isOther(order)) })),
  on(set.keepSoldPlan, (state, plan) => ({
    ...state,
    soldPlans: [
      ...state.soldPlans.filter(({ transactionId }) => transactionId !== plan.transactionId),
      plan,
    ],
  })),
]);
