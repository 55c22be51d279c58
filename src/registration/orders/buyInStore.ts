import { showAlert } from '../../platform/alert';
import { appStore } from '../../platform/appStore';
import type { StoreFailure } from '../../platform/appStore.types';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';
import {
  buyIAPSubscription,
  closePendingSubscriptions,
  loadStore,
} from '../inAppPurchases/phoneStore';
import { ordersFor } from '../inAppPurchases/takePurchase';
import type { Order } from '../records';
import { unusedPlan } from '../selectors';
import { storeName } from '../settings';
import { isFlowLeft } from './flow';
import { boughtElsewhere, getPlanStatus } from './planStatus';
import { forgetOrder, saveOrder } from './savedOrders';
import { tellStatus } from './trouble';

const tellFailure = ({ code, message }: StoreFailure) => {
  if (code === 'user-cancelled') return;
  if (code === 'already-owned') showAlert(i18n.t('iap.alreadyPurchased'));
  else showAlert(i18n.t('error'), (code && message) || i18n.t('iap.unknownError'));
};

/** After any other failure the store may have sold the plan, and say so later. */
const isNothingSold = ({ code }: StoreFailure) =>
  code === 'user-cancelled' || code === 'already-owned';

const tellNoStore = () =>
  showAlert(
    i18n.t('iap.errorConnectionStore', { store: storeName }),
    i18n.t('iap.errorConnectionStoreDescription'),
  );

const tellPending = () => showAlert(i18n.t('iap.iapInProgress'));

/**
 * Whether another user of this phone has paid for this product, and waits for his tracker. If he has not,
 * he gives way: two who have asked for the same could not be told apart.
 */
const isAnothers =
  ({ userId }: Order, productId: string): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { orders } = getState().subscriptionReducer;
    const others = ordersFor(productId, orders).filter(other => other.userId !== userId);
    if (others.length === 0) return false;
    if ((await appStore.unfinished()).some(one => one.productId === productId)) return true;
    for (const other of others) dispatch(forgetOrder(other));
    return false;
  };

/** Nothing is bought while something waits that was bought before. Gives what tells the user of it. */
const findLeftOver =
  (order: Order, productId: string): Step<Promise<(() => void) | undefined>> =>
  async dispatch => {
    if (!(await dispatch(loadStore()))) return tellNoStore;
    const taken = await dispatch(closePendingSubscriptions());
    if (taken.includes('unrecorded')) return () => tellFailure({});
    if (taken.includes('pending')) return tellPending;
    if (await dispatch(isAnothers(order, productId)))
      return () => tellFailure({ code: 'already-owned' });
  };

/** Buys the plan in the phone's store, unless the user has one that no tracker uses. */
export const buyInStore =
  (order: Order): Step<Promise<Order | undefined>> =>
  async (dispatch, getState) => {
    const productId = String(order.plan?.id);
    const isBought = () => Boolean(unusedPlan(getState(), order.userId, order.form.uniqueId));
    const paid: Order = { ...order, stage: 'paid', paymentId: 'false' };
    if (isBought()) return paid;

    const tellLeftOver = await dispatch(findLeftOver(order, productId)).catch(() => tellNoStore);
    if (isBought()) return paid;
    if (isFlowLeft()) return;
    if (tellLeftOver) return void tellLeftOver();

    const status = await dispatch(getPlanStatus(order));
    if (status === 'bought') return boughtElsewhere(order);
    if (isFlowLeft()) return;
    if (status !== 'open') return void dispatch(tellStatus(order, status));

    // The saved order tells later who has asked for the purchase.
    await dispatch(saveOrder(order));
    const sale = await dispatch(buyIAPSubscription(productId));
    if (isBought()) return paid;
    if (sale === 'unknown') return;
    if ('isPending' in sale) tellPending();
    if ('taken' in sale) tellFailure({});
    if (!('failure' in sale)) return;
    tellFailure(sale.failure);
    if (isNothingSold(sale.failure)) dispatch(forgetOrder(order));
  };
