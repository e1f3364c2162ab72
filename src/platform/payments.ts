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

/** The library can have only one key and one sheet at a time. */
const inTurn = makeTurns();

const black = '#000000';
const white = '#FFFFFF';
const tangerine = '#F9642D';

/** The look of the bank's own questions (3-D Secure), which open above the sheet. */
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
 * Waits until the page before has slid away. iOS would open the sheet above that page, even while it is closing, and
 * remove the sheet with it; nobody would ever hear how the payment ended.
 */
const waitForPageToClose = () => new Promise((resolve) => setTimeout(resolve, device.os === 'ios' ? 700 : 0));

/** The library returns errors and never rejects. Their messages are left out, since they may name the order. */
function throwIfFailed(error: { code: string; stripeErrorCode?: string | null } | undefined): void {
  if (error) throw new Error(`The payment sheet ended with ${error.code} (${error.stripeErrorCode ?? 'no code'})`);
}

type Status = `${PaymentIntent.Status}` | undefined;

const undecided: Status[] = ['RequiresAction', 'Processing', undefined];
const paid: Status[] = ['Succeeded', 'RequiresCapture', 'Processing'];

/**
 * How a payment has really ended. It may succeed even if the buyer closes the sheet, the sheet fails, or they come back
 * from their bank's app without the link that it waits for. So an undecided status is final only after 20 seconds.
 */
async function outcomeOf({ clientSecret }: PaymentOrder) {
  const end = now() + 20_000;
  for (;;) {
    const status = (await retrievePaymentIntent(clientSecret)).paymentIntent?.status;
    if (!undecided.includes(status) || now() >= end) return status;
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
  const outcome = await outcomeOf(order);
  if (paid.includes(outcome)) return 'paid';
  // Whoever still has to confirm at their bank may yet pay, so this must not count as a failure.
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
