/*
 * Drives the whole order flow, from pressing "Next" to the created device, against a backend model
 * held in memory and a payment sheet that is played. The sheet and the model share one list of
 * intents: paying in the sheet marks an intent there, and the charges are counted from the same
 * list. `buy` breaks one call or ends the sheet in a given way, presses again as a user would, and
 * reports what the backend and the phone hold afterwards. The later tests run `finishOrder`
 * themselves, where two phones, a wrong price or an ended app matter.
 */
import { ConfirmationModalNew } from '../../src/components/ConfirmationModalNew';
import { showFailure, showToast } from '../../src/components/toast';
import { showAlert } from '../../src/platform/alert.web';
import type { SheetOrder } from '../../src/platform/paymentSheet.types';
import { paymentSheet } from '../../src/platform/paymentSheet.web';
import { secureStore } from '../../src/platform/secureStore';
import { finishOrder } from '../../src/registration/orders/finishOrder';
import { leaveFlow } from '../../src/registration/orders/flow';
import { offerPaidOrder } from '../../src/registration/orders/offerPaidOrder';
import { registerDevice } from '../../src/registration/orders/registerDevice';
import { orderOf, secretName } from '../../src/registration/orders/savedOrders';
import { createStripeSubscription } from '../../src/registration/planBackend';
import type { Order } from '../../src/registration/records';
import { register } from '../../src/registration/register';
import { createModel, type Model } from '../model';
import { phoneOf } from '../phoneKit';
import type { Reply } from '../router';
import { subscriptionsOf } from './dataPlans';
import { chargesFor, intentsOf } from './payments';

jest.mock('../../src/components/toast');
jest.mock('../../src/platform/alert.web');

const demo = 1001;

// Clears the recorded calls, on which the counts below rely, but not the implementations. Each
// test that may reach the sheet therefore calls `playSheet` with its own model, or the sheet would
// still look up intents in the model of an earlier test.
beforeEach(() => jest.clearAllMocks());

/**
 * `rest` is spread last and replaces whole fields, so an override of `tracker` or `plan` must be
 * complete.
 */
const order = (imei: string, rest: Partial<Order>): Order => ({
  userId: demo,
  form: { name: 'Freja', icon: '', uniqueId: imei, model: 'Korvalun Vinto', phone: '', color: '' },
  photo: null,
  tracker: { image: '', model: 'Korvalun Vinto', phone: '', isVehicle: false },
  plan: { id: 31, period: 'y', price: '', title: '', amount: '399', currency: 'SEK' },
  paidBy: 'card',
  stage: 'unpaid',
  ...rest,
});

const dog = order('860000000000112', {});
const vehicle = order('860000000000113', {
  tracker: { image: '', model: 'Korvalun Kallo 4G', phone: '', isVehicle: true },
  plan: { id: 42, period: 'y', price: '', title: '', amount: '469', currency: 'SEK' },
});
/**
 * Costs 49 where the plan of `vehicle` costs 469. The buyer changes to it after a failed payment,
 * and still only one charge may succeed.
 */
const monthly: Order['plan'] = {
  id: 41,
  period: 'm',
  price: '',
  title: '',
  amount: '49',
  currency: 'SEK',
};
/**
 * Starts at the stage 'unrecorded' because there is nothing to pay: its plan only has to be
 * recorded before the device is created.
 */
const included = order('860000000000111', { paidBy: 'included', stage: 'unrecorded' });

/**
 * The last two ends both mark the intent as paid and yet report a failure, so the flow can't trust
 * the sheet's answer and has to ask for the status. The very last one also loses the saved secret.
 */
type SheetEnd = 'pay' | 'cancel' | 'fail' | 'paid without a word' | 'paid on a former phone';

/** Plays the payment sheet: it ends each time as the list says, and is paid after that. */
const playSheet = (model: Model, ends: SheetEnd[]) => {
  // `present` gets no secret of its own, so `prepare` has to run first and leave it here.
  let asked: SheetOrder['secret'];
  jest.spyOn(paymentSheet, 'prepare').mockImplementation(async ({ secret }) => {
    asked = secret;
    return undefined;
  });
  jest.spyOn(paymentSheet, 'present').mockImplementation(async () => {
    // Takes the ends off the caller's list one by one. With ['cancel', 'fail'] the third opening
    // finds the list empty and pays.
    const end = ends.shift() ?? 'pay';
    if (end === 'cancel') return { code: 'Canceled', message: '' };
    const failure = { code: 'Failed', message: '' };
    const intent = intentsOf(model).get('payment' in asked ? asked.payment : asked.setup);
    // An intent that is paid or cancelled already can't be paid again, whatever the list says.
    // Each intent thus counts as one charge at most.
    if (end === 'fail' || intent?.status !== 'RequiresPaymentMethod') return failure;
    // Changes the model's own object, so `chargesFor` and `statusOf` see the payment at once.
    intent.status = 'Succeeded';
    if (end === 'paid on a former phone') {
      // Only the order is taken over to the new phone, not the secret of its payment.
      await secureStore.remove(secretName(vehicle));
      // Only the next question for the status fails. Later ones fall back to the implementation
      // below and find the payment.
      jest.mocked(paymentSheet.statusOf).mockRejectedValueOnce(new Error('The app has ended'));
    }
    return end === 'pay' ? undefined : failure;
  });
  jest.spyOn(paymentSheet, 'statusOf').mockImplementation(async secret => {
    const status = intentsOf(model).get(secret)?.status;
    if (status === 'Succeeded') return 'paid';
    // A secret that the model doesn't know counts as open too, not as gone.
    return status === 'Canceled' ? 'gone' : 'open';
  });
};

type Trouble = {
  call?: string;
  is?: 'lost on the way' | 'never answered' | 'refused';
  ends?: SheetEnd[];
  /** The plan that he chooses instead after the first try. */
  later?: Order['plan'];
};

/** Presses "Next" until the hunter has his tracker. Only the first `call` goes wrong. */
const buy = async (wanted: Order, { call, is, ends = [], later }: Trouble) => {
  const model = createModel({ scenario: 'still' });
  // Without a `call` the one failure counts as used up from the start, and every request goes
  // through.
  let isSpoilt = !call;
  const phone = phoneOf(model, demo, async (asked, ask): Promise<Reply> => {
    if (isSpoilt || asked !== call) return ask();
    isSpoilt = true;
    // A refusal is an answer with an error in its body, whereas the two other troubles throw as a
    // broken network does.
    if (is === 'refused') return { body: { statusCode: 400, error: 'The card was refused' } };
    // Here the backend does its work and only the answer is lost. Without this `ask` the request
    // never reaches it, which is 'lost on the way'. A second try must cope with both.
    if (is === 'never answered') await ask();
    throw new Error('Network Error');
  });
  // Copied because the sheet empties its list, which belongs to the table of test cases.
  playSheet(model, [...ends]);
  const imei = wanted.form.uniqueId;
  let presses = 0;
  let isDone = false;
  // Five presses are the limit, so a flow that never succeeds ends with `isDone` false instead of
  // running forever.
  while (!isDone && presses < 5) {
    presses += 1;
    // Goes on with the order that the phone has saved, including its stage, and begins anew from
    // `wanted` only if there is none.
    const { plan, ...order } = orderOf(phone.state(), imei) ?? wanted;
    const chosen = presses > 1 && later ? later : plan;
    const creation = await phone.run(finishOrder({ ...order, plan: chosen }));
    isDone = Boolean(creation && creation !== 'refused');
  }
  // A subscription without a payment counts as running, one with a payment only when that has
  // succeeded. Those left behind by an abandoned payment are not counted as a second plan.
  const isRunning = ({ payment }: { payment?: { status: string } }) =>
    !payment || payment.status === 'Succeeded';
  return {
    presses,
    isDone,
    charges: chargesFor(model, imei),
    plans: subscriptionsOf(model).filter(one => one.imei === imei && isRunning(one)).length,
    devices: model.live.trackers.filter(({ uniqueId }) => uniqueId === imei).length,
    left: phone.state().subscriptionReducer.orders.length,
  };
};

const trackers = { dog, vehicle, included };

/**
 * The calls that are broken in turn before the device is created. The keys must match those of
 * `trackers`, as the test finds its order by this name.
 */
const calls = {
  dog: ['POST plans/stripe-customer-ex', 'POST plans/stripe-subscription-ex'],
  vehicle: ['POST plans/stripe-customer-ex', 'POST plans/stripe-subscription-ex'],
  included: ['POST plans/api-subscription'],
};

/**
 * Gives 16 cases: three calls each for the dog and the vehicle and two for the included plan, each
 * broken in two ways.
 */
const oneBroken = Object.entries(calls).flatMap(([tracker, asked]) =>
  [...asked, 'POST devices/create'].flatMap(call =>
    (['lost on the way', 'never answered'] as const).map(is => [tracker, call, is] as const),
  ),
);

it.each(oneBroken)(
  'a plan is paid once and never for nothing: %s, %s %s',
  async (tracker, call, is) => {
    const result = await buy(trackers[tracker as keyof typeof trackers], { call, is });
    expect(result).toEqual({
      presses: expect.any(Number),
      isDone: true,
      charges: tracker === 'vehicle' ? 1 : 0,
      plans: 1,
      devices: 1,
      left: 0,
    });
    // A single failure may cost one more press, but not a third.
    expect(result.presses).toBeLessThan(3);
  },
);

/**
 * The constant keeps the literal type 'cancel', which the list of sheet ends demands. The sheet
 * has to be cancelled for this call to be made at all.
 */
const cancelling = { call: 'POST plans/stripe-cancel-payment', ends: ['cancel' as const] };

// The number is how many presses it takes. Two cancelled sheets make 3, as the third one pays. A
// payment that is wrongly called failed takes 1, because its status is asked within the same
// press; if that question fails as well, it takes 2.
it.each<[string, Order, Trouble, number]>([
  ['a dog with another card', dog, { call: 'POST plans/stripe-subscription-ex', is: 'refused' }, 2],
  ['a dog, whose owner thinks twice', dog, { ends: ['cancel', 'fail'] }, 3],
  ['a vehicle, whose owner thinks twice', vehicle, { ends: ['cancel', 'cancel'] }, 3],
  ['a vehicle with another card', vehicle, { ends: ['fail'] }, 2],
  ['a vehicle with a cheaper plan', vehicle, { ends: ['fail'], later: monthly }, 2],
  ['a payment that the sheet calls failed', vehicle, { ends: ['paid without a word'] }, 1],
  ['a payment whose secret is lost', vehicle, { ends: ['paid on a former phone'] }, 2],
  ['a lost cancellation', vehicle, { ...cancelling, is: 'lost on the way' }, 2],
  ['a cancellation without an answer', vehicle, { ...cancelling, is: 'never answered' }, 2],
])('%s', async (_, wanted, trouble, presses) => {
  // Compares by identity, so the table must pass `vehicle` itself and not a copy. A dog's card is
  // only stored, which is no charge.
  const charges = wanted === vehicle ? 1 : 0;
  const whole = { isDone: true, charges, plans: 1, devices: 1, left: 0 };
  expect(await buy(wanted, trouble)).toEqual({ ...whole, presses });
});

it.each([
  ['dog', dog, 'fail'],
  ['vehicle', vehicle, 'fail'],
  ['dog, after this one has taken his card for nothing,', dog, 'pay'],
] as const)(
  'who has bought the plan of his %s on another phone is not asked to pay again',
  async (_, wanted, end) => {
    const model = createModel({ scenario: 'still' });
    const phone = phoneOf(model, demo, async (call, ask) => {
      // In the last case the sheet succeeds but this phone can never create the subscription, so
      // the card is stored and no plan exists.
      if (call === 'POST plans/stripe-subscription-ex' && end === 'pay')
        throw new Error('Network Error');
      return ask();
    });
    const other = phoneOf(model, demo);
    playSheet(model, [end]);
    expect(await phone.run(finishOrder(wanted))).toBeUndefined();
    const bought = await other.run(finishOrder(wanted));
    expect(bought).toMatchObject({ id: expect.any(Number) });
    const begun = orderOf(phone.state(), wanted.form.uniqueId) ?? wanted;
    expect(await phone.run(finishOrder(begun))).toEqual(bought);
    // Once on each phone: the last press on the first phone finds the device that the other has
    // created, without opening the sheet.
    expect(paymentSheet.present).toHaveBeenCalledTimes(2);
    expect(phone.state().subscriptionReducer.orders).toEqual([]);
  },
);

it('who pays on two phones at the same time is led to the support', async () => {
  const model = createModel({ scenario: 'still' });
  const [phone, other] = [phoneOf(model, demo), phoneOf(model, demo)];
  playSheet(model, []);
  // Fetched before it is replaced, since the new implementation still needs it to pay.
  const pay = jest.mocked(paymentSheet.present).getMockImplementation();
  jest.mocked(paymentSheet.present).mockImplementation(async () => {
    // All this happens while the first phone's sheet is open: the tracker gets its plan and device
    // elsewhere, and only then does the payment here go through.
    await createStripeSubscription('cus_5001', 42, vehicle.form.uniqueId);
    await other.run(registerDevice({ ...vehicle, stage: 'paid' }));
    return pay?.();
  });
  expect(await phone.run(finishOrder(vehicle))).toBe('refused');
  const [left] = phone.state().subscriptionReducer.orders;
  // The order is still saved after the refusal, and pressing again gives the same answer rather
  // than a new payment.
  expect(await phone.run(finishOrder(left))).toBe('refused');
});

it('nobody pays while the backend does not say what the tracker has', async () => {
  const model = createModel({ scenario: 'still' });
  const phone = phoneOf(model, demo, async (call, ask) =>
    call === 'GET plans/api-imei' ? { body: { statusCode: 500, error: 'Database error' } } : ask(),
  );
  playSheet(model, []);
  for (const wanted of [dog, vehicle]) expect(await phone.run(finishOrder(wanted))).toBeUndefined();
  const ofUnknownLicence = order('860000000000122', {});
  // This phone has no broken calls, so it is the IMEI alone that stops the order here.
  expect(await phoneOf(model, demo).run(finishOrder(ofUnknownLicence))).toBeUndefined();
  expect(paymentSheet.present).not.toHaveBeenCalled();
  expect(phone.state().subscriptionReducer.orders).toEqual([]);
});

it('who has left the form before he could pay is told of no lost answer', async () => {
  const model = createModel({ scenario: 'still' });
  // The form is left while the request is under way, and only then does the request fail.
  const phone = phoneOf(model, demo, async () => {
    leaveFlow();
    throw new Error('Network Error');
  });
  playSheet(model, []);
  const told = jest.spyOn(ConfirmationModalNew, 'show');
  expect(await phone.run(finishOrder(vehicle))).toBeUndefined();
  expect(told).not.toHaveBeenCalled();
  expect(showFailure).not.toHaveBeenCalled();
});

it('nobody pays another price than the one that he has seen', async () => {
  const model = createModel({ scenario: 'still' });
  const phone = phoneOf(model, demo);
  playSheet(model, []);
  // The backend's price for this plan is the 469 of `vehicle`. The order claims 399, so it must
  // stop before the sheet opens.
  const plan = vehicle.plan && { ...vehicle.plan, amount: '399' };
  expect(await phone.run(finishOrder({ ...vehicle, plan }))).toBeUndefined();
  expect(paymentSheet.present).not.toHaveBeenCalled();
});

it.each([
  ['paid', 'Succeeded', 1],
  ['not paid', 'RequiresPaymentMethod', 0],
] as const)(
  'a plan that was %s when the app ended is offered again only then',
  async (_, status, left) => {
    const model = createModel({ scenario: 'still' });
    const phone = phoneOf(model, demo);
    playSheet(model, ['fail']);
    // Must follow `playSheet`, which turns `statusOf` into a mock. As the sheet fails and the
    // status stays unknown, the order is kept undecided.
    jest.mocked(paymentSheet.statusOf).mockRejectedValueOnce(new Error('The app has ended'));
    await phone.run(finishOrder(vehicle));
    // Picks the charge by its IMEI, which a stored card lacks. Its status is then set by hand, as
    // if the payment had been settled while the app was closed.
    const [intent] = [...intentsOf(model).values()].filter(({ imei }) => imei);
    intent.status = status;
    await phone.run(offerPaidOrder());
    // A paid order stays and is offered with one toast; an unpaid one is dropped silently.
    expect(phone.state().subscriptionReducer.orders).toHaveLength(left);
    expect(showToast).toHaveBeenCalledTimes(left);
  },
);

it('who has paid for one device too many hears how that goes on, and is reminded of it', async () => {
  const model = createModel({ scenario: 'still' });
  const phone = phoneOf(model, demo);
  playSheet(model, []);
  const form = { ...vehicle.form, uniqueId: '860000000000124' };
  // The payment succeeds and the device is then refused, so the order has to stay saved for the
  // reminder below.
  expect(await phone.run(finishOrder({ ...vehicle, form }))).toBeUndefined();
  const goesOn = expect.stringContaining("you won't pay twice");
  expect(showAlert).toHaveBeenLastCalledWith('User device limit reached', goesOn);
  await phone.run(offerPaidOrder());
  expect(showToast).toHaveBeenCalledTimes(1);
});

it('a vehicle does not become a dog when the list of hardware is lost', async () => {
  const model = createModel({ scenario: 'still' });
  let isSpoilt = false;
  const phone = phoneOf(model, demo, async (call, ask) => {
    if (isSpoilt || call !== 'POST hardware/get_hw_id.php') return ask();
    isSpoilt = true;
    throw new Error('Network Error');
  });
  // The model is empty, so the kind of tracker can only come from the backend. The lost call must
  // therefore end as 'unanswered' and not as a guess.
  const device = { name: 'Truck', uniqueId: vehicle.form.uniqueId, model: '', icon: null };
  expect(await phone.run(register(device, false))).toMatchObject({ is: 'unanswered' });
  const form = { model: 'Korvalun Kallo' };
  expect(await phone.run(register(device, false))).toMatchObject({ is: 'planWanted', form });
});
