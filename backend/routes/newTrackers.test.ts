/*
 * Plays whole sequences of registering trackers and paying for their plans, with requests from the
 * demo user. Each test gets its model and shorthand calls from shop, and its steps build on each
 * other: a later answer depends on what the earlier requests left in the model, so their order
 * matters.
 */
import { start } from '../testKit';
import { chargesFor } from './payments';

const demo = 1001;
const account = 5001;
const [PAID, DOG, VEHICLE] = ['860000000000111', '860000000000112', '860000000000113'];

/**
 * The value type never fits wherever a string is wanted, so a test can pass on data.subscriptionId
 * or data.clientSecret without a cast.
 */
type Told = { statusCode: number; code?: number; data: Record<string, never> };

const shop = () => {
  const { model, ask } = start();
  const told = async (call: string, form = {}) =>
    (await ask(demo, call, { form })) as unknown as Told;
  return {
    model,
    told,
    look: (imei: string) => told(`GET /plans/api-imei?imei=${imei}&user_id=${account}`),
    subscribe: (imei: string, plan: number) =>
      told('POST /plans/stripe-subscription-ex', {
        customer_id: `cus_${account}`,
        subscription_id: plan,
        imei,
      }),
    create: async (imei: string) =>
      ask(demo, 'POST /devices/create', { form: { name: 'Freja', uniqueId: imei } }),
  };
};

it('a tracker belongs to whoever registers it first, as long as he has an account', async () => {
  const { model, told, look, create } = shop();
  expect(await look(PAID)).toMatchObject({ data: { license: 'paid', unit_type: 7 } });
  const included = { imei: PAID, user_id: account };
  // The same request is sent twice: the plan can be taken once for a tracker, and the repeat is
  // refused.
  expect(await told('POST /plans/api-subscription', included)).toMatchObject({ statusCode: 200 });
  expect(await told('POST /plans/api-subscription', included)).toMatchObject({ statusCode: 400 });
  // The id is 111 and not a newly counted one, because a tracker takes the id of the box that
  // belongs to its IMEI.
  expect(await create(PAID)).toMatchObject({ status: 200, data: { id: 111, uniqueId: PAID } });
  expect(await create(PAID)).toMatchObject({ status: 400 });
  // Once the tracker is registered, even asking about its plan is refused, with a code of its own.
  expect(await look(PAID)).toMatchObject({ statusCode: 400, code: 1103 });
  expect(model.live.trackers.find(({ id }) => id === 111)).toMatchObject({ ownerId: demo });
  // Deleting the account must take its trackers along, or the IMEI would stay taken with no owner.
  await told('DELETE /users/trash/account');
  expect(model.live.trackers.some(({ id }) => id === 111)).toBe(false);
});

it("a vehicle's plan is charged once, and only a plan that was not paid can be cancelled", async () => {
  const { model, told, look, subscribe } = shop();
  const pay = (secret: string) => told(`POST /outside/payments/${secret}`);
  const cancel = (subscriptionId: string) =>
    told('POST /plans/stripe-cancel-payment', { subscriptionId });
  // The first plan is cancelled before it is paid. Its secret is then worth nothing, so the
  // payment that follows must not count as a charge.
  const first = await subscribe(VEHICLE, 41);
  expect(await cancel(first.data.subscriptionId)).toMatchObject({ statusCode: 200 });
  expect(await pay(first.data.clientSecret)).toBe('Nothing to pay');

  // After the cancelling, the vehicle can be subscribed again, here to another plan, and it stays
  // unpaid until the payment has gone through.
  const second = await subscribe(VEHICLE, 42);
  expect(await look(VEHICLE)).toMatchObject({ data: { license: 'unpaid' } });
  await pay(second.data.clientSecret);
  expect(await pay(second.data.clientSecret)).toBe('Nothing to pay');
  expect(await cancel(second.data.subscriptionId)).toMatchObject({ statusCode: 400 });
  expect(await look(VEHICLE)).toMatchObject({ data: { license: 'paid' } });
  // Four payments were tried: one for the cancelled plan, and two for the second, of which the
  // repeat had nothing to pay. Only one may have been charged.
  expect(chargesFor(model, VEHICLE)).toBe(1);

  // A dog's first year is free: its plan runs at once.
  expect((await subscribe(DOG, 31)).data.clientSecret).toBeUndefined();
  // The running plan blocks a second one, although nothing was paid for it.
  expect(await subscribe(DOG, 31)).toMatchObject({ statusCode: 400 });
});
