import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { createStripeSubscription, createUserStripe } from '../planBackend';
import type { Order } from '../records';
import { endOrder, openCharge, settleCharge } from './charge';
import { isFlowLeft, runAlone } from './flow';
import { boughtElsewhere, getPlanStatus } from './planStatus';
import { recordPlan } from './recordPlan';
import { forgetOrder, saveOrder } from './savedOrders';
import { showSheet } from './showSheet';
import { reportTrouble, tell, tellMissingData, tellStatus } from './trouble';

type Customer = NonNullable<Awaited<ReturnType<typeof createUserStripe>>>;

const findCustomer =
  (order: Order): Step<Promise<(Customer & { setupIntent: string }) | undefined>> =>
  async (dispatch, getState) => {
    const customer = await createUserStripe(getState().userReducer.data.mms_user_id);
    if (customer?.setupIntent) return { ...customer, setupIntent: customer.setupIntent };
    if (customer === undefined) {
      if (!isFlowLeft()) tell(i18n.t('errors.common.message'));
      return;
    }
    if (!isFlowLeft()) tellMissingData();
    const trouble = customer
      ? {
          at: 'clientSecret',
          error: 'Missing client secret',
          reported: 'Order data missing. Missing client secret',
          customerId: customer.customerId,
        }
      : { at: 'miss mms_user_id', error: 'Missing mmsUserId', reported: 'NO mms_user_id' };
    dispatch(reportTrouble(order, trouble));
  };

const paid = (order: Order): Order => ({
  ...order,
  stage: 'paid',
  paymentId: order.charge?.paymentId,
});

/** A vehicle's first period is charged at once. */
const payVehicle =
  (order: Order, customer: Customer, setup: string): Step<Promise<Order | undefined>> =>
  async dispatch => {
    const opened = await dispatch(openCharge(order, customer.customerId));
    if (!opened) return;
    const { order: charged, payment } = opened;
    const secret = payment ? { payment } : { setup };
    const outcome = await dispatch(showSheet(charged, customer, secret));
    if (outcome === 'done') return paid(charged);
    if (outcome === 'over') await dispatch(endOrder(charged));
  };

/** A dog's owner leaves his card for the years after the first one. */
const leaveCard =
  (order: Order, customer: Customer, setup: string): Step<Promise<Order | undefined>> =>
  async dispatch => {
    const outcome = await dispatch(showSheet(order, customer, { setup }));
    if (outcome === 'done')
      return { ...order, stage: 'unrecorded', customerId: customer.customerId };
    await dispatch(endOrder(order));
  };

/**
 * Nobody pays for a tracker that has its plan by now, from an earlier try or from another phone, and nobody
 * another price than the one that he has seen.
 */
export const payByCard =
  (order: Order): Step<Promise<Order | undefined>> =>
  async dispatch => {
    // Both requests at once: on a weak signal each answer takes its time.
    const asked = dispatch(getPlanStatus(order));
    const customer = await dispatch(findCustomer(order));
    if (!customer) return;
    const charge = await dispatch(settleCharge(order, customer.publishableKey));
    if (charge === 'paid') return paid(order);
    const status = charge === 'gone' ? await asked : undefined;
    if (status === 'bought') return boughtElsewhere(order);
    if (isFlowLeft()) return;
    if (status === 'open') {
      const pay = order.tracker.isVehicle ? payVehicle : leaveCard;
      return dispatch(pay({ ...order, charge: undefined }, customer, customer.setupIntent));
    }
    dispatch(tellStatus(order, status));
  };

/**
 * The app may have ended while the payment sheet was open. After this an order is only left if it was paid,
 * or nobody can say.
 */
export const settleOrder =
  (order: Order): Step<Promise<void>> =>
  async (dispatch, getState) => {
    if (order.paidBy !== 'card' || order.stage !== 'unpaid') return;
    await runAlone(async () => {
      if (!order.charge) return dispatch(forgetOrder(order));
      const customer = await createUserStripe(getState().userReducer.data.mms_user_id);
      if (!customer) return;
      const charge = await dispatch(settleCharge(order, customer.publishableKey));
      if (charge === 'paid') await dispatch(saveOrder(paid(order)));
    });
  };

/** Has the backend record the plan for which the user has left his card. */
export const recordCardPlan =
  (order: Order): Step<Promise<Order | undefined>> =>
  dispatch =>
    dispatch(
      recordPlan(order, async () => {
        const { customerId = '', plan, form } = order;
        const answer = await createStripeSubscription(customerId, Number(plan?.id), form.uniqueId);
        if (answer?.data) return { paymentId: answer.data.setupIntentId ?? '0' };
        // After a refusal the user may try another card.
        if (answer) dispatch(forgetOrder(order));
      }),
    );
