/*
 * Renders `VerticalCard` for records of several kinds inside a test navigator and checks what a
 * reader sees, where a tap leads and what is tracked. Each test goes through `show`, which builds
 * a new store, mounts the card as the screen `Grid` and hands back the store and a function for
 * the current route. Texts are then read from the rendered tree, tap events from the analytics
 * history and impressions from the store. The tables state one case a row, so a new kind of card
 * needs a row rather than a new test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { renderOverHome } from '@test/renderOverHome';

import { placeViews } from '@/platform/intersection.web';
import { selectImpressions } from '@/state/impressions/selectors';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import type { RowContext } from '../rowCard/rowTap';
import { type GridItem, VerticalCard } from './VerticalCard';

// `show` moves the clock by hand, which works with fake timers alone.
jest.useFakeTimers();

/**
 * `Partial` lets a case leave out the context of the list; `show` fills in the screen.
 */
type Card = GridItem & Partial<RowContext> & { category?: string; handlePress?: () => void };

/**
 * The spread of `card` comes after `screen="collections"`, so a case that names its own screen
 * replaces this default.
 */
async function show(card: Card) {
  const store = makeStore();
  // With this one category in the store, the product with the categories `a`, `b` and `cheese` is
  // expected to show "Plant Cheese": the two unknown ids are passed over.
  store.dispatch({
    type: 'RECEIVED_CATEGORIES',
    data: [{ _id: 'cheese', title: 'cheese', type: 'subcategory', label: { en: 'plant cheese' } }],
  });
  const Grid = () => <VerticalCard screen="collections" {...card} />;
  const others = ['Brand', 'Collection', 'Dish', 'Product', 'Restaurant'];
  const navigation = renderOverHome({ name: 'Grid', screens: { Grid }, others, store });
  // Waits for timers and promises inside `act`, so that the state they change is rendered before a
  // test looks at the screen.
  await act(() => jest.advanceTimersByTimeAsync(300));
  return { store, where: () => navigation.getCurrentRoute() };
}

/** What the card says, a line for each text; glyphs of the icon font are left out. */
const words = () =>
  screen
    .UNSAFE_queryAllByType(Text)
    .map(({ props }) => [props.children].flat().join('').trim())
    .filter((text) => /^[ -~]+$/.test(text));

/**
 * The cast lets a case give just the fields it is about. They are spread last and can replace the
 * id and the name.
 */
const item = <Item,>(fields: object = {}) => ({ _id: 'x', name: 'iced tea', ...fields }) as Item;
const at = { name: 'Green Fork', neighborhood: 'Orchard', locality: 'Singapore', country: 'Singapore' };

// The verified dish keeps its name as it is written, while the others are capitalized. A rating of
// 0 gives no line of reviews, two restaurants give "Multiple Locations", and on the screen of a
// restaurant its name and address are left out.
test.each<[Card, string[]]>([
  [{ type: 'brands', item: item() }, ['Iced Tea']],
  [{ type: 'dishes', item: item({ isVerified: true, rating: 3.74 }) }, ['iced tea', '(0)']],
  [{ type: 'dishes', item: item({ rating: 0, restaurants: [at] }) }, ['Iced Tea', 'Green Fork', 'Orchard, Singapore']],
  [{ type: 'dishes', item: item({ restaurants: [at, at] }) }, ['Iced Tea', 'Green Fork', 'Multiple Locations']],
  [{ type: 'dishes', item: item({ restaurants: [at, at] }), screen: 'restaurant' }, ['Iced Tea']],
  [
    { type: 'products', item: item({ ratings: {}, brand: { name: 'oat & co' }, categories: ['a', 'b', 'cheese'] }) },
    ['Iced Tea', '(0)', 'Oat & Co', 'Plant Cheese'],
  ],
  [{ type: 'users', item: item() } as unknown as Card, []],
])('the card %j shows %j', async (card, expected) => {
  await show(card);
  expect(words()).toEqual(expected);
});

test.each<[Card, string, string, object]>([
  [{ type: 'brands', item: item() }, 'Brand', 'tap brand', { brand_id: 'x', brand_name: 'iced tea', section: 'new' }],
  [{ type: 'collections', item: item() }, 'Collection', 'tap collection', { collection_id: 'x', section_name: 'new' }],
  [{ type: 'dishes', item: item() }, 'Dish', 'tap dish', { dish_id: 'x' }],
  [
    { type: 'products', item: item({ brandId: 'b' }) },
    'Product',
    'tap product',
    { product_id: 'x', product_name: 'iced tea', brand_id: 'b', section: 'new' },
  ],
  [{ type: 'restaurants', item: item() }, 'Restaurant', 'tap restaurant', { restaurant_id: 'x', section: 'new' }],
])('a tap on the card %j opens the screen %s and reports "%s"', async (card, name, event, data) => {
  const { where } = await show({ ...card, section: 'new', index: 2 });
  fireEvent.press(screen.getByRole('button'));
  expect(where()).toMatchObject({ name, params: { previousScreen: 'collections' } });
  expect(getLatestHistory()[0]).toMatchObject({ event, data: { screen_name: 'collections', list_index: 2, ...data } });
});

test('where a member chooses a list, a tap on one chooses it instead of opening it', async () => {
  const handlePress = jest.fn();
  const { where } = await show({ type: 'collections', item: item(), screen: 'AddToCollection', handlePress });
  fireEvent.press(screen.getByRole('button'));
  expect(handlePress).toHaveBeenCalledTimes(1);
  expect(where()?.name).toBe('Grid');
});

test.each([
  ['products', 'explore_products'],
  ['dishes', 'unknown'],
])('in the explore tab "%s", impressions are reported for the screen "%s"', async (category, counted) => {
  // The view gets its place on the screen before the card is mounted.
  placeViews('brand', { top: 100, left: 0, width: 160, height: 200 });
  const { store } = await show({ type: 'brands', item: item(), screen: 'explore', category });
  expect(selectImpressions(store.getState())).toEqual([expect.objectContaining({ screen: counted })]);
});
