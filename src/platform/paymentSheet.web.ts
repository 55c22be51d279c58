import { showAlert } from './alert.web';
import { ownAddress } from './buildSetting.web';
import type { PaymentSheet, SheetOrder, SheetProblem } from './paymentSheet.types';

const PATIENCE = 30_000;

/** Only the local backend plays the payment service: it knows no real charge. */
const ask = (secret: string, method: 'GET' | 'POST') =>
  fetch(`${ownAddress()}outside/payments/${encodeURIComponent(secret)}`, {
    method,
    signal: AbortSignal.timeout(PATIENCE),
  }).catch(() => undefined);

const failure = (message: string): SheetProblem => ({ code: 'Failed', message });

const pay = async ({ secret }: SheetOrder) => {
  const id = 'payment' in secret ? secret.payment : secret.setup;
  const answer = await ask(id, 'POST');
  return answer?.ok ? undefined : failure('The payment did not go through.');
};

const states = {
  Succeeded: 'paid',
  RequiresPaymentMethod: 'open',
  Canceled: 'gone',
} as const;

let prepared: SheetOrder | undefined;

export const paymentSheet: PaymentSheet = {
  prepare: async order => {
    prepared = order;
    return undefined;
  },
  present: () =>
    new Promise(resolve => {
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
  statusOf: async secret => {
    const answer = await ask(secret, 'GET');
    const { status } = answer?.ok ? await answer.json() : {};
    return states[status as keyof typeof states] ?? 'unknown';
  },
};
