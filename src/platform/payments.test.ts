/*
 * Checks how payments queue up, settle and report their end, against a fake phone: `phone.answers`
 * decides what a native call returns, and `phone.calls` records what was called. Timers are faked,
 * so a test starts a payment without awaiting it, moves the clock forward, and reads the outcome
 * afterwards. Awaiting it first would hang, since even on Android the code waits for a timer of 0
 * ms.
 */
import { phone } from '@test/phone';

import { setOs } from './device.web';
import { payments } from './payments.ts';

jest.useFakeTimers();

/**
 * The name ends up in both the key and the secret: `order('a')` has `pk_a` and `a`, so a recorded
 * call shows which order it belongs to.
 */
const order = (name: string) => ({
  publishableKey: `pk_${name}`,
  customerId: 'cus',
  ephemeralKey: 'ek',
  clientSecret: name,
  merchantName: 'zorvela',
  merchantCountry: 'SG',
});

const sheetCalls = () =>
  phone.calls.flatMap(([module, method, given]) => {
    // `Object` turns a missing argument into an empty object, so that calls without one, such as
    // `presentPaymentSheet`, can be destructured too and are listed with `undefined`.
    const { publishableKey, paymentIntentClientSecret } = Object(given);
    return module === 'StripeSdk' && method !== 'addListener'
      ? [[method, publishableKey ?? paymentIntentClientSecret]]
      : [];
  });

afterEach(() => setOs('android'));
beforeEach(() => {
  phone.calls.length = 0;
  phone.answers = {
    initPaymentSheet: async () => ({}),
    presentPaymentSheet: async () => ({}),
    // This status counts as decided, so after a failed sheet the first query already ends the
    // wait.
    retrievePaymentIntent: async () => ({ paymentIntent: { status: 'RequiresPaymentMethod' } }),
  };
});

test('two orders are paid one after the other, each on its own sheet and with its own key', async () => {
  const outcomes = Promise.all([payments.pay(order('a')), payments.pay(order('b')), payments.start('pk_c')]);
  await jest.advanceTimersByTimeAsync(2000);
  expect((await outcomes).slice(0, 2)).toEqual(['paid', 'paid']);
  expect(sheetCalls()).toEqual([
    ['initialise', 'pk_a'],
    ['initPaymentSheet', 'a'],
    ['presentPaymentSheet', undefined],
    ['initialise', 'pk_b'],
    ['initPaymentSheet', 'b'],
    ['presentPaymentSheet', undefined],
    ['initialise', 'pk_c'],
  ]);
});

test.each([
  ['presentPaymentSheet', 'Canceled', 'cancelled'],
  ['presentPaymentSheet', 'Failed', 'Failed (resource_missing)'],
  ['presentPaymentSheet', 'Timeout', 'Timeout'],
  ['initPaymentSheet', 'Failed', 'Failed'],
])('when %s answers "%s" the payment ends with "%s"', async (method, code, expected) => {
  // The message contains a secret on purpose: the error that reaches the caller may carry the
  // codes, but not this text.
  phone.answers[method] = async () => ({
    error: { code, stripeErrorCode: 'resource_missing', message: 'pi_1_secret_2' },
  });
  const outcome = payments.pay(order('a')).catch(({ message }: Error) => message);
  await jest.advanceTimersByTimeAsync(2000);
  expect(await outcome).toContain(expected);
  expect(await outcome).not.toContain('secret');
});

// The seconds follow from one query at the start and another every 2 s. Three statuses therefore
// take 4 s, and one that stays undecided lasts until the deadline at 20 s. A status decided at
// once gives 1, the smallest step that the loop below counts.
test.each([
  ['Failed', 'paid', 4, ['RequiresAction', 'RequiresAction', 'Succeeded']],
  ['Canceled', 'paid', 4, ['RequiresAction', undefined, 'RequiresCapture']],
  ['Canceled', 'paid', 20, ['Processing']],
  // The buyer may still confirm at their bank, so they are not told that the payment has failed.
  ['Failed', 'cancelled', 20, ['RequiresAction']],
  ['Failed', 'Failed', 2, ['RequiresAction', 'RequiresPaymentMethod']],
  ['Canceled', 'cancelled', 1, ['RequiresPaymentMethod']],
])(
  'when the sheet reports "%s" before the bank has decided, the payment ends with "%s" after %i s',
  async (code, end, seconds, statuses) => {
    phone.answers.presentPaymentSheet = async () => ({ error: { code, message: 'The line broke' } });
    phone.answers.retrievePaymentIntent = async () => {
      // The last status stays in the list and is repeated for as long as the code asks. An
      // `undefined` one becomes an error without a payment intent, which counts as undecided.
      const status = statuses.length > 1 ? statuses.shift() : statuses[0];
      return status ? { paymentIntent: { status } } : { error: { code: 'Unknown' } };
    };
    const outcome = jest.fn();
    // Both ends go to the same mock, the result as well as the error's message, so one expectation
    // covers them.
    payments.pay(order('a')).then(outcome, ({ message }: Error) => outcome(message));
    let waited = 0;
    for (; !outcome.mock.calls.length; waited += 1) await jest.advanceTimersByTimeAsync(1000);
    expect(outcome).toHaveBeenCalledWith(expect.stringContaining(end));
    expect(waited).toBe(seconds);
  },
);

test('without a connection, a cancelled payment ends within 40 s', async () => {
  const late = (answer: object) => new Promise((resolve) => setTimeout(resolve, 15_000, answer));
  phone.answers.presentPaymentSheet = async () => ({ error: { code: 'Canceled', message: '' } });
  // The first answer comes after 15 s, before the deadline at 20 s, so the code pauses for 2 s and
  // asks again. The second comes at 32 s and ends the wait.
  phone.answers.retrievePaymentIntent = () => late({ error: { code: 'Unknown' } });
  const outcome = jest.fn();
  void payments.pay(order('a')).then(outcome);
  await jest.advanceTimersByTimeAsync(40_000);
  expect(outcome).toHaveBeenCalledWith('cancelled');
});

test('on iOS the payment sheet opens only after the former page has slid away', async () => {
  setOs('ios');
  const outcome = payments.pay(order('a'));
  // On iOS the sheet is prepared during the wait of 700 ms, but presented only after it. So at 500
  // ms the preparation is still the last call, and at 1000 ms the payment is over.
  await jest.advanceTimersByTimeAsync(500);
  expect(sheetCalls().at(-1)).toEqual(['initPaymentSheet', 'a']);
  await jest.advanceTimersByTimeAsync(500);
  expect(await outcome).toBe('paid');
});

test('the payment sheet forgets the buyer on log-out, but only after a running payment', async () => {
  const outcome = payments.pay(order('a'));
  void payments.forgetBuyer();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await outcome).toBe('paid');
  expect(sheetCalls().map(([method]) => method)).toEqual([
    'initialise',
    'initPaymentSheet',
    'presentPaymentSheet',
    'resetPaymentSheetCustomer',
  ]);
});

test('Google Pay is offered only when the order names a currency for it', async () => {
  const given = async (googlePayCurrency?: string) => {
    phone.calls.length = 0;
    void payments.pay({ ...order('a'), googlePayCurrency });
    await jest.advanceTimersByTimeAsync(1000);
    return phone.calls.find(([, method]) => method === 'initPaymentSheet')?.[2];
  };
  expect(await given()).toMatchObject({ applePay: { merchantCountryCode: 'SG' }, allowsDelayedPaymentMethods: false });
  // The key has to be absent altogether, not merely undefined.
  expect(await given()).not.toHaveProperty('googlePay');
  expect(await given('EUR')).toMatchObject({
    googlePay: { merchantCountryCode: 'SG', currencyCode: 'EUR', testEnv: false },
  });
});
