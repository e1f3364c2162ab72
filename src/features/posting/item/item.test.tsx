import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlashList } from '@shopify/flash-list';

import { restaurantRecord } from '@sandbox/records/places';
import { openReviewStep, settle } from '@test/openReviewStep';
import { startSandbox } from '@test/startSandbox';

import type { DishEntry } from '@/state/dishes/reducer';

jest.useFakeTimers();

const MANY = 'Telok Ayer Green Food Hall';
const FEW = 'Green Fork';

const button = (name: string | RegExp) => screen.queryByRole('button', { name });
const type = (text: string) => fireEvent.changeText(screen.getByTestId('query-input'), text);
const rows = () => screen.UNSAFE_getAllByType(FlashList).at(-1)!.props.data as DishEntry[];

async function open(name = FEW) {
  const server = startSandbox();
  const { world } = server;
  const place = (wanted: string) => restaurantRecord(world, world.restaurants.named(wanted));
  const step = await openReviewStep({
    name: 'Step2SelectItem',
    server,
    draft: { type: 'dish', restaurant: place(name) },
  });
  const asked = () => server.requests.filter(({ path }) => path.includes('/dishes/query')).map(({ query }) => query);
  return {
    ...step,
    asked,
    /** Chooses another restaurant, as the step before does. */
    goTo: (wanted: string) =>
      act(() => step.store.dispatch({ type: 'UPDATE_POST_FIELD', category: 'restaurant', value: place(wanted) })),
    isServedAt:
      (wanted: string) =>
      ({ _id = '' }: DishEntry) =>
        Boolean(world.dishes.get(_id)?.restaurants.includes(place(wanted)._id)),
  };
}

test('dishes of one restaurant that arrive late never get into the list of another', async () => {
  const { server, draft, goTo, isServedAt } = await open(MANY);
  await settle();
  expect(rows()).toHaveLength(20);
  server.beSlow(1000);
  act(() => screen.UNSAFE_getByType(FlashList).props.onEndReached());
  await settle(100);
  server.comeBack();
  goTo(FEW);
  await settle(2000);
  expect(rows()).not.toHaveLength(0);
  expect(rows().every(isServedAt(FEW))).toBe(true);
  fireEvent.press(button(new RegExp(rows()[0]!.name!, 'i'))!);
  expect(isServedAt(FEW)(draft().dish!)).toBe(true);
});

test('filtering sends one request after a pause, and keeps the old rows until the new ones arrive', async () => {
  const { asked, server } = await open(MANY);
  await settle();
  const all = rows();
  server.beSlow(1000);
  for (const text of ['c', 'cu', 'cur']) {
    type(text);
    await settle(100);
  }
  await settle(500);
  expect(rows()).toEqual(all);
  await settle(1000);
  expect(asked().map(({ dishNames, skip }) => [dishNames, skip])).toEqual([
    ['', '0'],
    ['cur', '0'],
  ]);
  expect(rows().length).toBeLessThan(20);
});

test('a list of products that failed is requested again only by "Retry", and a new product can still be added', async () => {
  const server = startSandbox();
  server.refuse({ path: '/products', status: 500 });
  const { routes } = await openReviewStep({
    name: 'Step2SelectItem',
    server,
    draft: { type: 'product', brand: { _id: 'a' } },
  });
  await settle(3000);
  const asked = () => server.requests.filter(({ path }) => path.includes('/products')).length;
  expect(asked()).toBe(1);
  fireEvent.press(button('Retry')!);
  await settle();
  expect(asked()).toBe(2);
  type('Smoked beans');
  fireEvent.press(button('Review a new product')!);
  await settle();
  expect(routes()).toEqual(['Step2SelectItem', 'NewProductModal']);
  expect(screen.getByLabelText('What is it called?')).toHaveProp('value', 'Smoked beans');
});

test('if the list of dishes is open twice, only the one in front requests dishes, even after going back', async () => {
  const { asked, goTo, goBack, isServedAt, push } = await open(FEW);
  await settle();
  // From the hub, somebody changes the restaurant.
  act(() => {
    goTo(MANY);
    push('Step2SelectItem');
  });
  await settle();
  expect(asked()).toHaveLength(2);
  goBack();
  await settle();
  expect(asked()).toHaveLength(3);
  expect(rows()).toHaveLength(20);
  expect(rows().every(isServedAt(MANY))).toBe(true);
});
