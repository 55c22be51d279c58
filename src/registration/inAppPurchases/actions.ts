import { isObjectReply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import { number } from '../../api/record';
import { VINTO } from '../../devices/models';
import type { StoreProduct, StorePurchase } from '../../platform/appStore.types';
import { platformName } from '../../platform/platformName';
import { dayjs } from '../../resources/dates';
import type { Step } from '../../store/types';
import type { SoldPlan, StorePurchaseRecord } from '../records';
import { unusedPlan } from '../selectors';
import { keepSoldPlan } from '../setters';
import { PLACEHOLDER_IMEI, PLAN_PHOTO } from '../settings';

/** Has the backend record a finished store purchase; gives its id there. */
export const logSubscription = (purchase: StorePurchase, product?: StoreProduct) =>
  backendSend({
    method: 'logSubscription',
    path: 'subscription',
    body: {
      identifier: purchase.productId,
      platform: platformName(),
      verified: 0,
      attributes: purchase.receipt,
      price: product?.price ?? '0.00',
      currencyCode: product?.currencyCode ?? 'SEK',
      purchaseToken: purchase.purchaseToken,
    },
    accepts: isObjectReply,
    pick: body => body.id,
    reply: number,
  });

const link =
  (plan: SoldPlan): Step<Promise<void>> =>
  async dispatch => {
    const { subscriptionId, deviceId } = plan;
    const sent = backendSend({
      method: 'setSubscriptionDeviceId',
      verb: 'put',
      path: `subscription/${subscriptionId}`,
      body: { deviceId },
      logsBody: true,
    });
    if (await dispatch(sent)) dispatch(keepSoldPlan({ ...plan, isLinked: true }));
  };

/** Tells the backend that this user's new tracker has the store purchase that was for it. */
export const setSubscriptionDeviceId =
  (userId: number, deviceId: number, imei: string): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const plan = unusedPlan(getState(), userId, imei);
    if (!plan) return;
    // The plan is used from now on. If the backend does not hear of that, the next start tells it.
    const used = { ...plan, deviceId };
    dispatch(keepSoldPlan(used));
    await dispatch(link(used));
  };

export const sendMissedLinks = (): Step => (dispatch, getState) => {
  const { subscriptionReducer, userReducer } = getState();
  for (const plan of subscriptionReducer.soldPlans)
    if (plan.userId === userReducer.data.id && plan.deviceId && !plan.isLinked)
      dispatch(link(plan));
};

/** The store's own date, or else the next anniversary. */
const renewalOf = ({ boughtAt, expiresAt }: StorePurchase) => {
  if (expiresAt) return dayjs(expiresAt);
  const years = Math.max(0, dayjs().diff(boughtAt, 'year'));
  return dayjs(boughtAt).add(years + 1, 'year');
};

/** The store's purchases for the list of subscriptions. Renewals of one purchase are one row. */
export const buildStorePurchaseRecords = (purchases: StorePurchase[]): StorePurchaseRecord[] =>
  purchases
    .map((purchase, position) => ({
      activation_date: dayjs(purchase.boughtAt).toISOString(),
      expiry_date: renewalOf(purchase).toISOString(),
      productId: purchase.productId,
      identifier: purchase.originalId,
      transactionId: purchase.transactionId,
      isExpired: false,
      device_id: `${PLACEHOLDER_IMEI}${position}`,
      model: VINTO,
      imei: PLACEHOLDER_IMEI,
      style: {},
      image: PLAN_PHOTO,
    }))
    .filter(
      ({ identifier }, index, all) =>
        index === all.findIndex(other => other.identifier === identifier),
    );
