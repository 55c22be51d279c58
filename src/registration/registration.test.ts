/*
 * Runs the pure steps between raw data and what the user sees, on literal input with no backend,
 * camera or store behind them. Scanned text becomes an IMEI, a backend reply becomes priced offers
 * and a description of the tracker, store products become plans for a model, and purchases become
 * records with an expiry date. Backend replies pass through the real `imeiPlanInfo` reader first,
 * so its defaults and conversions are tested along with the offers.
 */
import type { StorePurchase } from '../platform/appStore.types';
import { sanitizeImei } from './checkAndPassImeiCode';
import { describeTracker, offersFor } from './dataPlan/offers';
import { storePlansFor } from './dataPlan/useStorePlans';
import { buildStorePurchaseRecords } from './inAppPurchases/actions';
import { imeiPlanInfo } from './records';

// Jest lifts this call above the imports, so the modules imported above already see these
// settings. Spreading the actual module keeps its other values; account 7 becomes the one that may
// see hidden plans.
jest.mock('./settings', () => ({
  ...jest.requireActual('./settings'),
  hiddenPlanAccounts: [7],
  PLACEHOLDER_IMEI: '000000000000000',
}));

// The mark "]C1" ends in a digit, so dropping everything but digits would leave a stray 1 in front
// of the first IMEI. It counts as a mark only at the start: in "86]C1" the 1 stays, which gives
// "861".
it.each([
  [']C1860000000000111', '860000000000111'],
  ['86]C1', '861'],
  ['8600 0000-0000 111', '860000000000111'],
  ['no digits', ''],
])('the IMEI in "%s" is "%s"', (text, imei) => {
  expect(sanitizeImei(text)).toBe(imei);
});

const infoWith = (phone: string, subscriptions: object[]) => {
  const info = imeiPlanInfo({ imei: '1', phone, subscriptions });
  // The reader gives nothing for a reply it can't read; throwing here narrows the type and stops
  // the test at the cause.
  if (!info) throw new Error('The reply is not understood');
  return info;
};

it('offers yearly plans first, in the currency of the backend, and some to a few accounts only', () => {
  const info = infoWith('46719000113', [
    // Comes with the tracker.
    { id: 40 },
    { id: 41, period: 'm', price_value: '49', currency_code: 'EUR', trial: '0' },
    { id: 112, period: 'y', price_value: 1, currency_code: 'GBP', trial: 0 },
    { id: 42, period: 'y', price_value: 469, currency_code: 'USD', trial: 0 },
    { id: 43, period: 'y', price_value: 5, trial: 0 },
  ]);
  const prices = (userId: number) => offersFor(info, userId).map(({ price }) => price);
  // The plan without a price stays first in the parsed list, although it is never offered:
  // `register` takes the id of entry 0 as `includedPlanId`.
  expect(info.subscriptions[0].id).toBe(40);
  // Yearly plans keep the backend's order (469 before 5), the monthly one moves from the front to
  // the end, and a plan without a currency is shown in Kr. Plan 112 is missing for account 1.
  expect(prices(1)).toEqual(['469 USD/year', '5 Kr/year', '49 €/month']);
  expect(prices(7)).toEqual(['1 £/year', '469 USD/year', '5 Kr/year', '49 €/month']);
  expect(describeTracker(info)).toMatchObject({ isVehicle: true, phone: '+46719000113' });
  const dog = infoWith('', [
    { id: 112, period: 'y', price_value: 1, trial: 0 },
    { id: 31, period: 'y', price_value: 399, trial: 1 },
  ]);
  // The same reply describes a dog's tracker to account 1 and a vehicle's to account 7, because
  // only account 7 sees plan 112, whose trial is 0. The plan left for account 1 has trial 1.
  expect([1, 7].map(userId => describeTracker(dog, userId).isVehicle)).toEqual([false, true]);
  expect(describeTracker(infoWith('+4671', []))).toMatchObject({
    isVehicle: false,
    phone: '+4671',
  });
});

it('the store offers a dog the first product that its owner does not have', () => {
  const products = ['one', 'two'].map(productId => ({
    productId,
    displayPrice: 'SEK 399.00',
    price: '399.00',
    currencyCode: 'SEK',
  }));
  const ids = (held: string[], model = 'Korvalun Vinto') =>
    storePlansFor(
      model,
      products,
      held.map(productId => ({ productId })),
    ).map(({ id }) => id);
  expect(ids([])).toEqual(['one']);
  expect(ids(['one'])).toEqual(['two']);
  // When every product is held already, the first is offered again, not an empty list.
  expect(ids(['one', 'two'])).toEqual(['one']);
  expect(ids([], 'Korvalun Kallo')).toEqual([]);
});

it('a purchase renews when the store says so, or at its next anniversary', () => {
  // Months count from 0, so the clock stands at 1 June 2027. A purchase of 29 February 2024 has
  // passed its 2027 anniversary by then, and the next one falls on 29 February 2028.
  jest.useFakeTimers({ now: Date.UTC(2027, 5, 1) });
  const purchase = (changes: Partial<StorePurchase>): StorePurchase => ({
    productId: 'one',
    transactionId: '1',
    isPending: false,
    boughtAt: Date.UTC(2024, 1, 29, 12),
    purchaseToken: '',
    receipt: '',
    ...changes,
  });
  // The first two purchases share an `originalId` and give one record; the ids in the result end
  // in 0 and 2, so the dropped one leaves a gap. The third has `expiresAt`, which wins over the
  // anniversary.
  const records = buildStorePurchaseRecords([
    purchase({ originalId: 'a' }),
    purchase({ originalId: 'a', transactionId: '2' }),
    purchase({ originalId: 'b', expiresAt: Date.UTC(2027, 7, 5) }),
  ]);
  expect(
    records.map(({ device_id, expiry_date }) => [device_id, expiry_date.slice(0, 10)]),
  ).toEqual([
    ['0000000000000000', '2028-02-29'],
    ['0000000000000002', '2027-08-05'],
  ]);
});
