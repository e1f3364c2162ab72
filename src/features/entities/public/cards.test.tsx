/*
 * Renders the cards for reviews, restaurants and page actions in a navigator with a real store,
 * presses them by their visible text or label, and checks which page opened and which event was
 * reported. `show` does the set-up and returns `press`, which comes back to the card after each
 * press, so that one test can press several things in a row. The remaining tests call the
 * calculations directly. Timers are fake throughout, so anything delayed happens only when a test
 * advances the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { CardContextProvider } from '@/features/reviews/public/cardContext';
import { RDBPInfo } from '@/features/reviews/public/RDBPInfo';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { ReviewEntry } from '@/state/reviews/all';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { calculateFriendliness } from './calculateFriendliness';
import { calculateRestaurantOverallScore } from './calculateRestaurantOverallScore';
import { isProductVegan } from './isProductVegan';
import { PageActions } from './PageActions';
import { RestaurantCard } from './RestaurantCard';

jest.useFakeTimers();

/**
 * Names of the routes that a press may open. A card that leads to a new page needs its route here,
 * or the navigator in `show` does not know it.
 */
const others = ['Dish', 'Restaurant', 'Product', 'Brand', 'MultipleLocations', 'WebViewContainer'];
const stacks = ['AddToCollectionStack', 'RemoveFromCollection', 'SimpleSignUp'];

/**
 * Wraps the element in a card context, which is where the expected `personalisedFeed` and
 * `feed_type` values below come from. Pass a store to change its state after rendering, as the
 * bookmark test does.
 */
async function show(element: ReactElement, store = makeStore()) {
  const Card = () => (
    <CardContextProvider feedType="personalised" index={-1} screen="personalisedFeed">
      {element}
    </CardContextProvider>
  );
  const navigation = renderOverHome({ name: 'Card', screens: { Card }, others: [...others, ...stacks], store });
  // Moves the fake clock inside `act`, so that timers and promises finish and React applies their
  // updates before the test looks at the screen.
  await act(() => jest.advanceTimersByTimeAsync(200));
  return {
    where: () => navigation.getCurrentRoute(),
    /** Presses, goes back, and returns which page had opened and what was reported. */
    async press(text: string) {
      // Tries the visible text first and falls back to the accessibility label, which is how icon
      // buttons such as the bookmark are found. The fallback throws if neither matches, so a
      // missing button fails the test here.
      fireEvent.press(screen.queryByText(text) ?? screen.getByLabelText(text));
      await act(() => jest.advanceTimersByTimeAsync(200));
      const route = navigation.getCurrentRoute();
      // The newest event comes first in the history. It is read before going back, so that nothing
      // reported on the way back can take its place.
      const { event, data } = getLatestHistory()[0]!;
      // Goes back only if the press opened another page; otherwise this would leave the card
      // itself, and the next press would find nothing.
      if (route?.name !== 'Card') act(() => navigation.goBack());
      return { name: route?.name, params: route?.params, event, data };
    },
  };
}

/**
 * Locality and country are equal on purpose: `addressText` then drops the locality, so the address
 * of `leaf` is "Tanjong Pagar, Singapore".
 */
const outlet = (name: string) => ({ _id: name, name, locality: 'Singapore', country: 'Singapore' }) as RestaurantRecord;
const leaf = { ...outlet('Leaf'), neighborhood: 'Tanjong Pagar' };
/**
 * Root comes first in the list, while the reviews below name Leaf as their restaurant. A card that
 * took the first entry instead of the reviewed one would therefore fail.
 */
const laksa: DishRecord = { _id: 'd', name: 'laksa lemak', isActive: true, restaurants: [outlet('Root'), leaf] };
/**
 * The entry `*` is the only one, and the shop link is found through it without any test setting a
 * country. Verified, vegan and premium are the defaults that single tests override.
 */
const oats: ProductRecord = {
  _id: 'p',
  name: 'oat drink',
  isVerified: true,
  vegType: 'vegan',
  isPremium: true,
  purchasability: { '*': 'https://shop.example/oats' },
};

test('the card of a restaurant can show its distance', async () => {
  // The two points differ by 0.01 degrees of latitude and share their longitude. One degree of
  // latitude is about 111.2 km, which gives the expected 1112 m.
  const restaurant = { ...leaf, latitude: 1.31, longitude: 103.8 };
  await show(<RestaurantCard latitude={1.3} longitude={103.8} restaurant={restaurant} showDistance />);
  expect(screen.getByText('NO VEG RATING • (1112 m)')).toBeOnTheScreen();
});

test('a reviewed dish links to its restaurant and to all its locations', async () => {
  const review: ReviewEntry = { _id: 'r', type: 'dish', dish: laksa, restaurant: leaf };
  const { press } = await show(<RDBPInfo review={review} />);
  const context = { review_id: 'r', feed_type: 'personalised' };
  // `toEqual` compares the whole result, so an extra defined field in the event fails the test
  // too. The page gets `personalisedFeed` while the event gets `personalised_feed`.
  expect(await press('Laksa Lemak')).toEqual({
    name: 'Dish',
    params: { dish: laksa, previousScreen: 'personalisedFeed' },
    event: 'tap dish',
    data: { screen_name: 'personalised_feed', dish_id: 'd', ...context },
  });
  // For the restaurant, the page as well as the event receives the converted screen name, unlike
  // for the dish above.
  expect(await press('Leaf, Tanjong Pagar, Singapore')).toEqual({
    name: 'Restaurant',
    params: { restaurant: leaf, previousScreen: 'personalised_feed' },
    event: 'tap restaurant',
    data: { screen_name: 'personalised_feed', restaurant_id: 'Leaf', ...context },
  });
  const { params } = await press('See all locations');
  expect(params).toMatchObject({ header: 'laksa lemak', restaurants: laksa.restaurants });
});

test('a product links to its brand and the brand’s shop', async () => {
  const review: ReviewEntry = { _id: 'r', type: 'product', product: oats, brand: { _id: 'b', name: 'Oatly' } };
  const { press } = await show(<RDBPInfo isRepost review={review} />);
  // A repost has no bookmark, although the same product in a plain review has one.
  expect(screen.queryByLabelText('Save')).toBeNull();
  expect(await press('Oat Drink')).toMatchObject({
    name: 'Product',
    data: { screen_name: 'personalisedFeed', brand_id: 'b' },
  });
  expect(await press('Oatly')).toMatchObject({
    name: 'Brand',
    data: { screen_name: 'personalised_feed', brand_id: 'b' },
  });
  // `oats` has no brand of its own, so the brand name in this event comes from the review.
  expect(await press('Buy from brand')).toMatchObject({
    name: 'WebViewContainer',
    params: { uri: 'https://shop.example/oats', screen: 'personalised_feed' },
    data: { screen: 'personalised_feed', productName: 'oat drink', brandName: 'Oatly' },
  });
});

test('the bookmark leads visitors to the sign-up, and offers members to save or to remove', async () => {
  const server = startSandbox();
  const store = makeStore();
  const { press } = await show(<RDBPInfo review={{ _id: 'r', type: 'dish', dish: laksa }} />, store);
  // A visitor's press ends at the sign-up, and the event there carries the engagement action of
  // the dish entry instead of a save event.
  expect(await press('Save')).toMatchObject({ name: 'SimpleSignUp', data: { engagement_action: 'save_dish' } });

  // The `void` makes the callback return nothing, so `act` stays synchronous. The `press` that
  // follows advances the clock, which gives the login time to finish.
  act(() => void logIn(server, store));
  expect(await press('Save')).toMatchObject({
    name: 'AddToCollectionStack',
    params: { screen: 'AddToCollection', params: { dish: laksa, type: 'dish', screen: 'personalisedFeed' } },
    event: 'tap save dish',
    data: { screen_name: 'personalisedFeed', dish_id: 'd', review_id: 'r' },
  });

  // The item refers to the dish by its id `d`, the id of `laksa`. That match is what turns the
  // bookmark into a saved one once the lists are in the store.
  const saved = { _id: 'i', collectionID: 'c', type: 'dish' as const, dish: 'd' };
  const lists = [{ _id: 'c', name: 'Soups', items: [saved] }];
  act(() => void store.dispatch({ type: 'RECEIVED_COLLECTIONS_VIEWER', data: lists }));
  // For a saved dish the press stays on the card and offers a choice in place of opening the list
  // page. The save event is reported all the same.
  expect(await press('Save')).toMatchObject({ name: 'Card', event: 'tap save dish' });
  expect(await press('Remove from list')).toMatchObject({
    name: 'RemoveFromCollection',
    params: { dish: laksa, type: 'dish', previousScreen: 'personalisedFeed' },
  });
  // The choice has to close once an option is taken, so it must be gone after coming back.
  expect(screen.queryByText('Remove from list')).toBeNull();
});

// Each case gives a name, the review and the full list of texts in their order on the card. The
// cases cover records that are undefined, nameless, or present only as ids; a missing restaurant
// leaves the card without any text.
test.each<[string, ReviewEntry, string[]]>([
  ['a dish that is gone', { type: 'dish', dish: undefined }, ['This dish is no longer available']],
  [
    'a place without a name',
    { type: 'dish', dish: { ...laksa, name: '', restaurants: [{ country: 'Japan' } as RestaurantRecord] } },
    ['Japan'],
  ],
  [
    'a dish whose restaurants are only ids',
    { type: 'dish', dish: { ...laksa, restaurants: ['x', 'y'] }, restaurant: leaf },
    ['Laksa Lemak', 'Leaf, Tanjong Pagar, Singapore'],
  ],
  ['a product without a brand', { type: 'product', product: { ...oats, isPremium: false } }, ['Oat Drink']],
  ['a nameless restaurant', { type: 'restaurant', restaurant: { _id: 'x' } as RestaurantRecord }, ['NO VEG RATING']],
  ['a missing restaurant', { type: 'restaurant' }, []],
])('a review’s card for %s shows only what is known', async (_, review, texts) => {
  await show(<RDBPInfo isRepost review={review} />);
  // The pattern matches each text of at least one character. Children are flattened and joined,
  // because a text built from several pieces holds them as an array. As the lists are compared
  // whole, an unexpected extra text fails as well.
  expect(screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''))).toEqual(texts);
});

test('an old restaurant review shows a summary of the restaurant', async () => {
  // A single "very" vote makes 100 percent, which reads as "VERY FRIENDLY", and an average price
  // of 2 becomes two dollar signs. "thai" is listed twice to check that a repeated category is
  // shown once.
  const restaurant = {
    ...leaf,
    friendliness: { not: 0, quite: 0, very: 1 },
    dishReviews: 1,
    price: { average: 2 },
    categories: ['thai', 'thai', 'vegan food'],
  } as RestaurantRecord;
  const { press } = await show(<RDBPInfo review={{ type: 'restaurant', restaurant }} />);
  expect(screen.getByText('VERY FRIENDLY • 1 review • $$')).toBeOnTheScreen();
  expect(screen.getByText('Thai • Vegan Food')).toBeOnTheScreen();
  expect(await press('Leaf')).toMatchObject({
    name: 'Restaurant',
    event: 'tap restaurant',
    data: { restaurant_id: 'Leaf' },
  });
});

test('the friendliness and the overall score of a restaurant are calculated', () => {
  const votes = (not: number, quite: number, very: number) =>
    calculateFriendliness({ friendliness: { not, quite, very } });
  // No votes and no data both give -1, which keeps them apart from a real 0 percent. One "not" and
  // one "quite" give 0.5 / 2 = 25 percent.
  expect([votes(0, 0, 0), votes(0, 0, 1), votes(1, 1, 0), calculateFriendliness({})]).toEqual([-1, 100, 25, -1]);
  const row = (totals: number[], reviews: number) => {
    const [totalTaste, totalPresentation, totalValue, totalNutrition, totalOriginality] = totals;
    return { totalTaste, totalPresentation, totalValue, totalNutrition, totalOriginality, reviews };
  };
  // The first row adds up to 80 and the second to 50; divided by the five criteria they give 16 +
  // 10 = 26 stars, over 4 + 2 = 6 reviews.
  const rows = [row([20, 18, 16, 14, 12], 4), row([10, 10, 10, 10, 10], 2)];
  expect(calculateRestaurantOverallScore(rows)).toEqual({ total: 26, count: 6 });
  // Four of the five totals are undefined here, and one is enough to turn the sum into NaN.
  expect(calculateRestaurantOverallScore([row([5], 1)]).total).toBeNaN();
  expect(calculateRestaurantOverallScore()).toEqual({ total: 0, count: 0 });
});

test('a product is vegan when it is verified or has enough reviews', () => {
  // Without verification the number of reviews decides: 5 are enough, 4 are not, and a missing
  // number counts as too few.
  const vegan = { ...oats, isVerified: false };
  expect([oats, { ...vegan, reviews: 5 }, { ...vegan, reviews: 4 }, vegan].map(isProductVegan)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

// The last case is a name that plain objects inherit from their prototype. It must be treated like
// an unknown type, which offers only sharing, and not be found in a lookup by type.
test.each([
  ['restaurant', ['Follow', 'Save', 'Share']],
  ['dish', ['Save', 'Share']],
  ['hashtag', ['Follow', 'Share']],
  ['article', ['clap', 'Save', 'Share']],
  ['userCollection', ['Follow', 'clap', 'Share']],
  ['viewerCollection', ['Edit', 'Share']],
  ['constructor', ['Share']],
])('the page of a %s offers %j', async (type, names) => {
  const done: string[] = [];
  const on = (name: string) => () => void done.push(name);
  const { press } = await show(
    <PageActions
      edit={on('Edit')}
      follow={on('Follow')}
      like={on('clap')}
      save={on('Save')}
      share={on('Share')}
      type={type}
    />,
  );
  // The count catches buttons that should not be there, which the presses below would miss.
  expect(screen.getAllByRole('button')).toHaveLength(names.length);
  // Awaits each press before the next, so `done` shows that each button calls its own handler, in
  // the expected order.
  for (const name of names) await press(name);
  expect(done).toEqual(names);
});
