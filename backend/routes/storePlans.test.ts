/*
 * Tests plans that are bought in the phone's own store, where the store, the backend and the saved
 * order must agree in the end. `start` makes a phone whose first matching call can fail,
 * `answerStore` presses the buttons of the store's dialog, and `buy` presses "Next" until the
 * tracker exists. `restart` connects to the store again and closes what is pending, as a new start
 * of the app would. The tests then compare the store's purchases with the plans in the backend.
 */
import { waitFor } from '@testing-library/react';
import { storeUser } from '../../src/account/setters';
import { showAlert } from '../../src/platform/alert.web';
import { appStore } from '../../src/platform/appStore.web';
import { storage } from '../../src/platform/storage.web';
import {
  closePendingSubscriptions,
  connectStore,
  disconnectStore,
} from '../../src/registration/inAppPurchases/phoneStore';
import { finishOrder } from '../../src/registration/orders/finishOrder';
import { registerDevice } from '../../src/registration/orders/registerDevice';
import { orderOf } from '../../src/registration/orders/savedOrders';
import type { Order } from '../../src/registration/records';
import { lastSubscriptionId$ } from '../../src/registration/selectors';
import { keepOrder } from '../../src/registration/setters';
import { createModel } from '../model';
import { phoneOf } from '../phoneKit';
import type { Reply } from '../router';
import { storePlansOf } from './newTrackers';

jest.mock('../../src/components/toast');
jest.mock('../../src/platform/alert.web');
// Jest lifts this above the imports, so the map has to be made inside the factory. It is one map
// for the whole file and outlives each test.
jest.mock('../../src/platform/storage.web', () => {
  const kept = new Map<string, unknown>();
  const storage = {
    read: async (key: string) => kept.get(key),
    write: async (key: string, value: unknown) => void kept.set(key, value),
    remove: async (key: string) => void kept.delete(key),
  };
  return { storage };
});
// Only the product list is replaced; its 'plan' is the id that `wanted` asks for.
jest.mock('../../src/registration/settings', () => ({
  ...jest.requireActual('../../src/registration/settings'),
  storeProductIds: ['plan'],
}));

const [demo, karin] = [1001, 1002];
const IMEI = '860000000000114';

const wanted: Order = {
  userId: demo,
  form: { name: 'Saga', icon: '', uniqueId: IMEI, model: 'Korvalun Vinto', phone: '', color: '' },
  photo: null,
  tracker: { image: '', model: 'Korvalun Vinto', phone: '', isVehicle: false },
  plan: { id: 'plan', period: 'y', price: '', title: '', amount: '399', currency: 'SEK' },
  paidBy: 'store',
  stage: 'unpaid',
};

/** What the user presses in the store's own dialog, and "Pay" after that. */
const answerStore = (...answers: string[]) =>
  jest.mocked(showAlert).mockImplementation((_title, _message, buttons = []) => {
    // An alert with fewer than two buttons is a mere message and must not use up an answer.
    if (buttons.length < 2) return;
    const answer = answers.shift() ?? 'Pay';
    buttons.find(({ text }) => text === answer)?.onPress?.();
  });

const start = async (broken?: string, isAnswerLost?: boolean) => {
  // Purchases of an earlier test would otherwise still be active in the shared storage and spoil
  // the counts.
  await storage.remove('storeAccount');
  const model = createModel({ scenario: 'still' });
  let isSpoilt = !broken;
  const meanwhile = new Map<string, () => void>();
  const phone = phoneOf(model, demo, async (call, ask): Promise<Reply> => {
    // Runs before the call is sent, so a test can change the state at exactly that moment.
    meanwhile.get(call)?.();
    // Compares only the beginning, as the path of a call may go on with an id.
    if (isSpoilt || !call.startsWith(String(broken))) return ask();
    isSpoilt = true;
    if (isAnswerLost) await ask();
    throw new Error('Network Error');
  });
  const plans = () => storePlansOf(model.accounts[0]);
  return {
    phone,
    plans,
    /** What else happens when a call is made, by the call. */
    meanwhile,
    /** Presses "Next" until the tracker is there; returns how often. */
    buy: async () => {
      // Gives up after four presses and returns nothing, which fails the comparisons below.
      for (let presses = 1; presses < 5; presses += 1) {
        const creation = await phone.run(finishOrder(orderOf(phone.state(), IMEI) ?? wanted));
        if (creation && creation !== 'refused') return presses;
      }
    },
    // The state of the phone is kept; only the connection to the store begins anew.
    restart: async () => {
      disconnectStore();
      await phone.run(connectStore());
      await phone.run(closePendingSubscriptions());
    },
  };
};

afterEach(disconnectStore);

const steps = ['POST subscription', 'PUT subscription', 'POST devices/create'];

// Three steps, each failing before or after the backend has done its work, make six cases.
it.each(steps.flatMap(step => [false, true].map(isAnswerLost => [step, isAnswerLost] as const)))(
  'a plan from the store is bought and recorded once, and finds its tracker, though %s fails (answer lost: %s)',
  async (step, isAnswerLost) => {
    const { phone, plans, buy, restart } = await start(step, isAnswerLost);
    answerStore();
    expect(await buy()).toBeLessThan(3);
    await restart();
    const linked = { id: expect.any(Number), purchaseToken: expect.any(String), deviceId: 114 };
    await waitFor(() => expect(plans()).toEqual([linked]));
    expect(await appStore.active()).toHaveLength(1);
    // A purchase must be finished with the store as well, not only recorded in the backend.
    expect(await appStore.unfinished()).toEqual([]);
    expect(phone.state().subscriptionReducer).toMatchObject({ orders: [], pendingPayment: false });
  },
);

it('who leaves the store without a plan has bought nothing', async () => {
  const { plans, buy } = await start();
  answerStore('Cancel', 'Fail');
  // One press is cancelled, one fails, and the third pays because the answers have run out.
  expect(await buy()).toBe(3);
  expect(showAlert).toHaveBeenCalledWith('Error', 'The store could not sell it.');
  expect(plans()).toHaveLength(1);
});

it('nothing is bought for a tracker that its owner has got on another phone', async () => {
  const { phone, buy } = await start();
  // The device is created directly, without the store, so that `buy` finds it there and has no
  // reason to sell anything.
  await phone.run(registerDevice({ ...wanted, stage: 'paid' }));
  expect(await buy()).toBe(1);
  expect(await appStore.active()).toEqual([]);
});

it.each(['POST subscription', 'POST devices/create'])(
  'a plan whose tracker still waits, as %s failed, is not used for the next tracker',
  async step => {
    const { phone, plans, buy } = await start(step);
    // The first tracker is paid for. The second must open a dialog of its own, which is cancelled;
    // had it taken over the waiting plan, it would have got its device.
    answerStore('Pay', 'Cancel');
    expect(await phone.run(finishOrder(wanted))).toBeUndefined();
    const next = { ...wanted, form: { ...wanted.form, uniqueId: '860000000000115' } };
    expect(await phone.run(finishOrder(next))).toBeUndefined();
    // One press is enough, since the plan of the first tracker is still waiting for it.
    expect(await buy()).toBe(1);
    await waitFor(() => expect(plans()).toMatchObject([{ deviceId: 114 }]));
  },
);

it('an iPhone that answers with the plan of another tracker has sold nothing', async () => {
  // Set before the phone connects, to get hold of the listener that is handed to the store.
  const connect = jest.spyOn(appStore, 'connect');
  const { phone, buy } = await start('POST devices/create');
  answerStore();
  expect(await phone.run(finishOrder(wanted))).toBeUndefined();
  const [held] = await appStore.active();
  // Plays a store that sells nothing new: it reports the purchase held for the first tracker and
  // returns its id as if it were the answer.
  jest.spyOn(appStore, 'buy').mockImplementationOnce(async () => {
    await connect.mock.lastCall?.[0].onPurchase(held);
    return held.transactionId;
  });
  const next = { ...wanted, form: { ...wanted.form, uniqueId: '860000000000115' } };
  expect(await phone.run(finishOrder(next))).toBeUndefined();
  expect(showAlert).toHaveBeenLastCalledWith('Subscription was already purchased');
  // Only the order of the first tracker may remain; the second has paid nothing that could be
  // offered again.
  expect(phone.state().subscriptionReducer.orders).toMatchObject([{ form: wanted.form }]);
  expect(await buy()).toBe(1);
});

it('what was bought before the app ended waits for its buyer, who needs not pay again', async () => {
  const { phone, plans, buy, restart } = await start();
  answerStore();
  // The app has ended before the store's answer came.
  phone.run(dispatch => dispatch(keepOrder(wanted)));
  // Buys behind the app's back: the order is saved, but the purchase has not been handled yet.
  await appStore.buy({ productId: 'plan', displayPrice: '', price: '', currencyCode: '' });
  phone.run(dispatch => dispatch(storeUser({ id: karin })));
  await restart();
  expect(await phone.run(finishOrder({ ...wanted, userId: karin }))).toBeUndefined();
  expect(showAlert).toHaveBeenLastCalledWith('Subscription was already purchased');
  // Another user is signed in, so the purchase must stay unfinished. If it were finished now, its
  // buyer couldn't get his plan from it later.
  expect(await appStore.unfinished()).toHaveLength(1);
  phone.run(dispatch => dispatch(storeUser({ id: demo })));
  await restart();
  expect(lastSubscriptionId$(phone.state())).toBe(plans()[0].id);
  expect(await buy()).toBe(1);
  // Still the one purchase from the beginning, so the buyer has not paid again.
  expect(await appStore.active()).toHaveLength(1);
});

it('who signs out before the tracker is there keeps the plan for it, and holds nobody up', async () => {
  const { phone, plans, restart, meanwhile } = await start();
  const { data } = phone.state().userReducer;
  const signIn = (id: number) => phone.run(dispatch => dispatch(storeUser({ ...data, id })));
  const isPaying = () => phone.state().subscriptionReducer.pendingPayment;
  // Nobody answers the dialog, which leaves the purchase pending.
  jest.mocked(showAlert).mockImplementation(() => undefined);
  // Not awaited here, because it can't end before the store is disconnected below.
  const left = phone.run(finishOrder(wanted));
  await waitFor(() => expect(isPaying()).toBe(true));
  signIn(karin);
  disconnectStore();
  expect(await left).toBeUndefined();
  expect(isPaying()).toBe(false);

  signIn(demo);
  answerStore();
  const { subscriptionReducer } = phone.state();
  // The user changes after the plan is paid for and just before the device is requested. The plan
  // has to wait until `demo` is back, and the restart then links it to the tracker.
  meanwhile.set('POST devices/create', () => signIn(karin));
  expect(await phone.run(finishOrder(subscriptionReducer.orders[0]))).toBeUndefined();
  signIn(demo);
  await restart();
  await waitFor(() => expect(plans()).toMatchObject([{ deviceId: 114 }]));
});
