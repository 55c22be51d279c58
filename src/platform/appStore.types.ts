/** A subscription that the phone's store sells. */
export type StoreProduct = {
  productId: string;
  /** For people: with the currency, as the store writes it. */
  displayPrice: string;
  /** The amount alone. */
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
  /** What proves the purchase; empty when the store gave none. */
  purchaseToken: string;
  /** What the store says of it, as JSON text. */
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
  /** What the store account has and pays for now. */
  active: () => Promise<StorePurchase[]>;
  /** What is pending, or was paid and not finished: nobody has heard of it, or not all was done. */
  unfinished: () => Promise<StorePurchase[]>;
  /** The listener hears how it went; a refusal may also reject. Gives the store's id of the purchase. */
  buy: (product: StoreProduct) => Promise<string | undefined>;
  /** Tells the store that the buyer has got what he paid for. */
  finish: (purchase: StorePurchase) => Promise<void>;
};
