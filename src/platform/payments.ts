import {
  handleURLCallback,
  initPaymentSheet,
  initStripe,
  type PaymentIntent,
  PaymentSheetError,
  presentPaymentSheet,
  resetPaymentSheetCustomer,
  retrievePaymentIntent,
} from '@stripe/stripe-react-native';
import { applicationId } from 'expo-application';

import { device } from './device';
import { links } from './links';
import { now } from './now';
import type { PaymentOrder, Payments } from './payments.types';
import { settings } from './settings';
import { makeTurns } from './turns';

/** Runs one call after the other, since the library can have only one key and one sheet at a time. */
const inTurn = makeTurns();

const black = '#000000';
const white = '#FFFFFF';
const tangerine = '#F9642D';

/** The colours of the bank's own questions (3-D Secure), which open above the sheet. */
const threeDSecureParams = {
  backgroundColor: white,
  footer: { backgroundColor: white },
  label: { headingTextColor: black, headingFontSize: 13 },
  navigationBar: { barTintColor: tangerine, backgroundColor: tangerine, statusBarColor: tangerine, textColor: white },
  submitButton: { backgroundColor: tangerine, borderRadius: 12, textColor: white, textFontSize: 14 },
};

const start = (publishableKey: string) =>
  initStripe({ publishableKey, merchantIdentifier: settings.merchantIdentifier, threeDSecureParams });

/**
 * Waits until the previous page has slid away. Otherwise iOS would open the sheet above that page, even while it is
 * closing, and remove both. Then `presentPaymentSheet` would never resolve.
 */
const waitForPageToClose = () => new Promise((resolve) => setTimeout(resolve, device.os === 'ios' ? 700 : 0));

/** The library returns errors and never rejects. Their messages are left out, since they may name the order. */
function throwIfFailed(error: { code: string; stripeErrorCode?: string | null } | undefined): void {
  if (error) throw new Error(`The payment sheet ended with ${error.code} (${error.stripeErrorCode ?? 'no code'})`);
}

type Status = `${PaymentIntent.Status}` | undefined;

/** The payment may still succeed or fail. */
const undecided: Status[] = ['RequiresAction', 'Processing', undefined];
/** What the app treats as paid in the end, even if the bank is still processing it. */
const paid: Status[] = ['Succeeded', 'RequiresCapture', 'Processing'];

/**
 * Asks how a payment has really ended. It may succeed even if the buyer closes the sheet, the sheet fails, or they come
 * back from their bank's app without the link that the sheet waits for. So this waits up to 20 seconds for a decision.
 */
async function waitForOutcome({ clientSecret }: PaymentOrder) {
  const deadline = now() + 20_000;
  for (;;) {
    const status = (await retrievePaymentIntent(clientSecret)).paymentIntent?.status;
    if (!undecided.includes(status) || now() >= deadline) return status;
    await new Promise((resolve) => setTimeout(resolve, 2000));
  }
}

async function showSheet(order: PaymentOrder): Promise<'paid' | 'cancelled'> {
  const { customerId, ephemeralKey, clientSecret, merchantName, merchantCountry, googlePayCurrency } = order;
  const [prepared] = await Promise.all([
    initPaymentSheet({
      customerId,
      customerEphemeralKeySecret: ephemeralKey,
      paymentIntentClientSecret: clientSecret,
      merchantDisplayName: merchantName,
      allowsDelayedPaymentMethods: false,
      returnURL: `${applicationId}://payment`,
      applePay: { merchantCountryCode: merchantCountry },
      ...(googlePayCurrency && {
        googlePay: { merchantCountryCode: merchantCountry, currencyCode: googlePayCurrency, testEnv: false },
      }),
    }),
    waitForPageToClose(),
  ]);
  throwIfFailed(prepared.error);
  const { error } = await presentPaymentSheet();
  if (!error) return 'paid';
  const outcome = await waitForOutcome(order);
  if (paid.includes(outcome)) return 'paid';
  // A buyer who still has to confirm at their bank may yet pay, so this must not count as a failure.
  if (error.code !== PaymentSheetError.Canceled && outcome !== 'RequiresAction') throwIfFailed(error);
  return 'cancelled';
}

export const payments: Payments = {
  start: (publishableKey) => inTurn(() => start(publishableKey)),
  pay: (order) =>
    inTurn(async () => {
      // A listing from another country may have set another key meanwhile.
      await start(order.publishableKey);
      // A bank's own app or page leads back through a link, which the sheet waits for.
      const listener = links.onOpen(({ url }) => void handleURLCallback(url).catch(() => {}));
      try {
        return await showSheet(order);
      } finally {
        listener.remove?.();
      }
    }),
  forgetBuyer: () => inTurn(async () => void (await resetPaymentSheetCustomer())),
};
