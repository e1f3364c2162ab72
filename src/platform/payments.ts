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

/** The service has one key and one sheet at a time. */
const inTurn = makeTurns();

const black = '#000000';
const white = '#FFFFFF';
const tangerine = '#F9642D';

/** The bank's own questions, which come over the sheet. */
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
 * iOS shows the sheet over whatever lies on top, also over a page that is sliding away, and takes it along with that;
 * then nobody ever hears of its end.
 */
const pageHasGone = () => new Promise((resolve) => setTimeout(resolve, device.os === 'ios' ? 700 : 0));

/** The library rejects nothing: it answers with what went wrong. Its words may name the order, so they stay here. */
function check(error: { code: string; stripeErrorCode?: string | null } | undefined): void {
  if (error) throw new Error(`The payment sheet ended with ${error.code} (${error.stripeErrorCode ?? 'no code'})`);
}

type Status = `${PaymentIntent.Status}` | undefined;

const undecided: Status[] = ['RequiresAction', 'Processing', undefined];
const paid: Status[] = ['Succeeded', 'RequiresCapture', 'Processing'];

/**
 * The money may be on its way although the sheet has heard no answer: its buyer closes it, it ends by itself, or they come
 * back from their bank's app past the link that the sheet waits for. So an early "no" is none, for some twenty seconds.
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
    pageHasGone(),
  ]);
  check(prepared.error);
  const { error } = await presentPaymentSheet();
  if (!error) return 'paid';
  const outcome = await outcomeOf(order);
  if (paid.includes(outcome)) return 'paid';
  // Who has still to answer their bank may pay yet: nobody can say that it has failed.
  if (error.code !== PaymentSheetError.Canceled && outcome !== 'RequiresAction') check(error);
  return 'cancelled';
}

export const payments: Payments = {
  start: (publishableKey) => inTurn(() => start(publishableKey)),
  pay: (order) =>
    inTurn(async () => {
      // Somebody may have looked at a listing of another country meanwhile.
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
