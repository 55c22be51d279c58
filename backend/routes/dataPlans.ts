/*
 * Keeps the subscriptions of trackers and answers the calls that look up a tracker by `imei`, sell
 * a plan for it and list or end it. The usual path is `look`, `openCustomer`, `subscribe` and then
 * `include`, which needs a running plan or a box whose license is already paid. All handlers share
 * the list from `subscriptionsOf`, and `isRunning` decides which entries count. Accounts are named
 * by `mms_user_id` in these calls, while subscriptions store the account's own id.
 */
import { type Box, boxes, hardware } from '../live/boxes';
import { simNumberOf } from '../live/records';
import type { Model } from '../model';
import { openRoute, reply, route, type SignedInCall, textIn } from '../router';
import { createState } from '../state';
import { idIn, openIntent } from './payments';

/** The plan of one tracker. */
type Subscription = {
  id: string;
  imei: string;
  model: string;
  /** The owner's account. */
  userId: number;
  /** Seconds since 1970. */
  since: number;
  /** The payment for the first period; missing when that is free. */
  payment?: ReturnType<typeof openIntent>;
  /** Whether the plan came with the tracker, which then counts as registered. */
  isIncluded?: boolean;
  type?: 'iap';
};

/**
 * In seconds, like `since`, and without leap days. A tracker with id 101 starts with a plan that
 * is 182.5 + 1 days old, so 181.5 days of it are left.
 */
const YEAR = 365 * 86_400;
const now = () => Math.floor(Date.now() / 1000);

/** The plans of all users. Trackers that are registered from the start have theirs. */
export const subscriptionsOf = createState((model: Model) =>
  model.live.trackers.map(
    ({ id, ownerId, uniqueId, ...tracker }): Subscription => ({
      id: `sub_${id}`,
      imei: uniqueId,
      model: tracker.model,
      userId: ownerId,
      since: now() - YEAR / 2 - (id % 100) * 86_400,
      isIncluded: true,
      type: tracker.model === 'Korvalun Dovra' ? 'iap' : undefined,
    }),
  ),
);

/**
 * A plan without a payment is free and runs at once. One with a payment runs only while its status
 * is "Succeeded", so pending and cancelled plans stay in the list without effect.
 */
const isRunning = ({ payment }: Subscription) => !payment || payment.status === 'Succeeded';

/**
 * Plans that were never paid are skipped, so an abandoned payment does not keep anybody from
 * subscribing again.
 */
const planOf = (model: Model, imei: string) =>
  subscriptionsOf(model).find(one => one.imei === imei && isRunning(one));

const accept = (data: unknown = null) => reply({ statusCode: 200, data });
/**
 * The refusal goes into the body as `statusCode` 400; without a `code` that field is undefined and
 * drops out of the JSON.
 */
const refuse = (error: string, code?: number) => reply({ statusCode: 400, error, code });
const isTaken = () => refuse('IMEI already registered', 1103);

const plan = (id: number, period: 'y' | 'm', price_value: number, trial = 0) => ({
  id,
  period,
  price_value,
  trial,
});

/**
 * `subscribe` tells a vehicle plan by its id in this list, so a plan added here will open a
 * payment there.
 */
const vehiclePlans = [plan(41, 'm', 49), plan(42, 'y', 469)];
const dogPlans = [plan(31, 'y', 399, 1), plan(112, 'y', 1, 1)];

/**
 * Other countries, and accounts without one, are charged in EUR.
 */
const currencies: Record<string, string> = { SE: 'SEK', GB: 'GBP' };

const isRegistered = (model: Model, imei: string) =>
  model.live.trackers.some(({ uniqueId }) => uniqueId === imei) ||
  Boolean(planOf(model, imei)?.isIncluded);

/** The name under which a tracker is sold. */
const productOf = ({ unit }: Box) => (unit === 12 ? 'Korvalun Kallo 4G' : hardware[unit].name);

/**
 * A running plan makes the license "paid" whatever the box itself says. The box's unit picks the
 * plans on offer, and the user's country their currency.
 */
const describe = (imei: string, box: Box, { model, user }: SignedInCall) => ({
  image: '',
  model: productOf(box),
  phone: simNumberOf(box.id),
  imei,
  unit_type: box.unit,
  license: planOf(model, imei) ? 'paid' : box.license,
  test: 0,
  subscriptions: (box.unit === 12 ? vehiclePlans : dogPlans).map(one => ({
    ...one,
    currency_code: currencies[String(user.profile.country)] ?? 'EUR',
  })),
});

/**
 * Ids from the query and the form are text, hence the conversion. This is the id from the profile,
 * which is not the account id used for `userId`.
 */
const isOwnAccount = ({ user }: SignedInCall, id: unknown) =>
  Number(id) === user.profile.mms_user_id;

const look = (call: SignedInCall) => {
  const imei = call.query.get('imei') ?? '';
  const box = boxes.get(imei);
  if (!isOwnAccount(call, call.query.get('user_id'))) return refuse('Unknown account');
  // Comes before the lookup result is judged, so a tracker already registered is reported as taken
  // (1103) even if no box has its number (1102).
  if (isRegistered(call.model, imei)) return isTaken();
  if (!box) return refuse('IMEI not found', 1102);
  // A box can carry a refusal of its own, which is passed on with its error and code.
  if (box.refusal) return refuse(box.refusal.error, box.refusal.code);
  return accept(describe(imei, box, call));
};

/**
 * The customer id is derived from the account id, 77 giving "cus_77", so nothing needs to be
 * stored: `subscribe` derives it again and compares.
 */
const customerOf = (accountId: unknown) => `cus_${accountId}`;

const openCustomer = (call: SignedInCall) => {
  const id = textIn(call.form, 'user_id');
  if (!isOwnAccount(call, id)) return refuse('Unknown account');
  // Only the secret is kept from the intent; its id is read back out of that secret.
  const { secret } = openIntent(call.model, 'seti');
  return accept({
    customerId: customerOf(id),
    publishableKey: 'pk_demo',
    ephemeralKey: `ek_${call.model.nextId()}`,
    setupIntent: secret,
    setupIntentId: idIn(secret),
  });
};

const subscribe = ({ form, user, model }: SignedInCall) => {
  const [imei, planId] = [textIn(form, 'imei'), Number(textIn(form, 'subscription_id'))];
  const box = boxes.get(imei);
  if (!box || textIn(form, 'customer_id') !== customerOf(user.profile.mms_user_id))
    return refuse('Unknown account');
  // Takes in any running plan, whoever bought it, so a tracker can't be subscribed twice by
  // different users.
  if (isRegistered(model, imei) || planOf(model, imei)) return isTaken();
  const isVehicle = vehiclePlans.some(({ id }) => id === planId);
  // A vehicle plan has to be paid first and does not run until then. A dog plan opens no payment,
  // so it runs from the moment it is pushed.
  const payment = isVehicle ? openIntent(model, 'pi', imei) : undefined;
  const id = `sub_${model.nextId()}`;
  subscriptionsOf(model).push({
    id,
    imei,
    model: productOf(box),
    userId: user.id,
    since: now(),
    payment,
  });
  // For a dog plan both payment fields are undefined and missing from the JSON.
  return accept({
    subscriptionId: id,
    paymentIntentId: payment && idIn(payment.secret),
    clientSecret: payment?.secret,
    setupIntentId: `seti_${model.nextId()}`,
  });
};

/** Cancels a plan that was never paid. A paid one runs on. */
const cancel = ({ form, user, model }: SignedInCall) => {
  const id = textIn(form, 'subscriptionId');
  const found = subscriptionsOf(model).find(one => one.id === id && one.userId === user.id);
  // A free plan has no payment to cancel, and a paid one is running; both are refused.
  if (!found?.payment || isRunning(found)) return refuse('Nothing to cancel');
  // The entry stays in the list, but no longer counts as running, so `list` leaves it out.
  found.payment.status = 'Canceled';
  return accept({ status: 'canceled' });
};

/** Starts the year that comes with a tracker whose service is paid or on trial. */
const include = (call: SignedInCall) => {
  const { form, user, model } = call;
  const imei = textIn(form, 'imei');
  const box = boxes.get(imei);
  if (!box || !isOwnAccount(call, textIn(form, 'user_id'))) return refuse('Unknown account');
  if (isRegistered(model, imei)) return isTaken();
  // Either a running plan or the license of the box itself is enough; a plan whose payment is
  // still pending is not.
  if (!planOf(model, imei) && box.license !== 'paid') return refuse('The plan is not paid');
  subscriptionsOf(model).push({
    id: `sub_${model.nextId()}`,
    imei,
    model: productOf(box),
    userId: user.id,
    since: now(),
    isIncluded: true,
  });
  return accept();
};

const list = (call: SignedInCall) => {
  if (!isOwnAccount(call, call.query.get('user_id'))) return refuse('Unknown account');
  const { user, model, headers } = call;
  // Subscriptions whose payment is pending or cancelled are not shown.
  const own = subscriptionsOf(model).filter(one => one.userId === user.id && isRunning(one));
  // `device_id` is null while no tracker in the model has this number. Plans of type "iap" get no
  // receipt link.
  return accept(
    own.map(({ id, imei, model: name, since, type }) => ({
      device_id: model.live.trackers.find(({ uniqueId }) => uniqueId === imei)?.id ?? null,
      imei,
      model: name,
      image: '',
      plan_name: 'Pro yearly',
      activation_date: since,
      expiry_date: since + YEAR,
      invoice_pdf: type ? undefined : `http://${headers.host}/outside/receipts/${id}`,
      type,
    })),
  );
};

const remove = ({ form, user, model }: SignedInCall) => {
  const subscriptions = subscriptionsOf(model);
  const imei = textIn(form, 'imei');
  const at = subscriptions.findIndex(one => one.imei === imei && one.userId === user.id);
  // Has to come before the splice, which would take -1 as the last entry and remove somebody
  // else's plan.
  if (at < 0) return refuse('No such subscription');
  subscriptions.splice(at, 1);
  return accept();
};

/** Plays the backend of the data plans, which refuses with HTTP status 200 and says so in the body. */
export const dataPlans = [
  route('GET', 'plans/api-imei', look),
  route('POST', 'plans/stripe-customer-ex', openCustomer),
  route('POST', 'plans/stripe-subscription-ex', subscribe),
  route('POST', 'plans/stripe-cancel-payment', cancel),
  route('POST', 'plans/api-subscription', include),
  route('GET', 'plans/api-subscription', list),
  route('DELETE', 'plans/api-subscription', remove),
  openRoute('GET', 'outside/receipts/:id', ({ params }) => reply(`Receipt ${params.id}: paid`)),
  openRoute('POST', 'hardware/get_hw_id.php', () => reply(hardware)),
];
