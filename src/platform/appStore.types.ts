/** A subscription that the phone's store sells. */
export type StoreProduct = {
  productId: string;
  /** The price with its currency, as the store writes it. */
  displayPrice: string;
  /** The price without its currency. */
  price: string;
  currencyCode: string;
  /** Android sells the first year free of charge by an offer. */
  offerToken?: string;
};

export type StorePurchase = {
  productId: string;
  transactionId: string;
  /** The store still waits for the money. */
  isPending: boolean;
  /** Milliseconds since 1970. An iPhone's renewal has the time of the first purchase. */
  boughtAt: number;
  /** On an iPhone, the purchase from which this one renews. */
  originalId?: string;
  /** Milliseconds since 1970, if the store tells. */
  expiresAt?: number;
  /** The text that proves the purchase; empty when the store gave none. */
  purchaseToken: string;
  /** The store's record of the purchase, as JSON text. */
  receipt: string;
};

/** `code` is missing when the store gives no reason. */
export type StoreFailure = { code?: string; message?: string };

type Listener = {
  onPurchase: (purchase: StorePurchase) => void;
  onFailure: (failure: StoreFailure) => void;
};

/** The phone's own store, for subscriptions. */
export type AppStore = {
  /** The listener hears of each purchase and each failure, until the result is called. */
  connect: (listener: Listener) => Promise<() => void>;
  products: (ids: string[]) => Promise<StoreProduct[]>;
  /** The subscriptions that the store account pays for now. */
  active: () => Promise<StorePurchase[]>;
  /**
   * The purchases that are pending, or paid and not yet finished: the app ended before it had heard
   * of them, or before everything was done.
   */
  unfinished: () => Promise<StorePurchase[]>;
  /**
   * Asks the store for a purchase and gives its id there. The listener of `connect` hears how the
   * purchase went; a refusal may reject, too.
   */
  buy: (product: StoreProduct) => Promise<string | undefined>;
  /** Tells the store that the buyer has got what he paid for. */
  finish: (purchase: StorePurchase) => Promise<void>;
};
