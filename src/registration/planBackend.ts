import type { AxiosResponse } from 'axios';
import { apiClient, plainClient } from '../api/client';
import { SUBSCRIPTION_BASE_URL } from '../api/config';
import { anything, type Kind, list, number, optional, record, text } from '../api/record';
import { showAlert } from '../platform/alert';
import { i18n } from '../resources/i18n';
import { INTERVALS } from '../resources/intervals';
import { isFlowLeft } from './orders/flow';
import { type ImeiPlanInfo, imeiPlanInfo, subscriptionRecord } from './records';

/** What every reply looks like. A refusal comes with HTTP status 200, too. */
const subscriptionReply = record({
  statusCode: number,
  data: optional(anything),
  error: optional(text),
  code: optional(number),
});

export type Refusal = { error: string; code?: number };
type Answer<Data> = { data: Data; refusal?: undefined } | { data?: undefined; refusal: Refusal };

/** Nothing when no answer came, or one that can't be read. */
export const readAnswer = async <Data>(
  sent: Promise<AxiosResponse>,
  kind: Kind<Data>,
): Promise<Answer<Data> | undefined> => {
  const reply = await sent.then(({ data }) => subscriptionReply(data)).catch(() => undefined);
  if (!reply) return;
  const { statusCode, error = '', code } = reply;
  if (statusCode !== 200) return { refusal: { error, code } };
  const data = kind(reply.data);
  return data === undefined ? undefined : { data };
};

const post = <Data>(path: string, fields: object, kind: Kind<Data>, limit = {}) =>
  readAnswer(plainClient.postForm(SUBSCRIPTION_BASE_URL + path, fields, limit), kind);

/** For what is asked before any money flows: meanwhile the user can only wait. */
export const soon = { timeout: INTERVALS.extraLong };

/** `accountId` is the user's `mms_user_id`. */
export const getDataByImei = async (
  imei: string,
  accountId: number,
): Promise<Answer<ImeiPlanInfo> | undefined> => {
  const query = `api-imei?imei=${encodeURIComponent(imei)}&user_id=${accountId}`;
  const answer = await readAnswer(
    plainClient.get(SUBSCRIPTION_BASE_URL + query, soon),
    imeiPlanInfo,
  );
  return answer?.data && answer.data.imei !== imei ? undefined : answer;
};

/** The customer's id may be logged; the rest is for the payment sheet alone. */
const stripeCustomerData = record({
  customerId: text,
  publishableKey: text,
  ephemeralKey: text,
  setupIntent: optional(text),
});

/** Null when the backend knows no such customer, and nothing when it did not answer. */
export const createUserStripe = async (accountId?: number) => {
  if (!accountId) return null;
  const answer = await post('stripe-customer-ex', { user_id: accountId }, stripeCustomerData, soon);
  return answer && (answer.data ?? null);
};

const stripeSubscriptionData = record({
  subscriptionId: optional(text),
  paymentIntentId: optional(text),
  /** For the payment sheet alone; never logged. */
  clientSecret: optional(text),
  setupIntentId: optional(text),
});

/** Tells the user of a refusal and, if he still waits for it, of an answer that did not come. */
export const createStripeSubscription = async (
  customerId: string,
  planId: number,
  imei: string,
) => {
  const fields = { customer_id: customerId, subscription_id: planId, imei };
  const answer = await post('stripe-subscription-ex', fields, stripeSubscriptionData);
  const isTold = answer ? !answer.data : !isFlowLeft();
  if (isTold) showAlert(answer?.refusal?.error || i18n.t('errorScreen.somethingWentWrong'));
  return answer;
};

/** True when the subscription, which was not paid, has ended. */
export const cancelSubscriptionPayment = async (subscriptionId: string) =>
  Boolean((await post('stripe-cancel-payment', { subscriptionId }, () => true))?.data);

const plansUrl = `${SUBSCRIPTION_BASE_URL}api-subscription`;

/** Nothing when the list did not come. */
export const fetchSubscriptions = async (accountId: number) => {
  const sent = apiClient.get(`${plansUrl}?user_id=${accountId}`);
  return (await readAnswer(sent, list(subscriptionRecord)))?.data;
};

/** Ends the plan of a tracker; true when it is gone. */
export const deleteSubscription = async (imei: string) => {
  const headers = { 'content-type': 'multipart/form-data' };
  const sent = apiClient.delete(plansUrl, { data: { imei }, headers });
  return Boolean((await readAnswer(sent, () => true))?.data);
};
