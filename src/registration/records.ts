import type { ImageStyle } from 'react-native';
import {
  type Described,
  list,
  number,
  oneOf,
  openRecord,
  optional,
  orElse,
  record,
  text,
} from '../api/record';
import type { PickedPhoto } from '../components/photos';
import type { StoreProduct } from '../platform/appStore.types';

export const SET_SUBSCRIPTIONS = 'SET_SUBSCRIPTIONS';
export const SET_IAP_SUBSCRIPTIONS = 'SET_IAP_SUBSCRIPTIONS';
export const SET_PENDING_IAP_PAYMENT = 'SET_PENDING_IAP_PAYMENT';
export const KEEP_ORDER = 'KEEP_ORDER';
export const DROP_ORDER = 'DROP_ORDER';
export const KEEP_SOLD_PLAN = 'KEEP_SOLD_PLAN';

/** What a new tracker is registered with. */
export type RegistrationForm = {
  name: string;
  /** Empty for a photo. */
  icon: string;
  /** The IMEI. */
  uniqueId: string;
  model: string;
  phone: string;
  color: string;
};

/** One plan that can be bought for a tracker. */
export const dataPlanRecord = record({
  id: number,
  /** Billed every year or every month. */
  period: oneOf('y', 'm'),
  price_value: text,
  currency_code: optional(text),
  /** 0 for a vehicle, which pays from the first day on; a dog's first year is free. */
  trial: optional(number),
});
export type DataPlanRecord = Described<typeof dataPlanRecord>;

/** A tracker as the subscription backend knows it. */
export const imeiPlanInfo = record({
  image: orElse(text, ''),
  /** The name that people read: "Korvalun Kallo 4G". */
  model: orElse(text, ''),
  /** The number of its SIM card, with or without a "+". */
  phone: orElse(text, ''),
  imei: text,
  unit_type: optional(text),
  /** Whether its data service is paid. */
  license: optional(text),
  /** Plans that can be bought, and those that come with the tracker and may have no price. */
  subscriptions: orElse(list(openRecord({ id: number })), []),
});
export type ImeiPlanInfo = Described<typeof imeiPlanInfo>;

/** A data plan that the user pays, as the subscription backend lists it. */
export const subscriptionRecord = record({
  imei: text,
  model: orElse(text, ''),
  image: orElse(text, ''),
  plan_name: orElse(text, ''),
  /** Seconds since 1970. */
  activation_date: optional(number),
  expiry_date: optional(number),
  invoice_pdf: optional(text),
  /** "iap" when the phone's store has sold it. */
  type: optional(text),
});
export type SubscriptionRecord = Described<typeof subscriptionRecord>;

/** One purchase of the phone's store account, as the list of subscriptions shows it. */
export type StorePurchaseRecord = {
  /** ISO times: the phone's storage knows no dates. */
  activation_date: string;
  expiry_date: string;
  productId: string;
  /** iOS only: the purchase from which this one renews. */
  identifier?: string;
  transactionId: string;
  isExpired: boolean;
  device_id: string;
  model: string;
  imei: string;
  style: ImageStyle;
  image: string;
};

/** A plan as it is offered: from the backend for a card, or from the phone's store. */
export type OfferedPlan = {
  id: number | string;
  period: 'y' | 'm';
  /** "399 Kr/year" */
  price: string;
  title: string;
  priceDescription?: string;
  /** For the payment sheet. */
  amount: string;
  currency: string;
};

/** What the screen with the plans shows of a tracker. */
export type NewTracker = Pick<ImeiPlanInfo, 'image' | 'model' | 'phone'> & { isVehicle: boolean };

/**
 * A tracker on its way to its owner, from the moment in which money may flow until the tracker is among
 * his devices. `orders/finishOrder.ts` tells what each stage means.
 */
export type Order = {
  userId: number;
  form: RegistrationForm;
  photo: PickedPhoto | null;
  tracker: NewTracker;
  plan?: OfferedPlan;
  /** The backend's id of the free first year that came with the tracker. */
  includedPlanId?: number;
  /** Who takes the money: nobody, the payment service or the phone's store. */
  paidBy: 'included' | 'card' | 'store';
  stage: 'unpaid' | 'unrecorded' | 'paid';
  /** The payment service's name for the user. */
  customerId?: string;
  /** A vehicle's plan whose first period may be paid or not. */
  charge?: { subscriptionId?: string; paymentId?: string };
  /** The tracker had its plan before anything was paid on this phone. */
  isBoughtElsewhere?: boolean;
  /** The backend was asked to record the plan, and may have done so. */
  isRecordSent?: boolean;
  /** What the tracker is created with. */
  paymentId?: string;
  /** The tracker may have been created. */
  isCreationSent?: boolean;
  /** The backend has refused the tracker, and the user knows. */
  isRefused?: boolean;
};

/** One of the plans that the phone's store has sold, each for one tracker. */
export type SoldPlan = {
  /** The store's id of the purchase. */
  transactionId: string;
  productId: string;
  /** Who bought it. */
  userId: number;
  /** The backend's id of the purchase. */
  subscriptionId: number;
  /** The IMEI of the tracker that it was bought for. */
  imei?: string;
  /** The tracker that it was used for. */
  deviceId?: number;
  /** The backend knows the tracker, too. */
  isLinked?: boolean;
};

export type SubscriptionState = {
  subscriptions: StoreProduct[];
  iapSubscriptions: StorePurchaseRecord[];
  /** The payment sheet or the store is open, and nobody knows yet how it ends. */
  pendingPayment: boolean;
  orders: Order[];
  soldPlans: SoldPlan[];
};
