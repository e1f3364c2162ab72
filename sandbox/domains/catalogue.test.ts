/*
 * Checks the sample catalogue and the routes that read it: unique names and ids, paging, lookups,
 * ratings, distances, blocking and hashtags. The tests take rows straight from `sandbox.world` to
 * learn ids, send requests through `ask`, and compare the answers with those rows or with each
 * other. Some also change the world, either directly or by a request, and then read it again.
 */
import { askSandbox } from '@test/askSandbox';

import { createSandbox, type Sandbox } from '../sandbox';

let sandbox: Sandbox;
// A new sandbox for each test keeps a block, a follow or an edited text from showing up in the
// next one.
beforeEach(() => {
  sandbox = createSandbox();
});

/**
 * Rows carry their id as `_id` or as `id`, depending on the route, so both are optional here.
 */
interface Named {
  _id?: string;
  id?: string;
}

/**
 * Sends a GET request as robin unless the test says otherwise. The path starts with the version,
 * such as `v1/`.
 */
const ask = (
  path: string,
  { as = 'robin', method = 'GET', body }: { as?: string; method?: string; body?: object } = {},
) => askSandbox(sandbox, as, method, path, body);

/**
 * Some routes answer with a bare list and others wrap it in `data`. This takes the rows from
 * either.
 */
const rowsIn = (body: Named[] | { data: Named[] }) => (Array.isArray(body) ? body : body.data);
/**
 * Keeps the second and later occurrences of a value: `['a', 'b', 'a']` gives `['a']`, and a list
 * without duplicates gives an empty one.
 */
const repeated = (values: unknown[]) => values.filter((value, index) => values.indexOf(value) !== index);

test('no two records of a kind share a name or a short id, and every dish has a restaurant', () => {
  const { restaurants, dishes, brands, products, retailers, outlets, hashtags, collections } = sandbox.world;
  const tables = { restaurants, dishes, brands, products, retailers, outlets, hashtags, collections };
  for (const [kind, table] of Object.entries(tables)) {
    const rows = [...table] as { name: string; slugId?: string }[];
    // The kind stands on both sides only so that a failure shows which table it comes from.
    expect([kind, repeated(rows.map(({ name }) => name.toLowerCase()))]).toEqual([kind, []]);
    // Rows without a short id are dropped here, or else several of them would count as repeating
    // `undefined`.
    expect([kind, repeated(rows.flatMap(({ slugId }) => slugId ?? []))]).toEqual([kind, []]);
  }
  for (const { restaurants: servedAt } of dishes) expect(servedAt.length).toBeGreaterThan(0);
});

// Each case names a list, the path to it, the page size, the parameter that moves through it, and
// how many pages the sample data has to fill at least in part. The paths are functions because the
// world exists only once a test runs.
test.each<[what: string, path: (world: Sandbox['world']) => string, limit: number, by: 'page' | 'skip', pages: number]>(
  [
    [
      'the dishes of a restaurant',
      ({ restaurants }) =>
        `v2/restaurants/dishes?restaurantId=${restaurants.named('Telok Ayer Green Food Hall').slugId}&isActive=true&hasReviews=true&sort=reviewsCount_desc,id_desc&fields=id,name`,
      12,
      'page',
      3,
    ],
    [
      'the products of a brand',
      ({ brands }) => `v1/products/?query=brand&brand=${brands.named('Cacao Atlas').slugId}&sort=most%20reviewed`,
      20,
      'skip',
      3,
    ],
    [
      'the shops of a product',
      ({ products }) =>
        `v2/retailers?productId=${products.named('Mung bean scramble').slugId}&countryCodes=SG&sort=name_desc`,
      20,
      'page',
      3,
    ],
    ['the posts with a hashtag', () => 'v1/reviews/hashtag/vegan?sortKey=likesCount', 20, 'skip', 3],
    [
      'the posts with a sustainability label',
      () => 'v1/reviews/hashtag/locallysourced?sortKey=createdAt',
      20,
      'skip',
      2,
    ],
    [
      'the hashtags that a member follows',
      ({ people }) => `v2/users/${people.named('zorvela')._id}/followed-hashtags?`,
      20,
      'skip',
      3,
    ],
  ],
)('%s fill several pages without repeating an entry', async (_, path, limit, by, pages) => {
  const ids: unknown[] = [];
  for (let page = 0; page < pages; page += 1) {
    // `skip` counts rows and `page` counts pages from 1. With a limit of 20, the third round asks
    // for `skip=40` or `page=3`. The first round by page sends no position, which also tests the
    // default.
    const position = by === 'skip' ? `skip=${page * limit}` : page > 0 ? `page=${page + 1}` : '';
    const rows = rowsIn((await ask(`${path(sandbox.world)}&limit=${limit}&${position}`)).body);
    // Pages before the last have to be full, so at a limit of 20 they need more than 19 rows. The
    // last one needs a single row.
    expect(rows.length).toBeGreaterThan(page < pages - 1 ? limit - 1 : 0);
    ids.push(...rows.map(({ _id, id }) => _id ?? id));
  }
  // Rows with neither kind of id would be collected as `undefined` and fail here as repeats.
  expect(repeated(ids)).toEqual([]);
});

test('a record is found by its long and by its short id, but not by an unknown one', async () => {
  const { restaurants, dishes, brands, products, collections } = sandbox.world;
  for (const [folder, table] of Object.entries({ restaurants, dishes, brands, products, collections })) {
    // Destructuring takes the first row that the table yields, which stands for the others.
    const [{ _id, slugId } = { _id: '', slugId: '' }] = table;
    const long = await ask(`v1/${folder}/${_id}`);
    expect(long.body._id).toBe(_id);
    // Compares the whole record, so that both ids have to lead to the same answer and not just to
    // the same `_id`.
    expect((await ask(`v1/${folder}/${slugId}`)).body).toEqual(long.body);
    expect((await ask(`v1/${folder}/00000000`)).status).toBe(404);
  }
});

test('a restaurant lists all restaurants of its business only when it is read by itself', async () => {
  const { _id, business } = sandbox.world.restaurants.named('Soup Exchange Novena');
  const { body } = await ask(`v1/restaurants/${_id}`);
  expect(body.business).toMatchObject({
    _id: business,
    restaurants: expect.arrayContaining([expect.objectContaining({ _id, business })]),
  });
  expect(body.business.restaurants.length).toBeGreaterThan(5);
  // In a list, `business` is only the id. Read by itself, the restaurant has an object there, with
  // the restaurants in it.
  expect((await ask(`v1/restaurants/follow?restaurants=${_id}`)).body[0].business).toBe(business);
});

test('the stars of a dish or a product add up to its number of reviews', async () => {
  const { dishes, products } = sandbox.world;
  for (const [folder, { _id }] of [
    ['dishes', dishes.named('Tempeh rendang')],
    ['products', products.named('Barista oat drink')],
  ] as const) {
    // Taking `count` out leaves one entry for each number of stars, which can then be summed.
    const { count, ...stars } = (await ask(`v1/${folder}/${_id}/ratings`)).body;
    expect(Object.keys(stars)).toEqual(['1', '2', '3', '4', '5']);
    expect(Object.values<number>(stars).reduce((sum, one) => sum + one)).toBe(count);
    // The record of the dish or product states its number of reviews too, and the two routes must
    // agree.
    expect(count).toBe((await ask(`v1/${folder}/${_id}`)).body.reviews);
  }
});

test('shops are sorted by distance, and those far away are left out', async () => {
  const { slugId } = sandbox.world.products.named('Mung bean scramble');
  const near = async (lat: number, lng: number, limit = '') =>
    (await ask(`v1/products/${slugId}/retailerOutlets?${limit}&lat=${lat}&lng=${lng}`)).body.data as {
      distance: number;
      address: string;
    }[];
  const distances = (await near(1.305, 103.905, 'limit=30')).map(({ distance }) => distance);
  expect(distances).toHaveLength(30);
  // `toSorted` returns a copy, so the order that was received is compared with the sorted one.
  // Sorting in place would make this pass for any order.
  expect(distances).toEqual(distances.toSorted((a, b) => a - b));
  expect((await near(1.305, 103.905))[0]?.address).toMatch(/Singapore 42/);
  // A place with no shops in reach gives an empty list, not an error.
  expect(await near(64.1, -21.9)).toEqual([]);
});

test('a blocked member disappears from hashtags, collections and the comments on articles', async () => {
  const { people, collections, articles, reviews } = sandbox.world;
  const { _id, username } = people.named('amelie');
  const list = collections.named('Plateau de fromages végétaux');
  // Puts a hashtag into one of the member's posts, so that the list for this hashtag is sure to
  // have an entry by them.
  reviews.find(({ user }) => user === _id)!.text += ' #onceonly';
  // Looks in each place where the member could show up. The flags stand for a post, a comment, a
  // collection read by id, their own collections, and their place among another collection's
  // followers. The last flag tells whether the number of likes fits the list of likes.
  const seen = async () => {
    const posts = (await ask('v1/reviews/hashtag/onceonly')).body as { user: Named }[];
    const lists = (await ask(`v1/collections/follow?collections=${list._id}`)).body;
    const own = (await ask(`v1/collections?query=username&username=${username}`)).body;
    const berlin = (await ask(`v1/collections/${collections.named('Berlin with a fork')._id}`)).body;
    const { comments } = (await ask(`v1/articles/${articles.named('a-year-in-jars').slug}`)).body as {
      comments: { user: Named }[];
    };
    const words = [posts, comments].map((entries) => entries.filter(({ user }) => user._id === _id).length > 0);
    return [
      ...words,
      lists.length > 0,
      own.length > 0,
      berlin.followers.includes(_id),
      berlin.likesCount === berlin.likes.length,
    ];
  };
  // Without this look before the block, the `false` values after it would prove nothing.
  expect(await seen()).toEqual([true, true, true, true, true, true]);
  expect(
    (await ask(`v2/users/${people.named('robin')._id}/block`, { method: 'PATCH', body: { id: _id } })).status,
  ).toBe(200);
  // The last flag stays true: the number of likes must still fit the list that the viewer gets.
  expect(await seen()).toEqual([false, false, false, false, false, true]);
});

test('a hashtag counts as followed whether its letters are capitals or not', async () => {
  // `%23` is an encoded `#`, which would otherwise start the fragment of the address. The path
  // thus asks for `C#-Soup`, while the member follows `c#-soup`.
  const isFollowing = async () => (await ask('v2/hashtags/C%23-Soup')).body.isFollowing;
  expect(await isFollowing()).toBe(false);
  await ask('v1/users/update/followHashtag', { method: 'PUT', body: { hashtag: 'c#-soup', type: 'add' } });
  expect(await isFollowing()).toBe(true);
});
