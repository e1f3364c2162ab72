/*
 * Runs the restaurant page, or its details alone, over a sandbox server and a real store.
 * `beforeEach` assigns `server` and `store` anew, and the helpers read both variables when they
 * are called, so they work only inside a test. Expected values come mostly from `server.world`,
 * the rows that the sandbox serves, and `server.requests` shows what the page asked for. Failures
 * are staged with `server.refuse`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { restaurantRecord } from '@sandbox/records/places';
import { logIn } from '@test/logIn';
import { asVisitor, listInFront, openPage, press, reachEnd, settle } from '@test/openPage';
import { renderOverHome } from '@test/renderOverHome';
import type { startSandbox } from '@test/startSandbox';

import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';
import { getLatestHistory } from '@/tracking/analytics';

import { hoursOfToday } from './hoursOfToday';
import { Restaurant } from './Restaurant';
import { RestaurantInfo } from './RestaurantInfo';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

// The flash store is imported and so outlives a single test. Without the reset, a message left by
// one test could satisfy a later one that reads `flashStore`.
beforeEach(() => {
  ({ server, store } = asVisitor());
  hideFlashMessage();
});

/**
 * Returns the server's own row and not a copy of the store's record, so a test can look at it
 * again after a request to see what was written.
 */
const placeRow = (name = 'Telok Ayer Green Food Hall') => server.world.restaurants.named(name);
const others = [
  'SimpleSignUp',
  'Dish',
  'MultipleLocations',
  'Report',
  'PostStack',
  'OptionalsStack',
  'WebViewContainer',
];

/**
 * `restaurant` is `unknown` so that tests can open the page with a bare id, a short id or null
 * instead of a full record.
 */
const open = (restaurant: unknown) =>
  openPage({
    name: 'Restaurant',
    params: { restaurant, previousScreen: 'feed' },
    screens: { Restaurant },
    others,
    store,
  });

/**
 * The values of a query are strings: the first page is '1', not 1.
 */
const menusAsked = () =>
  server.requests.filter(({ path }) => path.endsWith('/restaurants/dishes')).map(({ query }) => query);
const dishIds = () => (listInFront().data as { id: string }[]).map(({ id }) => id);

describe('the dishes of a restaurant', () => {
  test('the dishes load in pages without repetitions, even if a short id opens the page', async () => {
    const { _id, slugId } = placeRow();
    await open({ _id: slugId });
    // The foot of the page is there as soon as the first dishes are.
    expect(screen.getByText('Report an error')).toBeOnTheScreen();
    // The number of pages is fixed, so the sandbox menu has to end within them. Dishes left
    // unloaded would fail the comparison with `served`.
    for (let page = 0; page < 5; page += 1) await reachEnd();
    // A dish whose reviews are all deleted counts as not reviewed and must be missing from the
    // list.
    const isReviewed = (id: string) =>
      Boolean(server.world.reviews.find(({ dish, status }) => dish === id && status !== 'deleted'));
    const served = server.world.dishes.filter(
      (dish) => dish.isActive && dish.restaurants.includes(_id) && isReviewed(dish._id),
    );
    // The sets find missing or foreign dishes, and the length below finds repeated ones: a, b, b
    // makes the same set as a, b but has three entries.
    expect(new Set(dishIds())).toEqual(new Set(served.map((dish) => dish._id)));
    expect(dishIds()).toHaveLength(served.length);
    expect(served.length).toBeGreaterThan(24);
    // Three requests have to ask for 1, 2, 3. A page asked for twice, as in 1, 1, 2, fails here.
    expect(menusAsked().map(({ page }) => Number(page))).toEqual(menusAsked().map((_, index) => index + 1));
    // The page was opened with the short id, yet each request has to carry the long one.
    expect(new Set(menusAsked().map(({ restaurantId }) => restaurantId))).toEqual(new Set([_id]));
    // Arrays are compared in order, so a parameter that is added, removed or moved fails the test.
    expect(Object.keys(menusAsked()[0]!)).toEqual([
      'restaurantId',
      'page',
      'fields',
      'isActive',
      'hasReviews',
      'sort',
      'limit',
    ]);
  });

  test('the dishes of a failed page are not skipped by the retry', async () => {
    // Without `times`, the refusal lasts until `comeBack`.
    server.refuse({ path: 'restaurants/dishes', status: 500 });
    await open({ _id: placeRow()._id });
    expect(screen.queryByText(/There are no dishes yet/)).toBeNull();
    server.comeBack();
    await press('Retry');
    // Only the first two requests matter: the failed one and its retry, both for page 1. Further
    // pages may follow them.
    expect(
      menusAsked()
        .map(({ page }) => page)
        .slice(0, 2),
    ).toEqual(['1', '1']);
    expect(dishIds().length).toBeGreaterThan(0);
  });

  test('a member can review the first dish', async () => {
    logIn(server, store);
    const { _id, name } = placeRow('Opening Soon on Sago Street');
    const { where } = await open({ _id });
    expect(screen.getByText('There are no dishes yet. Be the first to review one!')).toBeOnTheScreen();
    await press('start a dish review');
    expect(where()).toMatchObject({ name: 'PostStack', params: { screen: 'Step2SelectItem' } });
    // The page got nothing but an id, so the name in the draft shows that the loaded record was
    // passed on.
    expect(store.getState().reviews.post).toMatchObject({ type: 'dish', restaurant: { _id, name } });
  });
});

test('without a restaurant, the page has no share button and starts no review', async () => {
  logIn(server, store);
  const { where } = await open(null);
  expect(screen.getByText('No restaurant found')).toBeOnTheScreen();
  expect(screen.queryByTestId('actions-share')).toBeNull();
  // The button is still there without a restaurant, but it is disabled, so the press must leave
  // the route as it was.
  fireEvent.press(screen.getByLabelText('start a dish review'));
  await settle();
  expect(where()?.name).toBe('Restaurant');
});

test('"More outlets" stays when another list returns the business only by its id', async () => {
  // The link needs a business with at least two outlets, so the test looks for a place that shares
  // its business with another one.
  const place = server.world.restaurants.find(({ business, _id }) =>
    Boolean(business && server.world.restaurants.find((other) => other.business === business && other._id !== _id)),
  )!;
  await open({ _id: place._id });
  // This record replaces what the page has loaded. No `expect` follows, so the test relies on
  // `press` failing if the link is gone.
  const data = [restaurantRecord(server.world, place)];
  act(() => void store.dispatch({ type: 'RECEIVED_RESTAURANTS_POST', data }));
  await press('More outlets');
});

test('two quick presses on "Follow" cancel each other out', async () => {
  logIn(server, store);
  const { _id } = placeRow();
  await open({ _id });
  const followed = () => selectViewer(store.getState()).followedRestaurants?.includes(_id);
  const isFollowed = followed();
  const pill = screen.getByLabelText('follow button touchable');
  // Nothing is awaited between the presses, so the second one comes while the first is still under
  // way. The store has to change at once, before an answer.
  fireEvent.press(pill);
  expect(followed()).toBe(!isFollowed);
  fireEvent.press(pill);
  await settle();
  expect(followed()).toBe(isFollowed);
  // The second part between hyphens tells the events apart:
  // "restaurant_action_restaurant-follow-button-pressed" gives "follow". Sorting makes their order
  // irrelevant.
  expect(
    getLatestHistory()
      .slice(0, 2)
      .map(({ event }) => event?.split('-')[1])
      .sort(),
  ).toEqual(['follow', 'unfollow']);
});

test('a refused poke can be repeated, and a successful one replaces the button', async () => {
  logIn(server, store);
  await open({ _id: placeRow('Opening Soon on Sago Street')._id });
  // Only one vote is refused, so the second press succeeds. That press also needs the button to
  // have survived the failure.
  server.refuse({ path: '/votes', status: 500, times: 1 });
  await press('Poke');
  await press('Poke');
  expect(screen.getByText(/^You poked Opening Soon on Sago Street to offer/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Poke' })).toBeNull();
});

describe('the form "Tell us more about this place"', () => {
  // Opens the form as a member and takes the callback out of the nested route params. The tests
  // call it directly, in place of filling in the form.
  async function tell() {
    logIn(server, store);
    const place = placeRow('Opening Soon on Sago Street');
    const { where } = await open({ _id: place._id });
    await press('Tell us more about this place');
    const { submitOptionals } = (
      where()?.params as { params: { submitOptionals: (answers: object) => Promise<boolean> } }
    ).params;
    return { where, place, submit: () => act(() => submitOptionals({ price: '$$', tags: ['Thai'] })) };
  }

  test('the answers are saved, and the invitation to give them disappears', async () => {
    const { place, submit } = await tell();
    expect(await submit()).toBe(true);
    // `place` is the server's row, so this checks that the answers arrived there and not only in
    // the store.
    expect(place.categories).toContain('Thai');
    expect(screen.queryByText('Tell us more about this place')).toBeNull();
  });

  test('an error is shown, and the form gets false, when the answers cannot be sent', async () => {
    const { submit } = await tell();
    server.refuse({ path: '/optionals', status: 500 });
    expect(await submit()).toBe(false);
    expect(flashStore.get()?.message).toBe('There was a problem sending your request. Please try again.');
  });
});

describe('the details of a restaurant', () => {
  // Sunday comes first. Each day lists pairs of opening and closing times, written as hours and
  // minutes: 900, 1200, 1300, 2000 is 9am to noon and 1pm to 8pm. `[null]` is a closed day.
  const week = [[900, 1200, 1300, 2000], [null], [0, 1200], [1130, 2330], [1130, 2330], [1130, 2330], [1130, 2330]];
  const rated = [
    { totalTaste: 4, totalPresentation: 4, totalValue: 4, totalNutrition: 4, totalOriginality: 4, reviews: 1 },
  ];
  const price = (average: number) => ({ average }) as RestaurantRecord['price'];

  // Renders the details without the page around them, so the record is exactly what the test
  // gives. `fields` is spread last and can override the id and the name.
  function show(fields: Partial<RestaurantRecord>) {
    const Info = () => (
      <RestaurantInfo expandHours={() => {}} restaurant={{ _id: 'r', name: 'Green Fork', ...fields }} />
    );
    renderOverHome({ name: 'Info', screens: { Info }, others, store });
  }

  // Each row holds the fields, the texts that must appear and those that must not. An average
  // price of 2.4 shows two dollar signs. "More outlets" needs two restaurants in the business: one
  // alone or a bare id is not enough.
  test.each<[Partial<RestaurantRecord>, RegExp[], RegExp[]]>([
    [{}, [/No reviews yet/], [/veg rating/i, /Today/, /More outlets/, /CLOSED/]],
    [{ dishes: rated }, [/No Veg Rating/], [/\$/]],
    [{ dishes: rated, friendliness: { not: 1, quite: 1, very: 1 }, price: price(2) }, [/\$\$/, /Friendly/], []],
    [{ dishes: rated, price: price(2.4) }, [/1\s+•\s+\$\$\s+•/], []],
    [{ hours: week }, [/^Today: /], []],
    [{ hours: week, isClosed: true }, [/PERMANENTLY CLOSED/], [/Today/]],
    [{ business: { restaurants: [{ _id: 'r', name: 'a' }] } }, [], [/More outlets/]],
    [
      {
        business: {
          restaurants: [
            { _id: 'r', name: 'a' },
            { _id: 's', name: 'b' },
          ],
        },
      },
      [/More outlets/],
      [],
    ],
    [{ business: 'an id' }, [/Green Fork/], [/More outlets/]],
  ])('a restaurant with %j shows %s, but not %s', (fields, said, notSaid) => {
    show(fields);
    for (const text of said) expect(screen.getByText(text)).toBeOnTheScreen();
    for (const text of notSaid) expect(screen.queryByText(text)).toBeNull();
  });

  test('after midnight, the page shows the opening hours of the new day', () => {
    // 7 January 2024 is a Sunday. Two minutes after 23:59 it is 00:01 on Monday, which is closed
    // in `week`.
    jest.useFakeTimers({ now: new Date(2024, 0, 7, 23, 59) });
    show({ hours: week });
    expect(screen.getByText(/^Today: 9am/)).toBeOnTheScreen();
    act(() => jest.advanceTimersByTime(120_000));
    expect(screen.getByText(/^Today: closed/)).toBeOnTheScreen();
    jest.useRealTimers();
  });

  test('`hoursOfToday` returns the hours of a weekday, counted from 0 for Sunday', () => {
    // Sunday, 0, takes text (0 + 6) % 7 = 6, the last of a week that begins with Monday. Monday,
    // 1, takes text 0.
    expect([0, 1, 2, 6].map((today) => hoursOfToday(week, today))).toEqual([
      '9am - 12 noon,1pm - 8pm',
      'closed',
      '12 midnight - 12 noon',
      '1130am - 1130pm',
    ]);
  });

  test.each([
    ['greenfork.example/menu', 'https://greenfork.example/menu'],
    ['javascript:alert(1)', undefined],
  ])('the link to the website "%s" opens %s', async (website, uri) => {
    const place = { _id: placeRow()._id, name: 'Green Fork', website };
    const Info = () => <RestaurantInfo expandHours={() => {}} restaurant={place} />;
    const navigation = renderOverHome({ name: 'Info', screens: { Info }, others, store });
    // An address that cannot be opened may have no link at all, hence the query that tolerates
    // null. Either way the route has to stay "Info".
    const link = screen.queryByRole('link', { name: 'Website' });
    if (link) fireEvent.press(link);
    await settle();
    const { name, params } = navigation.getCurrentRoute()!;
    expect([name, (params as { uri?: string } | undefined)?.uri]).toEqual([uri ? 'WebViewContainer' : 'Info', uri]);
  });
});
