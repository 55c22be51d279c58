import { answering, signedIn } from '../../app/testKit';
import { paymentSheet } from '../../platform/paymentSheet';
import { INTERVALS } from '../../resources/intervals';
import type { Order } from '../records';
import { showSheet } from './showSheet';

it.each([
  ['paid', 'done'],
  ['open', 'over'],
  ['unknown', 'unknown'],
  ['never told', 'unknown'],
] as const)('a sheet that says "Canceled" of a charge that is %s: %s', async (status, outcome) => {
  jest.useFakeTimers();
  answering({});
  jest.spyOn(paymentSheet, 'present').mockResolvedValue({ code: 'Canceled', message: '' });
  const never = new Promise<never>(() => undefined);
  jest
    .spyOn(paymentSheet, 'statusOf')
    .mockReturnValue(status === 'never told' ? never : Promise.resolve(status));
  const order = { form: { uniqueId: '1' }, tracker: {} } as Order;
  const customer = { publishableKey: 'key', customerId: 'one', ephemeralKey: 'other' };
  const showing = signedIn().dispatch(showSheet(order, customer, { payment: 'secret' }));
  await jest.advanceTimersByTimeAsync(INTERVALS.medium);
  expect(await showing).toBe(outcome);
});
