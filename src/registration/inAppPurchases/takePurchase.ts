import { appStore } from '../../platform/appStore';
import type { StorePurchase } from '../../platform/appStore.types';
import { dayjs } from '../../resources/dates';
import { saveState } from '../../store/persistence';
import type { Step } from '../../store/types';
import { offerPaidOrder } from '../orders/offerPaidOrder';
import type { Order } from '../records';
import { keepSoldPlan } from '../setters';
import { logSubscription } from './actions';

/** "unrecorded" while the backend does not know of a purchase; then it waits in the store. */
export type Taken = 'recorded' | 'unrecorded' | 'pending' | 'ignored';

/** The orders of users who have asked the store for this product, and may have paid. */
export const ordersFor = (productId: string, orders: Order[]) =>
  orders.filter(
    ({ paidBy, stage, plan }) => paidBy === 'store' && stage === 'unpaid' && plan?.id === productId,
  );

const isRenewal = ({ originalId, boughtAt }: StorePurchase) =>
  originalId !== undefined && dayjs(boughtAt).isBefore(dayjs().subtract(1, 'day').startOf('day'));

const record =
  (purchase: StorePurchase, userId: number): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { subscriptions, orders } = getState().subscriptionReducer;
    const { transactionId, productId } = purchase;
    const product = subscriptions.find(one => one.productId === productId);
    const subscriptionId = await dispatch(logSubscription(purchase, product));
    if (subscriptionId === false) return false;
    // An order is saved anew before the store is asked, so the last one was meant.
    const order = ordersFor(productId, orders).findLast(one => one.userId === userId);
    const imei = order?.form.uniqueId;
    dispatch(keepSoldPlan({ transactionId, productId, userId, subscriptionId, imei }));
    await saveState();
    // What was pending for days is paid at any time.
    dispatch(offerPaidOrder());
    return true;
  };

const take =
  (purchase: StorePurchase): Step<Promise<Taken>> =>
  async (dispatch, getState) => {
    if (purchase.isPending) return 'pending';
    const { subscriptionReducer, userReducer } = getState();
    const { orders, soldPlans } = subscriptionReducer;
    const userId = Number(userReducer.data.id);
    const buyers = ordersFor(purchase.productId, orders).map(order => order.userId);
    // A purchase that another user of this phone has asked for waits for that user.
    if (!purchase.receipt || (buyers.length > 0 && !buyers.includes(userId))) return 'ignored';

    const isKnown = soldPlans.some(({ transactionId }) => transactionId === purchase.transactionId);
    const isOwed = !isKnown && (buyers.length > 0 || !isRenewal(purchase));
    if (isOwed && !(await dispatch(record(purchase, userId)))) return 'unrecorded';
    // The store tells of an unfinished purchase again at the next start; it is in `soldPlans` by then.
    await appStore.finish(purchase).catch(() => undefined);
    return isOwed || isKnown ? 'recorded' : 'ignored';
  };

let last: Promise<unknown> = Promise.resolve();

/**
 * Takes what the store has sold: the backend records it first, and only then the store hears that all is
 * done. One after the other, for the store may tell twice of the same purchase.
 */
export const takePurchase =
  (purchase: StorePurchase): Step<Promise<Taken>> =>
  dispatch => {
    const taken = last.then(() => dispatch(take(purchase)));
    last = taken.catch(() => undefined);
    return taken;
  };
