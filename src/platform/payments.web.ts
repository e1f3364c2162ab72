import { pageWords } from './browser/pageWords';
import { dialogs } from './dialogs';
import type { PaymentOrder, Payments } from './payments.types';
import { sandboxOrigin } from './sandboxAddress';
import { makeTurns } from './turns';

const inTurn = makeTurns();

/** In place of typing a card number, the buyer chooses how the bank answers. */
type Card = 'good' | 'declined';

async function askSandbox(path: string, { clientSecret, publishableKey }: PaymentOrder, card?: Card) {
  const answer = await fetch(`${sandboxOrigin}/payments/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ clientSecret, publishableKey, card }),
  });
  const body = await answer.json();
  if (!answer.ok) throw new Error(body.message);
  return body;
}

const chooseCard = (title: string, message: string) =>
  new Promise<Card | undefined>((resolve) => {
    const { pay, decline, cancel } = pageWords();
    dialogs.alert(title, message, [
      { text: pay, onPress: () => resolve('good') },
      { text: decline, style: 'destructive', onPress: () => resolve('declined') },
      { text: cancel, style: 'cancel', onPress: () => resolve(undefined) },
    ]);
  });

const isPaid = (order: PaymentOrder): Promise<boolean> =>
  askSandbox('order', order).then(
    (known) => known.isPaid,
    () => false,
  );

/** Stands in for the payment service's sheet, and gets the total from the sandbox. */
async function showSheet(order: PaymentOrder): Promise<'paid' | 'cancelled'> {
  const { amount, currency } = await askSandbox('order', order);
  let message = order.merchantName;
  for (;;) {
    const card = await chooseCard(`${currency} ${amount}`, message);
    if (!card) return (await isPaid(order)) ? 'paid' : 'cancelled';
    try {
      await askSandbox('pay', order, card);
      return 'paid';
    } catch (error) {
      // The card was declined, or the connection broke. In the second case the order may have been paid. Then another
      // try succeeds without paying again, and `isPaid` finds out when the buyer closes the sheet.
      message = (error as Error).message;
    }
  }
}

export const payments: Payments = {
  async start(publishableKey) {
    if (!publishableKey) throw new Error('The payment service has no key');
  },
  pay: (order) => inTurn(() => showSheet(order)),
  // The sandbox's sheet remembers no buyers.
  forgetBuyer: async () => {},
};
