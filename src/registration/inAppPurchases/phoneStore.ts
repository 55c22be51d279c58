import { describeFailure } from '../../api/backendCall';
import { log } from '../../api/log';
import { appStore } from '../../platform/appStore';
import type { StoreFailure, StorePurchase } from '../../platform/appStore.types';
import type { Step } from '../../store/types';
import { setIapSubscriptions, setPendingIapPayment, setSuscriptions } from '../setters';
import { storeProductIds } from '../settings';
import { buildStorePurchaseRecords, sendMissedLinks } from './actions';
import { type Taken, takePurchase } from './takePurchase';

/** How a purchase has ended; unknown when the user has signed out meanwhile. */
type Sale = { taken: Taken } | { isPending: true } | { failure: StoreFailure } | 'unknown';

type Buyer = {
  productId: string;
  /** Whether this purchase was made before the store was asked. */
  isKnown: (transactionId?: string) => boolean;
  answer: (sale: Sale) => void;
};

let connection: Promise<() => void> | undefined;
let buyer: Buyer | undefined;

const settle = (sale: Sale) => {
  buyer?.answer(sale);
  buyer = undefined;
};

/** The store also tells of renewals, and again of what was not finished. */
const onPurchase =
  (purchase: StorePurchase): Step<Promise<void>> =>
  async dispatch => {
    const { productId, transactionId } = purchase;
    const isAwaited = productId === buyer?.productId && !buyer.isKnown(transactionId);
    if (purchase.isPending) {
      if (isAwaited) settle({ isPending: true });
      return;
    }
    // From here on only the backend is missing, and the user may go.
    if (isAwaited) dispatch(setPendingIapPayment(false));
    const taken = await dispatch(takePurchase(purchase));
    if (isAwaited) settle({ taken });
  };

const onFailure =
  (failure: StoreFailure): Step =>
  dispatch => {
    dispatch(log({ method: 'currentPurchaseError', error: JSON.stringify(failure) }));
    const isPending = failure.code === 'deferred-payment' || failure.code === 'pending';
    settle(isPending ? { isPending } : { failure });
  };

const attempt =
  (method: string, work: () => Promise<unknown>): Step<Promise<boolean>> =>
  async dispatch => {
    try {
      await work();
      return true;
    } catch (failure) {
      dispatch(log({ method, error: describeFailure(failure) }));
      return false;
    }
  };

const loadProducts = (): Step<Promise<boolean>> => dispatch =>
  dispatch(
    attempt('getSubscriptions', async () => {
      dispatch(setSuscriptions(await appStore.products(storeProductIds)));
    }),
  );

export const loadStorePurchases = (): Step<Promise<boolean>> => dispatch =>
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
  dispatch(loadProducts());
  dispatch(loadStorePurchases());
  dispatch(attempt('closePendingSubscriptions', () => dispatch(closePendingSubscriptions())));
  dispatch(sendMissedLinks());
  return disconnect;
};

/** True once the store can be asked. */
export const connectStore = (): Step<Promise<boolean>> => async dispatch => {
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

/** Loads the store's products and the purchases of its account. True when both have come. */
export const loadStore = (): Step<Promise<boolean>> => async dispatch => {
  if (!(await dispatch(connectStore()))) return false;
  const loaded = await Promise.all([dispatch(loadProducts()), dispatch(loadStorePurchases())]);
  return loaded.every(Boolean);
};

export const disconnectStore = () => {
  connection?.then(disconnect => disconnect()).catch(() => undefined);
  connection = undefined;
  settle('unknown');
};

/** Opens the store's own page for this product, and ends when it is known how that went. */
export const buyIAPSubscription =
  (productId: string): Step<Promise<Sale>> =>
  async (dispatch, getState) => {
    const { subscriptions, soldPlans } = getState().subscriptionReducer;
    const product = subscriptions.find(one => one.productId === productId);
    const isKnown = (id?: string) => soldPlans.some(plan => plan.transactionId === id);
    dispatch(setPendingIapPayment(true));
    const sale = await new Promise<Sale>(answer => {
      const asking = { productId, isKnown, answer };
      buyer = asking;
      const fail = (failure: StoreFailure) => buyer === asking && dispatch(onFailure(failure));
      const asked = product ? appStore.buy(product) : Promise.reject({});
      // An iPhone answers with the earlier purchase when its account has the product already.
      asked.then(id => isKnown(id) && fail({ code: 'already-owned' }), fail);
    });
    dispatch(setPendingIapPayment(false));
    return sale;
  };
