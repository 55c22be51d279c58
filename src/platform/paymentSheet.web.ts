/*
 * Plays the payment sheet in the browser with an alert of three buttons. The order waits in a
 * module variable between prepare and present, and the pressed button decides the result; only Pay
 * sends a request. Looking up a charge asks the same address with GET and does not need the stored
 * order.
 */
import { showAlert } from './alert.web';
import { ownAddress } from './buildSetting.web';
import type { ChargeStatus, PaymentSheet, SheetOrder, SheetProblem } from './paymentSheet.types';

const PATIENCE_MS = 30_000;

const states = {
  Succeeded: 'paid',
  RequiresPaymentMethod: 'open',
  Canceled: 'gone',
} as const;

/**
 * Only the local backend plays the payment service: it knows no real charge. To POST is to pay. Gives what
 * has become of the charge, if anybody says so.
 */
const ask = async (secret: string, method: 'GET' | 'POST'): Promise<ChargeStatus> => {
  // A lost connection, a timeout and a body that is not JSON all end in the catch, so callers
  // never have to handle a rejection.
  try {
    const answer = await fetch(`${ownAddress()}outside/payments/${encodeURIComponent(secret)}`, {
      method,
      signal: AbortSignal.timeout(PATIENCE_MS),
    });
    return states[(await answer.json()).status as keyof typeof states] ?? 'unknown';
  } catch {
    return 'unknown';
  }
};

const failure = (message: string): SheetProblem => ({ code: 'Failed', message });

/**
 * Every state but 'paid' is a failure here, even 'unknown' after a lost answer.
 */
const pay = async ({ secret }: SheetOrder) => {
  const state = await ask('payment' in secret ? secret.payment : secret.setup, 'POST');
  return state === 'paid' ? undefined : failure('The payment did not go through.');
};

/**
 * Stays set when the sheet closes, so present can run again after a Cancel; the next prepare
 * replaces it.
 */
let prepared: SheetOrder | undefined;

export const paymentSheet: PaymentSheet = {
  prepare: async order => {
    prepared = order;
    return undefined;
  },
  present: () =>
    new Promise(resolve => {
      // Taken once before the alert opens, so a later prepare cannot change what its Pay button
      // pays.
      const order = prepared;
      if (!order) return resolve(failure('There is nothing to pay.'));
      const isCharged = 'payment' in order.secret;
      showAlert(
        order.merchantName,
        `${order.plan.label}${isCharged ? '' : ', from the second year on'}`,
        [
          { text: 'Cancel', onPress: () => resolve({ code: 'Canceled', message: 'Not paid.' }) },
          { text: 'Fail', onPress: () => resolve(failure('The card was refused.')) },
          { text: 'Pay', onPress: () => resolve(pay(order)) },
        ],
      );
    }),
  statusOf: secret => ask(secret, 'GET'),
};
