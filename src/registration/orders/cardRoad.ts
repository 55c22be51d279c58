/*
 * Takes an order through payment by card. The backend's customer is looked up first, and his setup
 * intent goes into one of two ways to pay: a vehicle's order has a charge opened and comes back as
 * 'paid', another one only has a card left for it and comes back as 'unrecorded'. The last step
 * then creates the plan for such a card, with the customer id that was kept on the order.
 * Undefined means that the order got no further.
 */
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import { createStripeSubscription, createUserStripe } from '../planBackend';
import type { Order } from '../records';
import { endOrder, openCharge } from './charge';
import { store } from './keeping';
import { recordPlan } from './recordPlan';
import { showSheet } from './showSheet';
import { reportTrouble, tell, tellMissingData } from './trouble';

type Customer = NonNullable<Awaited<ReturnType<typeof createUserStripe>>>;

const findCustomer =
  (order: Order): Step<Promise<(Customer & { setupIntent: string }) | undefined>> =>
  async (dispatch, getState) => {
    const customer = await createUserStripe(getState().userReducer.data.mms_user_id);
    // Undefined ends with a message alone, while null goes on to the report below as 'NO
    // mms_user_id'.
    if (customer === undefined) {
      tell(i18n.t('errors.common.message'));
      return;
    }
    if (customer?.setupIntent) return { ...customer, setupIntent: customer.setupIntent };
    tellMissingData();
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

/** A vehicle's first period is charged at once. */
const payVehicle =
  (order: Order, customer: Customer, setup: string): Step<Promise<Order | undefined>> =>
  async dispatch => {
    const opened = await dispatch(openCharge(order, customer));
    if (!opened) return;
    const { order: charged, payment } = opened;
    const outcome = opened.isPaid
      ? 'done'
      : await dispatch(showSheet(charged, customer, payment ? { payment } : { setup }));
    // It has to be the charged copy: endOrder cancels by the subscription id in `charge`. An
    // outcome other than 'over' or 'done' leaves the order and its charge standing.
    if (outcome === 'over') await dispatch(endOrder(charged));
    if (outcome !== 'done') return;
    return { ...charged, stage: 'paid', paymentId: charged.charge?.paymentId };
  };

/** A dog's owner leaves his card for the years after the first one. */
const leaveCard =
  (order: Order, customer: Customer, setup: string): Step<Promise<Order | undefined>> =>
  async dispatch => {
    // Anything but 'done' ends the order. Without a charge on it there is nothing to cancel, so it
    // is forgotten at once.
    const outcome = await dispatch(showSheet(order, customer, { setup }));
    if (outcome === 'done')
      return { ...order, stage: 'unrecorded', customerId: customer.customerId };
    await dispatch(endOrder(order));
  };

export const payByCard =
  (order: Order): Step<Promise<Order | undefined>> =>
  async dispatch => {
    const customer = await dispatch(findCustomer(order));
    if (!customer) return;
    const pay = order.tracker.isVehicle ? payVehicle : leaveCard;
    return dispatch(pay(order, customer, customer.setupIntent));
  };

/** The card is there; now the plan that it will pay. */
export const recordCardPlan =
  (order: Order): Step<Promise<Order | undefined>> =>
  dispatch =>
    dispatch(
      recordPlan(order, async () => {
        const { customerId = '', plan, form } = order;
        const answer = await createStripeSubscription(customerId, Number(plan?.id), form.uniqueId);
        // Data without a setup intent id still counts as success, under '0'. No answer at all
        // leaves the order unchanged.
        if (answer?.data) return { paymentId: answer.data.setupIntentId ?? '0' };
        // Refused again: another card may do.
        if (answer && order.isRecordSent)
          await dispatch(store({ ...order, stage: 'unpaid', isRecordSent: false }));
      }),
    );
