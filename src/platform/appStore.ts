/*
 * Sells subscriptions through expo-iap and gives the two phone stores one shape. Products and
 * purchases arrive in Apple's or Google's form and leave as `StoreProduct` and `StorePurchase`,
 * which also carry what `buy` and `finish` need later. `connect` has to come first, because the
 * other calls use the connection that it opens. `buy` starts a sale, and the listeners of
 * `connect` report how it went.
 */
import {
  endConnection,
  fetchProducts,
  finishTransaction,
  getAvailablePurchases,
  getPendingTransactionsIOS,
  initConnection,
  type ProductSubscription,
  type Purchase,
  type PurchaseAndroid,
  type PurchaseIOS,
  purchaseErrorListener,
  purchaseUpdatedListener,
  requestPurchase,
} from 'expo-iap';
import type { AppStore, StoreProduct, StorePurchase } from './appStore.types';
import { platformName } from './platformName';

const isIphone = () => platformName() === 'ios';

/** "399.00" of "SEK 399.00". */
const amountIn = (price: string) => /\d(.*\d)?/.exec(price)?.[0].replace(/[^\d.,]/g, '');

const toProduct = (product: ProductSubscription): StoreProduct => {
  const { id: productId, displayPrice, price, currency, subscriptionOffers } = product;
  if (product.platform === 'ios')
    return { productId, displayPrice, price: String(price ?? '0.00'), currencyCode: currency };
  // The first offer is the one used, both for the price and for the token that `buy` sends.
  const [offer] = subscriptionOffers ?? [];
  const phases = offer?.pricingPhasesAndroid?.pricingPhaseList ?? [];
  // The phases follow each other in time, so the last has the lasting price: "SEK 0.00" and then
  // "SEK 399.00" gives "399.00" as `price`. Without phases it is "0.00".
  const regular = phases.at(-1)?.formattedPrice ?? '0.00';
  return {
    productId,
    displayPrice: regular,
    price: amountIn(regular) ?? '0.00',
    currencyCode: phases[0]?.priceCurrencyCode ?? 'SEK',
    offerToken: offer?.offerTokenAndroid ?? undefined,
  };
};

/**
 * `receipt` holds the whole purchase as text because `finish` parses it back into the object that
 * the library takes. `purchaseToken` is the transaction's id here, unlike Google's, which is the
 * store's own token.
 */
const fromApple = (purchase: PurchaseIOS): StorePurchase => ({
  productId: purchase.productId,
  transactionId: purchase.transactionId,
  isPending: purchase.purchaseState !== 'purchased',
  boughtAt: Number(purchase.originalTransactionDateIOS ?? purchase.transactionDate),
  originalId: purchase.originalTransactionIdentifierIOS ?? purchase.transactionId,
  expiresAt: purchase.expirationDateIOS ?? undefined,
  purchaseToken: purchase.transactionId,
  receipt: purchase.purchaseToken ? JSON.stringify(purchase) : '',
});

/**
 * Google's transaction id may be missing, and `id` then takes its place.
 */
const fromGoogle = (purchase: PurchaseAndroid): StorePurchase => ({
  productId: purchase.productId,
  transactionId: purchase.transactionId ?? purchase.id,
  isPending: purchase.purchaseState !== 'purchased',
  boughtAt: Number(purchase.transactionDate),
  purchaseToken: purchase.purchaseToken ?? '',
  receipt: purchase.dataAndroid ?? '',
});

const toPurchase = (purchase: Purchase) =>
  isIphone() ? fromApple(purchase as PurchaseIOS) : fromGoogle(purchase as PurchaseAndroid);

export const appStore = {
  connect: async ({ onPurchase, onFailure }) => {
    // The listeners are added before the connection opens, so that a purchase which the store
    // delivers at once is heard.
    const listeners = [
      purchaseUpdatedListener(purchase => onPurchase(toPurchase(purchase))),
      purchaseErrorListener(({ code, message }) => onFailure({ code, message })),
    ];
    const disconnect = () => {
      for (const listener of listeners) listener.remove();
      endConnection().catch(() => undefined);
    };
    try {
      // The connection can fail by answering false or by rejecting. Throwing here sends both
      // through the same clean-up, so no listener is left behind when the caller gets the error.
      if (!(await initConnection())) throw new Error('The store can not be reached');
      return disconnect;
    } catch (failure) {
      disconnect();
      throw failure;
    }
  },
  products: async ids => {
    const found = await fetchProducts({ skus: ids, type: 'subs' });
    return ((found ?? []) as ProductSubscription[]).map(toProduct);
  },
  active: async () =>
    (await getAvailablePurchases({ onlyIncludeActiveItemsIOS: true }))
      .map(toPurchase)
      .filter(({ isPending }) => !isPending),
  unfinished: async () => {
    if (isIphone()) return (await getPendingTransactionsIOS()).map(toPurchase);
    const available = (await getAvailablePurchases()) as PurchaseAndroid[];
    // Google has no list of open purchases, so they are picked out by their missing
    // acknowledgement. The comparison with `false` leaves out those where the field is absent.
    return available.filter(one => one.isAcknowledgedAndroid === false).map(toPurchase);
  },
  buy: async ({ productId, offerToken }) => {
    const subscriptionOffers = offerToken ? [{ sku: productId, offerToken }] : [];
    const sold = await requestPurchase({
      type: 'subs',
      request: { apple: { sku: productId }, google: { skus: [productId], subscriptionOffers } },
    });
    // The library may give one purchase, a list or nothing. Wrapping and flattening makes a list
    // of each, and an empty one leads to `undefined`.
    const [purchase] = [sold ?? []].flat();
    return purchase && toPurchase(purchase).transactionId;
  },
  finish: async ({ transactionId, productId, purchaseToken, receipt }) => {
    // Apple's purchase is restored whole from `receipt`; for Google these three fields are enough.
    const purchase = isIphone()
      ? JSON.parse(receipt)
      : { id: transactionId, productId, purchaseToken };
    // A subscription is not consumable, so on Android this acknowledges the purchase instead of
    // using it up.
    await finishTransaction({ purchase, isConsumable: false });
  },
} satisfies AppStore;
