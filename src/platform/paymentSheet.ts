/*
 * Drives Stripe's native sheet for a charge made at once or a card left for later. The order's
 * keys and secret go to the Stripe library in prepare, and present then shows what was set up
 * there, so it has to come second. A charge is looked up by its secret alone and needs neither
 * step. Errors that Stripe returns become a SheetProblem, while a call that rejects passes its
 * rejection on to the caller.
 */
import {
  handleURLCallback,
  initPaymentSheet,
  initStripe,
  type PaymentSheet as Package,
  PlatformPay,
  presentPaymentSheet,
  retrievePaymentIntent,
} from '@stripe/stripe-react-native';
import { Linking } from 'react-native';
import { buildSetting } from './buildSetting';
import type { ChargeStatus, PaymentSheet, SheetOrder, SheetProblem } from './paymentSheet.types';

/**
 * When this is empty, applePay gives undefined and the sheet is set up without Apple Pay.
 */
const merchantIdentifier = buildSetting('APPLE_PAY_MERCHANT');

const problemIn = (error?: { code: string; message?: string }): SheetProblem | undefined =>
  error && { code: String(error.code), message: error.message ?? '' };

/** Apple's sheet only opens for a merchant that Apple knows. */
const applePay = ({ country, plan }: SheetOrder): Package.ApplePayParams | undefined =>
  merchantIdentifier
    ? {
        merchantCountryCode: country,
        cartItems: [
          {
            paymentType: PlatformPay.PaymentType.Recurring,
            intervalUnit:
              plan.interval === 'year'
                ? PlatformPay.IntervalUnit.Year
                : PlatformPay.IntervalUnit.Month,
            intervalCount: 1,
            startDate: Math.floor(plan.startDate.getTime() / 1000),
            label: plan.label,
            amount: plan.amount,
          },
        ],
      }
    : undefined;

/**
 * Keyed by Stripe's own status names. RequiresCapture counts as paid because the card has been
 * authorised by then. A status that is not listed, such as Processing, becomes 'unknown' in
 * statusOf.
 */
const stages: Record<string, ChargeStatus> = {
  Succeeded: 'paid',
  RequiresCapture: 'paid',
  RequiresPaymentMethod: 'open',
  RequiresConfirmation: 'open',
  RequiresAction: 'open',
  Canceled: 'gone',
};

export const paymentSheet = {
  prepare: async order => {
    const { publishableKey, customerId, ephemeralKey, merchantName, country, currency } = order;
    const { secret } = order;
    await initStripe({ publishableKey, merchantIdentifier, urlScheme: 'tovisk' });
    const { error } = await initPaymentSheet({
      appearance: {
        primaryButton: { colors: { background: order.accent }, shapes: { borderRadius: 22 } },
      },
      customerId,
      customerEphemeralKeySecret: ephemeralKey,
      merchantDisplayName: merchantName,
      googlePay: { merchantCountryCode: country, currencyCode: currency, testEnv: false },
      applePay: applePay(order),
      returnURL: 'Tovisk://payment',
      // What is due at once has to be paid at once.
      allowsDelayedPaymentMethods: 'setup' in secret,
      ...('payment' in secret
        ? { paymentIntentClientSecret: secret.payment }
        : { setupIntentClientSecret: secret.setup }),
    });
    return problemIn(error);
  },
  present: async () => {
    // A bank may ask its customer on a page of its own; an iPhone comes back from there by a link.
    const links = Linking.addEventListener('url', ({ url }) => {
      // The outcome comes from presentPaymentSheet, so a link that fails here must not end as an
      // unhandled rejection.
      handleURLCallback(url).catch(() => undefined);
    });
    try {
      return problemIn((await presentPaymentSheet()).error);
    } finally {
      // Removed even when the sheet rejects; otherwise each new try would leave one more listener
      // behind.
      links.remove();
    }
  },
  statusOf: async (secret, publishableKey) => {
    // Sets the key itself, so a charge can be looked up without a prepare before it.
    await initStripe({ publishableKey, merchantIdentifier, urlScheme: 'tovisk' });
    const { paymentIntent } = await retrievePaymentIntent(secret);
    // A failed lookup has no paymentIntent; its status turns into the text "undefined", which
    // matches no key and gives 'unknown'.
    return stages[String(paymentIntent?.status)] ?? 'unknown';
  },
} satisfies PaymentSheet;
