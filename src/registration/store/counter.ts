import { describeFailure } from '../../api/backendCall';
import { log } from '../../api/log';
import { appStore } from '../../platform/appStore';
import type { StoreFailure, StorePurchase } from '../../platform/appStore.types';
import type { Step } from '../../store/types';
import { lastSubscriptionId$ } from '../selectors';
import { setIapSubscriptions, setPendingIapPayment, setSuscriptions } from '../setters';
import { storeProductIds } from '../settings';
import { buildStorePurchaseRecords, sendMissedLinks } from './actions';
import { type Taken, takePurchase } from './takePurchase';

/** How a purchase has ended that the user has asked for. */
export type Sale = { taken: Taken } | { isPending: true } | { failure: StoreFailure };

type Buyer = { productId: string; answer: (sale: Sale) => void };

let connection: Promise<() => void> | undefined;
let buyer: Buyer | undefined;

const settle =
  (sale: Sale): Step =>
  dispatch => {
    dispatch(setPendingIapPayment(false));
    buyer?.answer(sale);
    buyer = undefined;
  };

/** The store also tells of renewals, and again of what was not finished. */
const onPurchase =
  (purchase: StorePurchase): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = purchase.productId === buyer?.productId;
    if (purchase.isPending) {
      if (isAwaited) dispatch(settle({ isPending: true }));
      return;
    }
    // From here on only the backend is missing, and the user may go.
    if (isAwaited) dispatch(setPendingIapPayment(false));
    const taken = await dispatch(takePurchase(purchase));
    const isNew = taken === 'unrecorded' || lastSubscriptionId$(getState()) !== null;
    if (isAwaited && isNew) dispatch(settle({ taken }));
  };

const onFailure =
  (failure: StoreFailure): Step =>
  dispatch => {
    dispatch(log({ method: 'currentPurchaseError', error: JSON.stringify(failure) }));
    const isPending = failure.code === 'deferred-payment' || failure.code === 'pending';
    dispatch(settle(isPending ? { isPending } : { failure }));
  };

const attempt =
  (method: string, work: () => Promise<unknown>): Step<Promise<void>> =>
  async dispatch => {
    await work().catch(failure => dispatch(log({ method, error: describeFailure(failure) })));
  };

export const loadStorePurchases = (): Step<Promise<void>> => dispatch =>
  dispatch(
    attempt('getAvailablePurchases', async () => {
      dispatch(setIapSubscriptions(buildStorePurchaseRecords(await appStore.active())));
    }),
  );

/** Takes what an earlier run has left: a purchase that nobody recorded would be paid for nothing. */
export const closePendingSubscriptions = (): Step<Promise<Taken[]>> => async dispatch => {
  const left = await appStore.unfinished();
  return Promise.all(left.map(purchase => dispatch(takePurchase(purchase))));
};

const connect = (): Step<Promise<() => void>> => async dispatch => {
  const disconnect = await appStore.connect({
    onPurchase: purchase => dispatch(onPurchase(purchase)),
    onFailure: failure => dispatch(onFailure(failure)),
  });
  const loadProducts = async () =>
    dispatch(setSuscriptions(await appStore.products(storeProductIds)));
  dispatch(loadStorePurchases());
  dispatch(attempt('closePendingSubscriptions', () => dispatch(closePendingSubscriptions())));
  dispatch(sendMissedLinks());
  // Without the products nothing can be bought, so the buyer waits for them.
  await dispatch(attempt('getSubscriptions', loadProducts));
  return disconnect;
};

/** True once the store can be asked. */
export const openCounter = (): Step<Promise<boolean>> => async dispatch => {
  connection ??= dispatch(connect());
  try {
    await connection;
    return true;
  } catch (failure) {
    connection = undefined;
    dispatch(log({ method: 'initConnectionError', error: describeFailure(failure) }));
    return false;
  }
};

export const closeCounter = () => {
  connection?.then(disconnect => disconnect()).catch(() => undefined);
  connection = undefined;
};

/** Opens the store's own page for this product, and ends when it is known how that went. */
export const sell =
  (productId: string): Step<Promise<Sale>> =>
  (dispatch, getState) => {
    const { subscriptions } = getState().subscriptionReducer;
    const product = subscriptions.find(one => one.productId === productId);
    return new Promise<Sale>(answer => {
      const asking = { productId, answer };
      buyer = asking;
      dispatch(setPendingIapPayment(true));
      const asked = product ? appStore.buy(product) : Promise.reject({});
      // An iPhone tells its listener, too.
      asked.catch(failure => buyer === asking && dispatch(onFailure(failure)));
    });
  };
