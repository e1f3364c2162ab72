/*
 * Renders each kind of row through HorizontalCard, inside a real navigator and over a fresh store,
 * and checks what a reader would see and what a tap does. The tables give a card and the expected
 * outcome: the texts in order, the green leaves, the filled stars, or the opened route with its
 * analytics event. All cases go through show, which must finish before the screen is queried.
 * Timers are fake, so nothing that waits on one happens until a test advances the clock.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Stars } from '@/components/Stars';
import { placeViews } from '@/platform/intersection.web';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { selectImpressions } from '@/state/impressions/selectors';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';
import { renderOverHome } from '@test/renderOverHome';

import { HorizontalCard } from './HorizontalCard';
import type { RowItem } from './RenderInfo';
import type { RowContext } from './rowTap';

jest.useFakeTimers();

/**
 * The tap tests expect to land on one of these screens, so a row that opens a new screen needs its
 * name here.
 */
const others = ['Article', 'Brand', 'Collection', 'Dish', 'Product', 'Profile', 'Restaurant', 'Tags'];

/**
 * The context is partial because show supplies a screen name, and most cases need no section or
 * index. Only the impressions test sets category.
 */
type Card = RowItem & Partial<RowContext> & { category?: string };

/**
 * Mounts one row and waits until it has settled. The store is made anew for each call, so
 * categories and impressions don't leak from one case into the next.
 */
async function show(card: Card) {
  const store = makeStore();
  const en = (text: string) => ({ label: { en: text } });
  // The labels differ from the titles on purpose: a row that reads "Thailand" or "Plant Cheese"
  // proves that the label was looked up, not the raw category printed.
  store.dispatch({
    type: 'RECEIVED_CATEGORIES',
    data: [
      { _id: 'thai', title: 'thai', type: 'cuisine', ...en('thailand') },
      { _id: 'cheese', title: 'cheese', type: 'subcategory', ...en('plant cheese') },
    ],
  });
  // The card is spread after the default, so a card with its own screen, such as "explore",
  // replaces "poked".
  const List = () => <HorizontalCard screen="poked" {...card} />;
  const navigation = renderOverHome({ name: 'List', screens: { List }, others, store });
  await act(() => jest.advanceTimersByTimeAsync(200));
  // The route is read when where is called, not when show returns, so a test can press first and
  // ask afterwards.
  return { store, where: () => navigation.getCurrentRoute() };
}

/** What the row says, a line for each text; glyphs of the icon font are left out. */
const words = () =>
  screen
    .UNSAFE_queryAllByType(Text)
    .map(({ props }) => [props.children].flat().join(''))
    .filter((text) => /^[ -~]+$/.test(text));

/**
 * Later fields win over the default id and name. The cast lets a case give only the fields it is
 * about.
 */
const item = <Item,>(fields: object) => ({ _id: 'x', name: 'green fork', ...fields }) as Item;
/**
 * "as const" keeps the type as the literal "restaurants", which the union of row items needs to
 * pick the right member.
 */
const restaurant = (fields: Partial<RestaurantRecord>) =>
  ({ type: 'restaurants', item: item<RestaurantRecord>(fields) }) as const;
/**
 * The locality and the country are equal here, and the rows are expected to show the name once:
 * "Orchard, Singapore".
 */
const at = { name: 'Green Fork', neighborhood: 'Orchard', locality: 'Singapore', country: 'Singapore' };

// Each case lists the texts in the order of rendering. In the restaurant with three categories,
// "vegan" occurs twice, so it comes first and only once, and "Thai" is found in lower case and
// shown by its label: "Vegan, Thailand". The last case has a type without a row and expects no
// text.
test.each<[Card, string[]]>([
  [
    {
      type: 'articles',
      item: { _id: 'x', slug: 's', title: 'Soup', categories: ['recipes'], author: { _id: 'a', username: 'ada' } },
    },
    ['Soup', 'ada', 'Recipes'],
  ],
  [
    { type: 'brand', item: item({ categories: ['cheese'], products: ['a'], productsCount: 12, reviews: 0 }) },
    ['green fork', 'Plant Cheese', '1 Product', '12 products', '(0 reviews)'],
  ],
  [{ type: 'brands', item: item({ category: 'health and beauty' }) }, ['green fork', 'Health And Beauty']],
  [{ type: 'collections', item: item({ user: { username: 'ada' }, likesCount: 3 }) }, ['Green Fork', 'ada', '3']],
  [
    { type: 'dish', item: item({ isVerified: true, ratings: { average: 3.74 }, restaurants: [at] }) },
    ['green fork', '(0 review)', 'Green Fork', 'Orchard, Singapore'],
  ],
  [{ type: 'dishes', item: item({ restaurants: [at, at] }) }, ['Green Fork', 'Green Fork', 'Multiple Locations']],
  [{ type: 'dishes', item: item({ restaurants: ['a', 'b'] }) }, ['Green Fork', 'Multiple Locations']],
  [{ type: 'hashtags', item: { id: 'x', name: 'tofu', count: 2 } }, ['#tofu']],
  [
    {
      type: 'products',
      item: item({
        categories: ['a', 'b', 'cheese'],
        ratings: {},
        rating: 3.7,
        reviewsCount: 1,
        brandName: 'oat & co',
      }),
    },
    ['Green Fork', 'Plant Cheese', '(0 reviews)', '(1 review)', 'Oat & Co'],
  ],
  [
    restaurant({
      categories: ['vegan', 'Thai', 'vegan'],
      dishReviews: 1,
      price: { 1: 0, 2: 1, 3: 0, 4: 0, count: 1, total: 2, average: 2 },
      formatted_address: 'Eng Hoon Street',
    }),
    ['green fork', 'Vegan, Thailand', '(1 review)', '$$', 'Eng Hoon Street'],
  ],
  [restaurant({ isClosed: true, dishReviews: 4 }), ['green fork', 'PERMANENTLY CLOSED']],
  [restaurant({ friendliness: { not: 1, quite: 0, very: 0 }, dishReviews: 4 }), ['green fork']],
  [{ type: 'users', item: { _id: 'x', username: 'ada', name: '', home: 'Italy' } }, ['ada', 'Italy']],
  [{ type: 'recipes' } as unknown as Card, []],
])('the row %j shows %j', async (card, expected) => {
  await show(card);
  // The whole list is compared, so an extra or misplaced text fails as well as a missing one.
  expect(words()).toEqual(expected);
});

const glyphs = () =>
  screen.UNSAFE_queryAllByType(FontAwesome).map(({ props }) => props as { name: string; color: string });

// If a "not" counts 1, a "quite" 2 and a "very" 3, the averages are 1.67, 2 and 2.5, which round
// to the expected 2, 2 and 3. Without votes no leaf is green.
test.each([
  [undefined, 0],
  [{ not: 2, quite: 0, very: 1 }, 2],
  [{ not: 0, quite: 2, very: 0 }, 2],
  [{ not: 0, quite: 1, very: 1 }, 3],
])('friendliness votes of %j make %i of three leaves green', async (friendliness, green) => {
  await show(restaurant({ friendliness }));
  const leaves = glyphs().map(({ name, color }) => name === 'leaf' && color === COLORS.pesto.p100);
  // The leaves fill from the left, so 2 gives true, true, false. An additional FontAwesome icon in
  // the row would lengthen the list and fail the test.
  expect(leaves).toEqual([green > 0, green > 1, green > 2]);
});

// The two score fields are expected to round differently: an average of 3.74 gives 3.5 stars, but
// a rating of 3.7 gives 3. For a rating of 0 the value is undefined, which is also what the query
// yields when there are no stars.
test.each([
  [{ ratings: { average: 3.74 } }, 3.5],
  [{ rating: 3.7 }, 3],
  [{ rating: 3.5 }, 3.5],
  [{ rating: 0 }, undefined],
])('a product with %j has %p stars', async (scores, stars) => {
  await show({ type: 'product', item: item(scores) });
  expect(screen.UNSAFE_queryByType(Stars)?.props.filled).toBe(stars);
});

describe('tapping a row', () => {
  const context = { section: 'recent', index: 2 };
  // getByRole throws unless there is exactly one button, so this also checks that the row is a
  // single press target.
  const press = async () => {
    fireEvent.press(screen.getByRole('button'));
    await act(() => jest.advanceTimersByTimeAsync(100));
  };

  // The columns are the card, the screen, its params and the event's data. The names in the data
  // vary by kind: a collection reports its section as section_name, and a brand reports none.
  test.each<[Card, string, object, object]>([
    [
      { type: 'articles', item: { _id: 'x', slug: 's', title: 'Soup', categories: ['recipes'] } },
      'Article',
      { article: { slug: 's' } },
      { article_id: 'x', article_slug: 's', article_category: 'recipes', section: 'recent', list_index: 2 },
    ],
    [
      { type: 'brand', item: item({}) },
      'Brand',
      { brand: { _id: 'x' } },
      { list_index: 2, brand_id: 'x', brand_name: 'green fork' },
    ],
    [
      { type: 'collections', item: item({}) },
      'Collection',
      { collection: { _id: 'x' } },
      { collection_id: 'x', section_name: 'recent', list_index: 2 },
    ],
    [
      { type: 'dish', item: item({}) },
      'Dish',
      { dish: { _id: 'x' } },
      { dish_id: 'x', section: 'recent', list_index: 2 },
    ],
    [
      { type: 'hashtags', item: { id: 'x', name: 'tofu', count: 2 } },
      'Tags',
      { tag: 'tofu' },
      { hashtag: 'tofu', section: 'recent', list_index: 2 },
    ],
    [
      { type: 'product', item: item({ brandId: 'b' }) },
      'Product',
      { product: { _id: 'x' } },
      { section: 'recent', list_index: 2, product_id: 'x', product_name: 'green fork', brand_id: 'b' },
    ],
    [
      restaurant({}),
      'Restaurant',
      { restaurant: { _id: 'x' } },
      { restaurant_id: 'x', section: 'recent', list_index: 2 },
    ],
    [
      { type: 'users', item: { _id: 'x', username: 'ada' } },
      'Profile',
      { username: 'ada' },
      { user_id: 'x', username: 'ada', section: 'recent', list_index: 2 },
    ],
  ])('a tap on the row %j opens the screen %s and is reported to analytics', async (card, name, params, data) => {
    const { where } = await show({ ...card, ...context });
    await press();
    const previousScreen = name === 'Profile' ? {} : { previousScreen: 'poked' };
    // toMatchObject ignores additional params, so a page may get more of the record than is
    // listed. The event's data below must match exactly.
    expect(where()).toMatchObject({ name, params: { ...params, ...previousScreen } });
    expect(getLatestHistory()[0]?.data).toEqual({ screen_name: 'poked', ...data });
  });

  // Restaurants lose their button on this screen, as canOpenPage refuses it, while a collection
  // row still opens its page.
  test('while a list is being edited, a tap on its entries opens nothing', async () => {
    await show({ ...restaurant({}), screen: 'editCollection' });
    expect(screen.queryByRole('button')).toBeNull();
    screen.unmount();
    const { where } = await show({ type: 'collections', item: item({}), screen: 'editCollection' });
    await press();
    expect(where()?.name).toBe('Collection');
  });
});

test('impressions in the explore screen are reported for its tab', async () => {
  // The position has to be set before the row is rendered, so that the row counts as seen once it
  // is mounted.
  placeViews('product', { top: 100, left: 0, width: 390, height: 80 });
  const { store } = await show({
    type: 'products',
    item: item({ brandId: 'b' }),
    screen: 'explore',
    category: 'products',
  });
  // The screen and the category are joined into "explore_products". Exactly one impression is
  // expected.
  expect(selectImpressions(store.getState())).toEqual([
    expect.objectContaining({ screen: 'explore_products', productId: 'x', brandId: 'b' }),
  ]);
});
