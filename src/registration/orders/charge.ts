import { showFailure } from '../../components/toast';
import { paymentSheet } from '../../platform/paymentSheet';
import type { ChargeStatus } from '../../platform/paymentSheet.types';
import { secureStore } from '../../platform/secureStore';
import type { Step } from '../../store/types';
import { cancelSubscriptionPayment, createStripeSubscription } from '../planBackend';
import type { Order } from '../records';
import { forget, secretName } from './keeping';
import { isRecorded } from './recordPlan';

const cancelCharge = async ({ charge }: Order) =>
  !charge?.subscriptionId || (await cancelSubscriptionPayment(charge.subscriptionId));

/** What has become of a charge that an earlier try has opened. */
const look =
  (order: Order, payment: string | null, publishableKey: string): Step<Promise<ChargeStatus>> =>
  async dispatch => {
    const { charge, plan } = order;
    if (!charge) return 'gone';
    const isWanted = charge.planId === plan?.id;
    if (isWanted && !charge.isDue) return 'open';
    if (isWanted && payment)
      return paymentSheet.statusOf(payment, publishableKey).catch(() => 'unknown');
    // The user has chosen another plan, or the secret is lost. What was paid can't be cancelled.
    if (await cancelCharge(order)) return 'gone';
    return (await dispatch(isRecorded(order))) ? 'paid' : 'unknown';
  };

type Opened = {
  order: Order;
  /** The secret with which it can be paid, if something is due at once. */
  payment?: string | null;
  isPaid: boolean;
};

const openNew =
  (order: Order, customerId: string): Step<Promise<Opened | undefined>> =>
  async () => {
    const planId = order.plan?.id;
    const answer = await createStripeSubscription(customerId, Number(planId), order.form.uniqueId);
    if (!answer?.data) return;
    const { subscriptionId, paymentIntentId: paymentId, clientSecret: payment } = answer.data;
    const charge = { planId, subscriptionId, paymentId, isDue: Boolean(payment) };
    const charged = { ...order, charge };
    try {
      if (payment) await secureStore.write(secretName(order), payment);
      return { order: charged, payment, isPaid: false };
    } catch {
      // After the app's end nobody could tell whether it was paid.
      showFailure('errors.common.message');
      await cancelCharge(charged);
    }
  };

/**
 * The order with a charge that can be paid, or was paid already. A new one is only opened when the last one
 * can't be paid any more.
 */
export const openCharge =
  (
    order: Order,
    { customerId, publishableKey }: { customerId: string; publishableKey: string },
  ): Step<Promise<Opened | undefined>> =>
  async dispatch => {
    const payment = order.charge && (await secureStore.read(secretName(order)).catch(() => null));
    const state = await dispatch(look(order, payment ?? null, publishableKey));
    if (state === 'gone') return dispatch(openNew(order, customerId));
    if (state !== 'unknown') return { order, payment, isPaid: state === 'paid' };
    showFailure('errors.common.message');
  };

/** Nothing was paid. The order is forgotten once its charge has ended, so that none is left behind. */
export const endOrder =
  (order: Order): Step<Promise<void>> =>
  async dispatch => {
    if (!(await cancelCharge(order))) return;
    dispatch(forget(order));
  };
