import { askSandbox } from '@test/askSandbox';

import { COMMUNITY_EQUITY_PARTNER_ID } from '@/platform/sandboxDefaults';

import { createSandbox, type Sandbox } from '../sandbox';
import { sumOf } from '../world/money';
import { moderationTime } from '../world/rewardReview';

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});

type Body = Record<string, unknown>;

const ask = (method: string, path: string, body?: Body, username = 'robin') =>
  askSandbox(sandbox, username, method, path, body);

const member = (username: string) => sandbox.world.people.named(username);
const stars = { taste: 5, presentation: 4, nutrition: 4, value: 5, originality: 4 };
const client = { appVersion: '1.0.0', platform: 'ios' };

function dishReview(): Body {
  const { _id: dish, restaurants } = sandbox.world.dishes.named('Sticky toffee pudding');
  const text = 'Warm, sticky and gone in a minute. I will be back for more of it.';
  return {
    ...client,
    type: 'dish',
    text,
    hasImages: true,
    rating: stars,
    country: 'United Kingdom',
    restaurant: restaurants[0],
    dish,
    annotatedText: text,
    taggedEntities: [],
  };
}

const generalPost = (more: Body = {}): Body => ({
  ...client,
  type: 'general',
  text: 'Hello #firstpost',
  hasImages: false,
  country: 'Singapore',
  ...more,
});

async function upload(username = 'robin'): Promise<string> {
  const file = {
    platform: 'ios',
    path: 'http://sandbox.test/media/delivery/bowl/a/public',
    public_id: 'a',
    type: 'image/jpeg',
  };
  return (await ask('POST', 'v1/images', file, username)).body.image._id;
}

/** Posts a review with photos, in the same steps as the app. */
async function post(body: Body, count = 1) {
  const images = await Promise.all(Array.from({ length: count }, () => upload()));
  const { _id } = (await ask('POST', 'v1/reviews/', body)).body;
  const about = {
    review: _id,
    restaurant: body.restaurant,
    dish: body.dish,
    brand: body.brand ?? '',
    product: body.product ?? '',
  };
  for (const image of images) expect((await ask('PUT', `v1/images/${image}`, about)).status).toBe(200);
  const list = { imageIDs: images, type: 'add', platform: 'ios' };
  expect((await ask('PUT', `v1/reviews/${_id}/images`, list)).status).toBe(200);
  return { _id, images };
}

test('a new review shows at once in the feed, on the page of its dish and on the profile', async () => {
  const { world } = sandbox;
  const body = dishReview();
  const { _id, images } = await post(body, 3);
  for (const list of [
    'images=true&countryCode=GB&sort=score',
    `types=dish&dish=${body.dish}&sort=createdAt`,
    `types=dish%2Cproduct&user=${member('robin')._id}`,
  ]) {
    const [first] = (await ask('GET', `v1/reviews/query/${list}&limit=10&ascending=false`)).body;
    expect(first).toMatchObject({
      _id,
      overall: 4.4,
      country: 'United Kingdom',
      images: images.map((image) => ({ _id: image, dish: body.dish })),
    });
  }
  expect(world.reviews.get(_id)?.rating?.overall).toBeCloseTo(4.4);
  const { body: photos } = await ask('GET', `v1/images/query/dish=${body.dish}&limit=100`);
  expect(photos.data.map((photo: { _id: string }) => photo._id)).toEqual(expect.arrayContaining(images));
});

test.each<[what: string, given: () => Body, status: number]>([
  ['nothing in it', () => generalPost({ text: '  ' }), 400],
  ['an unknown type', () => generalPost({ type: 'story' }), 400],
  ['no app version', () => generalPost({ appVersion: undefined }), 400],
  ['an unknown country', () => generalPost({ country: 'Atlantis' }), 404],
  ['a position as a text', () => generalPost({ latitude: '1.29' }), 400],
  ['an unknown post to repost', () => generalPost({ text: '', review: 'f'.repeat(24) }), 404],
  [
    'a link preview whose address is no web page',
    () => generalPost({ linkPreview: { url: 'javascript:alert(1)' } }),
    400,
  ],
  [
    'a mention of an unknown member',
    () => generalPost({ annotatedText: '@[x](user-1)', taggedEntities: [{ type: 'user', id: '1', name: 'x' }] }),
    400,
  ],
  [
    'a mention that is not in the text',
    () =>
      generalPost({ annotatedText: 'hi', taggedEntities: [{ type: 'user', id: member('priya')._id, name: 'priya' }] }),
    400,
  ],
  ['an unknown dish', () => ({ ...dishReview(), dish: 'f'.repeat(24) }), 404],
  [
    'a dish of another restaurant',
    () => ({ ...dishReview(), restaurant: sandbox.world.restaurants.named('Green Fork')._id }),
    400,
  ],
  ['stars as texts', () => ({ ...dishReview(), rating: { ...stars, taste: '5' } }), 400],
  ['six stars', () => ({ ...dishReview(), rating: { ...stars, taste: 6 } }), 400],
  ['nothing but an overall rating for a dish', () => ({ ...dishReview(), rating: { overall: 5 } }), 400],
  [
    'a product of another brand',
    () => ({
      ...dishReview(),
      type: 'product',
      brand: sandbox.world.brands.named('Nutcraft')._id,
      product: sandbox.world.products.named('Classic tempeh')._id,
    }),
    400,
  ],
  [
    'a listing without a title',
    () => generalPost({ type: 'sales', sales: { title: ' ', price: { amount: '5', currency: 'SGD' } } }),
    400,
  ],
  [
    'a price that is a number',
    () => generalPost({ type: 'sales', sales: { title: 'Fern', price: { amount: 5, currency: 'SGD' } } }),
    400,
  ],
])('a post is refused with %s', async (_, given, status) => {
  const before = [...sandbox.world.reviews].length;
  expect((await ask('POST', 'v1/reviews/', given())).status).toBe(status);
  expect([...sandbox.world.reviews]).toHaveLength(before);
});

test('only the author can edit a post, and an edit keeps its subject and its photos', async () => {
  const { _id, images } = await post(dishReview());
  const edit = { ...client, type: 'dish', rating: { ...stars, taste: 1 } };
  expect((await ask('PUT', `v1/reviews/${_id}`, edit, 'mayalim')).status).toBe(403);
  expect((await ask('PUT', `v1/reviews/${_id}`, { ...edit, type: 'general' })).status).toBe(400);
  expect((await ask('PUT', `v1/reviews/${_id}`, edit)).body).toEqual({ success: true });
  const changed = (await ask('GET', `v1/reviews/${_id}?platform=ios`)).body;
  expect(changed).toMatchObject({
    text: '',
    overall: 3.6,
    images: [{ _id: images[0] }],
    dish: { name: 'Sticky toffee pudding' },
  });

  // Without its photo, the post would be empty.
  await ask('PUT', `v1/images/${images[0]}/delete`);
  expect((await ask('PUT', `v1/reviews/${_id}`, edit)).status).toBe(400);
});

const words = { text: 'Hi @priya', annotatedText: 'Hi @[priya](user-1)', taggedEntities: [] };
const noWords = { text: '', annotatedText: undefined, taggedEntities: [] };
const linkPreview = { url: 'https://zorvela.test', title: 'Home', imageUrl: '' };
const sustainabilityLabels = ['zerowaste'];
const sales = { title: 'Fern', status: 'sold', price: { amount: '5', currency: 'SGD' } };

test.each<[type: string, given: () => Body, edit: Body, left: Body]>([
  [
    'dish',
    () => ({ ...dishReview(), ...words, sustainabilityLabels }),
    { text: 'New' },
    { ...noWords, text: 'New', rating: undefined, sustainabilityLabels: [] },
  ],
  [
    'general',
    () => generalPost({ ...words, linkPreview }),
    { text: 'New' },
    { ...noWords, text: 'New', linkPreview: undefined },
  ],
  [
    'sales',
    () => generalPost({ ...words, type: 'sales', sales, linkPreview, sustainabilityLabels }),
    { sales },
    { ...noWords, sales, linkPreview, sustainabilityLabels },
  ],
])(
  'an edit of a post of the type "%s" empties the fields of that type that it leaves out',
  async (type, given, edit, left) => {
    const { _id } = (await ask('POST', 'v1/reviews/', given())).body;
    expect((await ask('PUT', `v1/reviews/${_id}`, { ...client, type, ...edit })).status).toBe(200);
    const row = sandbox.world.reviews.get(_id);
    expect({ ...row, ...left }).toEqual(row);
  },
);

test('marking a listing as sold by sending its whole record changes nothing else', async () => {
  const given = generalPost({
    type: 'sales',
    text: 'Two left',
    sales: { ...sales, status: 'on sale' },
    sustainabilityLabels,
  });
  const { _id } = await post(given);
  const before = structuredClone(sandbox.world.reviews.get(_id));
  const record = (await ask('GET', `v1/reviews/${_id}`)).body;
  const sent = { ...record, sales, images: [], likesCount: 99, user: member('mayalim') };
  expect((await ask('PUT', `v1/reviews/${_id}`, sent)).status).toBe(200);
  expect(sandbox.world.reviews.get(_id)).toEqual({ ...before, sales });
});

test('a photo left out of the list stays until it is deleted, and cannot be added to another post', async () => {
  const { _id, images } = await post(dishReview(), 2);
  const added = await upload();
  const list = (imageIDs: string[]) => ({ imageIDs, type: 'add', platform: 'ios' });
  const shown = async () =>
    (await ask('GET', `v1/reviews/${_id}`)).body.images.map((image: { _id: string }) => image._id);
  await ask('PUT', `v1/reviews/${_id}/images`, list([images[1]!, added]));
  expect(await shown()).toEqual([images[1], added, images[0]]);
  await ask('PUT', `v1/images/${images[0]}/delete`);
  expect(await shown()).toEqual([images[1], added]);

  const other = (await ask('POST', 'v1/reviews/', generalPost())).body._id;
  const statuses = [
    ask('PUT', `v1/reviews/${other}/images`, list([added])),
    ask('PUT', `v1/reviews/${other}/images`, list([await upload('mayalim')])),
    ask('PUT', `v1/reviews/${other}/images`, list([images[0]!])),
    ask('PUT', `v1/reviews/${other}/images`, list([])),
  ];
  expect((await Promise.all(statuses)).map(({ status }) => status)).toEqual([400, 403, 404, 200]);
});

test('a review is rewarded at once, after moderation or never, and loses its reward when it is deleted', async () => {
  const { world } = sandbox;
  const read = async (id: string) => (await ask('GET', `v1/reviews/${id}`)).body;
  const credits = async () => (await ask('GET', 'v2/impact')).body.impactCredits;
  const shares = () => sumOf(world.redemptions.filter(({ partner }) => partner === COMMUNITY_EQUITY_PARTNER_ID));
  const [before, sharesBefore] = [await credits(), shares()];

  const { _id: atOnce } = await post(dishReview());
  expect(await read(atOnce)).toMatchObject({ isCredited: true, impactAmount: 0.5, status: 'approved' });
  const { _id: never } = await post(dishReview());
  expect(await read(never)).toMatchObject({ status: 'ineligible' });
  expect(await credits()).toBe(before + 0.5);

  const { restaurant } = dishReview();
  const dish = (
    await ask('POST', 'v1/dishes/', {
      restaurants: [restaurant],
      name: ' Rhubarb fool ',
      vegType: 'vegan',
      countries: ['United Kingdom'],
      platform: 'ios',
    })
  ).body._id;
  expect(world.dishes.get(dish)?.name).toBe('Rhubarb fool');
  const { _id: later } = await post({ ...dishReview(), dish });
  expect((await read(later)).isCredited).toBeFalsy();
  world.clock.pass(moderationTime);
  expect(await read(later)).toMatchObject({ isCredited: true });
  expect([...world.notifications].at(-1)).toMatchObject({ review: later, sender: member('zorvela')._id });
  expect([await credits(), shares()]).toEqual([before + 1, sharesBefore + 2]);

  for (let time = 0; time < 2; time += 1)
    expect((await ask('PUT', `v1/reviews/${later}/delete`)).body).toEqual({ success: true });
  expect([await credits(), shares()]).toEqual([before + 0.5, sharesBefore + 1]);
});

test('a deleted post cannot be liked, commented on, edited or reposted, but can still be read, with the status "deleted"', async () => {
  const { _id } = (await ask('POST', 'v1/reviews/', generalPost())).body;
  const comment = { review: _id, text: 'Nice', receiver: member('robin')._id, platform: 'ios' };
  const said = (await ask('PUT', `v1/reviews/${_id}/comments`, comment, 'mayalim')).body._id;
  await ask('PUT', `v1/reviews/${_id}/delete`);
  const statuses = await Promise.all([
    ask('POST', `v1/reviews/${_id}/likes`, undefined, 'mayalim'),
    ask('PUT', `v1/reviews/${_id}/comments`, comment, 'mayalim'),
    ask('PUT', `v1/reviews/comments/${said}/like`, { type: 'like' }, 'mayalim'),
    ask('PUT', `v1/reviews/${_id}`, generalPost()),
    ask('POST', 'v1/reviews', generalPost({ review: _id })),
  ]);
  expect(statuses.map(({ status }) => status)).toEqual([404, 404, 404, 404, 404]);
  expect((await ask('GET', `v1/reviews/${_id}`)).body).toMatchObject({ _id, status: 'deleted' });
});

test('a new product is listed under its brand, and refused with the wrong categories or without a name', async () => {
  const { world } = sandbox;
  const { categories: path } = world.products.named('Classic tempeh');
  const brand = (await ask('POST', 'v1/brands/', { name: 'Bean There', categories: [path[0]], platform: 'ios' })).body
    ._id;
  const product = { name: 'Smoked beans', categories: path, brand, vegType: 'vegan', platform: 'ios' };
  const [wrongTop] = world.products.named('Market tote').categories;
  const refused = [
    { ...product, categories: [wrongTop, path[1], path[2]] },
    { ...product, vegType: undefined },
    { ...product, name: ' ' },
    { ...product, brand: 'new' },
  ];
  for (const body of refused) expect((await ask('POST', 'v1/products/', body)).status).toBeGreaterThanOrEqual(400);
  const { _id } = (await ask('POST', 'v1/products/', product)).body;
  const list = (id: string) =>
    ask('GET', `v1/products/?type=redux&brand=${id}&platform=ios&skip=0&limit=20&sort=alphabetical&text=`);
  expect((await list(brand)).body).toMatchObject([{ _id, name: 'Smoked beans' }]);
  expect((await list('')).body).toEqual([]);
  expect((await ask('GET', 'v1/dishes/query/type=redux&restaurant=&skip=0&limit=20')).body).toEqual([]);
});

test('a place that only the maps know becomes a restaurant when it is looked up', async () => {
  const search = async (query: string, country = '') =>
    (await ask('GET', `v1/google/search/type=text&country=${country}&query=${query}`)).body.results as {
      place_id: string;
    }[];
  expect(await search('radish', 'Germany')).toEqual([]);
  const [place, ...others] = await search('humble%20rad', 'Singapore');
  expect(others).toEqual([]);
  const { body } = await ask('GET', `v1/google/check/${place!.place_id}`);
  expect(body).toMatchObject({
    name: 'The Humble Radish',
    country: 'Singapore',
    dishReviews: 0,
    hexLocation: { city: 'singapore' },
  });
  expect((await ask('GET', `v1/google/check/${place!.place_id}`)).body._id).toBe(body._id);
  expect(sandbox.world.restaurants.filter(({ name }) => name === 'The Humble Radish')).toHaveLength(1);
  expect((await ask('GET', 'v1/google/check/nowhere')).status).toBe(404);
});

test.each<[what: string, path: string, body: Body, status: number]>([
  [
    'accepts answers about a restaurant',
    'restaurants',
    { price: '$$', isPoked: true, friendliness: 0, feedback: '' },
    200,
  ],
  ['refuses a price that is no level', 'restaurants', { price: '12 dollars' }, 400],
  ['refuses a friendliness beyond the scale', 'restaurants', { friendliness: 3 }, 400],
  ['refuses four cuisines', 'restaurants', { tags: ['Cafe', 'Thai', 'Indian', 'French'] }, 400],
  ['refuses to be sent empty', 'restaurants', {}, 400],
  ['accepts answers about a brand', 'brands', { retailer: 'Corner shop', price: '$' }, 200],
])('the form after a review %s', async (_, kind, providedInfo, status) => {
  const { brands, restaurants } = sandbox.world;
  const { _id } = kind === 'brands' ? brands.named('Oat & Co') : restaurants.named('Krautliebe');
  expect(
    (await ask('POST', `v1/${kind}/${_id}/provided-info`, { providedInfo, source: 'review', platform: 'ios' })).status,
  ).toBe(status);
});
