/*
 * Mounts the parts of a listing card over a home screen and checks their texts, the currency
 * conversion, the choice of a quantity and the way to the sign-up. `show` builds the listing and
 * the store, renders them and lets some time pass; the tests then read the screen. Tests about
 * exchange rates prepare the sandbox before they call `show`, because the request goes out while
 * the card is mounting.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { settings } from '@/platform/settings';
import type { DeliveryOption } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { makeStore } from '@/state/store';

import { ListingQuantity } from './ListingQuantity';
import { SalesPostActions } from './SalesPostActions';
import { SalesPostInfo } from './SalesPostInfo';

// Time moves only when a test advances it, which fixes the order of a late answer and a change of
// currency.
jest.useFakeTimers();

/**
 * On its own this option yields 'Free delivery available'; together with `abroad` the text also
 * says 'delivers globally'. The casts allow leaving out the other fields.
 */
const free = { order: 1, checked: true, hasFreeDelivery: true } as DeliveryOption;
const abroad = { order: 2, checked: true } as DeliveryOption;

/** The parts of a listing's card, with `SalesPostInfo` as often as `times` says. */
function Card({ route }: { route: { params: { listing: ReviewEntry; times: number } } }) {
  const { listing, times } = route.params;
  // The quantity is held here because `ListingQuantity` gets it as a prop and reports a choice
  // through the setter.
  const [quantity, setQuantity] = useState(1);
  return (
    <>
      {Array.from({ length: times }, (_, index) => (
        <SalesPostInfo key={index} listing={listing} title="Tee" />
      ))}
      <ListingQuantity listing={listing} quantity={quantity} setQuantity={setQuantity} />
      <SalesPostActions listing={listing} />
    </>
  );
}

async function show(
  changes: Partial<SalesDetails>,
  { partner, currency = 'SGD', times = 1 }: { partner?: string; currency?: string; times?: number } = {},
) {
  const price = { amount: '12.50', currency: 'SGD' };
  // The changes are spread last, so they win over the defaults: `{ price: undefined }` really
  // removes the price.
  const sales: SalesDetails = { title: 'Tee', price, impact: { percentage: 0.1 }, status: 'on sale', ...changes };
  const listing: ReviewEntry = { _id: 'l', type: 'sales', sales, user: { _id: 's', username: 'seller', partner } };
  const store = makeStore();
  // Set before rendering, so that the first render already uses the viewer's currency.
  store.dispatch({ type: 'UPDATE_CURRENCY', currencyCode: currency });
  const navigation = renderOverHome({
    name: 'Card',
    params: { listing, times },
    screens: { Card },
    others: ['Chat', 'SimpleSignUp'],
    store,
  });
  await act(() => jest.advanceTimersByTimeAsync(300));
  // The route is read when `where` is called, so a test can press a button first and ask
  // afterwards.
  return { store, where: () => navigation.getCurrentRoute()?.name };
}

/**
 * Children may be one string or several pieces, so they are flattened and joined: 'SGD ' and
 * '12.5' become 'SGD 12.5'. The result keeps the order on the screen, which `toEqual` therefore
 * checks too.
 */
const texts = () => screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''));

// In the first case the impact is 12.50 × 0.1 = 1.25. A share of 0 drops the impact text, and an
// amount of '0' turns 'Buy' into 'Give'.
test.each<[Partial<SalesDetails>, string | undefined, string[]]>([
  [{}, undefined, ['Tee', 'SGD 12.5', 'SGD 1.25 impact', 'Chat', 'Buy', 'Terms of Use']],
  [
    { impact: { percentage: 0 }, delivery: [free] },
    'npo',
    ['Tee', 'SGD 12.5', 'Free delivery available', 'Chat', 'Buy', 'Terms of Use'],
  ],
  [
    { price: { amount: '0', currency: 'SGD' }, delivery: [free, abroad] },
    'npo',
    ['Tee', 'DONATION', 'Free delivery available, delivers globally', 'Chat', 'Give', 'Terms of Use'],
  ],
  [
    { price: undefined, status: 'sold', hasMultipleQuantity: true, delivery: [{ ...abroad, checked: false }] },
    undefined,
    ['Tee', 'Chat', 'Sold out', 'Terms of Use'],
  ],
])('a listing with %j by the partner %s shows %j', async (changes, partner, expected) => {
  await show(changes, { partner });
  expect(texts()).toEqual(expected);
});

test('prices are converted into the viewer’s currency, with one request for the rate', async () => {
  const server = startSandbox();
  setDefaultAuthorization(settings.loggedOutAccessToken);
  // The answer is delayed so that all three price labels are mounted before the rate arrives. One
  // request then shows that they share it.
  server.beSlow(100);
  await show({}, { currency: 'EUR', times: 3 });
  expect(texts().filter((text) => /^EUR [\d.]+$/.test(text))).toHaveLength(3);
  expect(server.requests).toHaveLength(1);
});

test('prices use the currency chosen last when an earlier exchange rate arrives late', async () => {
  const server = startSandbox();
  // The answer for EUR is held back for 2000, longer than the 300 that `show` waits, so it is
  // still on its way when the currency becomes USD.
  server.refuse({ path: 'graphql', status: 200, late: 2000, times: 1 });
  const { store } = await show({}, { currency: 'EUR' });
  act(() => void store.dispatch({ type: 'UPDATE_CURRENCY', currencyCode: 'USD' }));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(texts()).toContain('USD 9.26');
  // No time passes between this change and the check, so the rate that arrived late must have been
  // kept for EUR.
  act(() => void store.dispatch({ type: 'UPDATE_CURRENCY', currencyCode: 'EUR' }));
  expect(texts()).toContain('EUR 8.52');
});

test.each([null, 'soon'])('with the invalid exchange rate %p, a price stays in its own currency', async (value) => {
  const server = startSandbox();
  server.refuse({ path: 'graphql', status: 200, body: { data: { exchangeRate: { value } } } });
  await show({}, { currency: 'EUR' });
  expect(texts()).toContain('SGD 12.5');
});

test('the buyer can choose a quantity', async () => {
  await show({ hasMultipleQuantity: true });
  fireEvent.press(screen.getByLabelText('Quantity: 1'));
  fireEvent.press(screen.getByRole('radio', { name: '3' }));
  expect(screen.getByLabelText('Quantity: 3')).toBeOnTheScreen();
  expect(screen.queryByRole('radio')).toBeNull();
});

test.each(['chat with seller', 'Buy'])('"%s" leads a visitor to the sign-up', async (name) => {
  const { where } = await show({});
  fireEvent.press(screen.getByRole('button', { name }));
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(where()).toBe('SimpleSignUp');
});
