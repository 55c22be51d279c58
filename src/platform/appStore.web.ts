/*
 * Plays the store in a browser: a purchase is a choice in a dialog, and what was sold is kept in
 * the page's storage under one key. The outcome goes to the listener that connect has set, so
 * connect must come before buy for anybody to hear of it. A purchase counts as unfinished until
 * finish marks it, and stays in the account after that.
 */
import { showAlert } from './alert.web';
import type { AppStore, StoreProduct, StorePurchase } from './appStore.types';
import { storage } from './storage.web';

type Sold = StorePurchase & { isFinished: boolean };

/** The store account of this browser. */
const ACCOUNT = 'storeAccount';

/**
 * An account that was never written reads as an empty list.
 */
const readAccount = async () =>
  ((await storage.read(ACCOUNT)) as { purchases: Sold[] } | undefined)?.purchases ?? [];

const write = (purchases: Sold[]) => storage.write(ACCOUNT, { purchases });

let listener: Parameters<AppStore['connect']>[0] | undefined;

const sell = async ({ productId }: StoreProduct) => {
  const now = Date.now();
  const transactionId = `browser-${now}`;
  const purchase = {
    productId,
    transactionId,
    isPending: false,
    boughtAt: now,
    purchaseToken: `token-${transactionId}`,
    receipt: JSON.stringify({ productId, purchaseTime: now, purchaseToken: `token-${now}` }),
  };
  // Stored before the listener is told, so that a listener which calls finish at once finds the
  // purchase there.
  await write([...(await readAccount()), { ...purchase, isFinished: false }]);
  listener?.onPurchase(purchase);
  return transactionId;
};

/** A store with one shelf, which trusts whoever presses "Pay". */
export const appStore: AppStore = {
  connect: async to => {
    listener = to;
    return () => {
      listener = undefined;
    };
  },
  products: async ids =>
    ids.map(productId => ({
      productId,
      displayPrice: 'SEK 399.00',
      price: '399.00',
      currencyCode: 'SEK',
      offerToken: `offer-${productId}`,
    })),
  active: readAccount,
  unfinished: async () => (await readAccount()).filter(({ isFinished }) => !isFinished),
  buy: product =>
    new Promise((resolve, reject) => {
      // A refusal reaches the listener and resolves with undefined; only an error inside sell
      // rejects.
      const fail = (code: string, message: string) => () => {
        listener?.onFailure({ code, message });
        resolve(undefined);
      };
      showAlert('Store', `Data plan, ${product.displayPrice} a year after the first one`, [
        { text: 'Cancel', onPress: fail('user-cancelled', 'Cancelled') },
        { text: 'Fail', onPress: fail('purchase-error', 'The store could not sell it.') },
        { text: 'Pay', onPress: () => sell(product).then(resolve, reject) },
      ]);
    }),
  finish: async ({ transactionId }) => {
    const purchases = await readAccount();
    // An unknown transactionId changes nothing: the same list is written back.
    await write(
      purchases.map(one =>
        one.transactionId === transactionId ? { ...one, isFinished: true } : one,
      ),
    );
  },
};
