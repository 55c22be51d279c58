import { showFailure } from '../../components/toast';
import { paymentSheet } from '../../platform/paymentSheet';
import type { ChargeStatus } from '../../platform/paymentSheet.types';
import { secureStore } from '../../platform/secureStore';
import type { Step } from '../../store/types';
import { cancelSubscriptionPayment, createStripeSubscription } from '../planBackend';
import type { Order } from '../records';
import { getPlanStatus } from './planStatus';
import { forgetOrder, secretName } from './savedOrders';

const cancelCharge = async ({ charge }: Order) =>
  !charge?.subscriptionId || (await cancelSubscriptionPayment(charge.subscriptionId));

/** Nothing was paid. The order is forgotten once its charge has ended, so that nobody can pay it later. */
export const endOrder =
  (order: Order): Step<Promise<boolean>> =>
  async dispatch => {
    const isOver = await cancelCharge(order);
    if (isOver) dispatch(forgetOrder(order));
    return isOver;
  };

/**
 * Finds out what has become of the charge that an earlier try has opened. One that was not paid is ended:
 * plans and prices may have changed since.
 */
export const settleCharge =
  (order: Order, publishableKey: string): Step<Promise<Exclude<ChargeStatus, 'open'>>> =>
  async dispatch => {
    if (!order.charge) return 'gone';
    const payment = await secureStore.read(secretName(order)).catch(() => null);
    const status = payment
      ? await paymentSheet.statusOf(payment, publishableKey).catch(() => 'unknown' as const)
      : 'open';
    if (status === 'gone') dispatch(forgetOrder(order));
    if (status !== 'open') return status;
    if (await dispatch(endOrder(order))) return 'gone';
    // What was paid can't be cancelled.
    return (await dispatch(getPlanStatus(order))) === 'bought' ? 'paid' : 'unknown';
  };

/** Opens a charge for the plan's first period; `payment` is the secret with which it can be paid. */
export const openCharge =
  (
    order: Order,
    customerId: string,
  ): Step<Promise<{ order: Order; payment?: string } | undefined>> =>
  async () => {
    const answer = await createStripeSubscription(
      customerId,
      Number(order.plan?.id),
      order.form.uniqueId,
    );
    if (!answer?.data) return;
    const { subscriptionId, paymentIntentId: paymentId, clientSecret: payment } = answer.data;
    const charged = { ...order, charge: { subscriptionId, paymentId } };
    try {
      if (payment) await secureStore.write(secretName(order), payment);
      return { order: charged, payment };
    } catch {
      // After the app's end nobody could tell whether it was paid.
      showFailure('errors.common.message');
      await cancelCharge(charged);
    }
  };
