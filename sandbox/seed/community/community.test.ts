/*
 * Checks the generated community as a whole: full pages, plausible dates, varied sentences,
 * matching references, enough posts of each kind and translations. One sandbox is made for all
 * tests, which only read from it, partly through its API and partly straight from the tables of
 * `world`. Most checks collect the offending rows and expect an empty list, so a failure prints
 * the rows themselves.
 */
import { createSandbox } from '../../sandbox';
import { idsOf } from '../../world/ids';
import type { Review } from '../../world/rows/posts';

const sandbox = createSandbox();
const { world } = sandbox;
/**
 * A copy of the list, but not of the rows in it. Posts added later would not appear here.
 */
const posts = [...world.reviews];

/**
 * The return type is a promise to the compiler only; nothing checks the JSON when the test runs.
 */
async function page(path: string): Promise<{ _id: string; text: string; images: object[] }[]> {
  const headers = { Authorization: 'bearer sandbox-visitor' };
  return (await sandbox.fetch(new Request(`http://sandbox.test/api/${path}`, { headers }))).json();
}

/**
 * A later test replaces `limit=10` in this text to get a long list, so that part has to stay as it
 * is written.
 */
const feed = 'types=dish%2Cproduct%2Cgeneral%2Csales&limit=10&sort=score&ascending=false&images=true';
/**
 * Splits behind the end mark and keeps it. The space is optional because Japanese and Chinese have
 * none there. `Count me in! Ha. #vegan` leaves only `Count me in!`, since short cries and tags may
 * well repeat.
 */
const sentences = (text: string) => text.split(/(?<=[.!?。！？])\s*/).filter((sentence) => sentence.length > 8 && !sentence.startsWith('#'));

/** The sentences that two neighbouring posts have in common. */
const echoes = (list: { text: string }[]) =>
  list.flatMap(({ text }, index) => sentences(text).filter((sentence) => list[index + 1]?.text.includes(sentence)));

test('the hundredth page of a feed is still full', async () => {
  // Skipping 990 asks for posts 991 to 1000, so the feed without a country needs at least a
  // thousand posts. The one for Singapore needs three hundred.
  for (const path of [`v1/reviews/query/${feed}&countryCode=&skip=990`, 'v2/feeds/personalised?uniqueId=x&page=100']) {
    expect(await page(path)).toHaveLength(10);
  }
  expect(await page(`v1/reviews/query/${feed}&countryCode=SG&skip=290`)).toHaveLength(10);
});

test('generated posts are older than all posts written by hand', () => {
  // Generated posts are recognised by the first 18 characters of their ids. The seed text must be
  // the one that their generator uses, or no post would match and the test would check nothing.
  const generatedPrefix = idsOf('posts of the community')().slice(0, 18);
  // ISO times sort as text in the order of time. Without any post by hand, `oldest` is empty and
  // each generated post would count as too new, so the test would fail loudly.
  const oldest = posts.filter(({ _id }) => !_id.startsWith(generatedPrefix)).map(({ createdAt }) => createdAt).sort()[0] ?? '';
  expect(posts.filter(({ _id, createdAt }) => _id.startsWith(generatedPrefix) && createdAt >= oldest)).toEqual([]);
});

test('neighbouring posts in a list have no sentence in common', async () => {
  const newest = posts.toSorted((a, b) => b.createdAt.localeCompare(a.createdAt));
  const lists = [newest];
  // Besides the list of everything, each author, country, dish and product gets its own list, in
  // the same order. These correspond to the lists whose recent sentences `Writer` avoids.
  for (const key of ['user', 'countryCode', 'dish', 'product'] as const) {
    for (const id of new Set(newest.flatMap((post) => post[key] ?? []))) lists.push(newest.filter((post) => post[key] === id));
  }
  expect(lists.flatMap(echoes)).toEqual([]);

  // Likes move posts up a little, so a few similar ones may meet by chance.
  const shown = await page(`v1/reviews/query/${feed.replace('limit=10', 'limit=1000')}&countryCode=`);
  expect(echoes(shown).length).toBeLessThan(5);
});

test('posts and comments fit the records that they refer to', () => {
  // Each condition describes a fault, and one is enough. Dish, restaurant, country, product and
  // brand must agree, and a repost shows an older post that is no repost itself. Nobody posts
  // before joining, likes their own post or likes one twice, and pictures point back to their post
  // and its author.
  const odd = posts.filter((post) => {
    const dish = world.dishes.get(post.dish);
    const restaurant = world.restaurants.get(post.restaurant);
    const shown = world.reviews.get(post.review);
    return (
      (dish && !dish.restaurants.includes(post.restaurant ?? '')) ||
      (restaurant && restaurant.countryCode !== post.countryCode) ||
      (post.product && world.products.get(post.product)?.brand !== post.brand) ||
      (shown && (shown.review || shown.createdAt > post.createdAt)) ||
      (world.people.get(post.user)?.createdAt ?? '') > post.createdAt ||
      post.likes.includes(post.user) ||
      new Set(post.likes).size < post.likes.length ||
      world.pictures.pick(post.images).some(({ review, user }) => review !== post._id || user !== post.user)
    );
  });
  expect(odd).toEqual([]);

  // The parent is the comment answered, or else the post or article. It must exist and not be
  // newer. Threads have one level: an answer may not hang below another answer, and it belongs to
  // the same post as its parent.
  const lost = [...world.comments].filter((comment) => {
    const first = world.comments.get(comment.responseTo);
    const parent = first ?? world.reviews.get(comment.review) ?? world.articles.get(comment.article);
    const isBefore = parent && 'createdAt' in parent && parent.createdAt > comment.createdAt;
    return !parent || isBefore || first?.responseTo || (first && first.review !== comment.review);
  });
  expect(lost).toEqual([]);
});

test.each<[what: string, least: number, is: (post: Review) => unknown]>([
  ['reviews of dishes', 500, ({ type }) => type === 'dish'],
  ['reviews of products', 250, ({ type }) => type === 'product'],
  ['listings', 100, ({ type }) => type === 'sales'],
  ['sold listings', 30, ({ sales }) => sales?.status === 'sold'],
  ['reviews of whole restaurants', 5, ({ type }) => type === 'restaurant'],
  ['reposts', 40, ({ review }) => review],
  ['reposts of something deleted', 1, ({ review }) => world.reviews.get(review)?.status === 'deleted'],
  ['posts that moderators removed', 5, ({ moderationReasons }) => moderationReasons?.length],
  ['posts that their authors deleted', 5, ({ status, moderationReasons }) => status === 'deleted' && !moderationReasons],
  ['reviews that wait for their reward', 10, ({ status }) => status === 'pending'],
  ['reviews that never get a reward', 10, ({ status }) => status === 'ineligible'],
  ['reviews from the time of equal rewards', 10, ({ createdAt }) => createdAt < '2022-10-20T14:00'],
  ['posts in other languages', 100, ({ languages }) => languages[0] !== 'en'],
  ['long posts', 3, ({ text }) => text.length > 450],
  ['posts without a picture', 100, ({ images }) => images.length === 0],
  ['posts with several pictures', 200, ({ images }) => images.length > 1],
  ['videos', 5, ({ images }) => world.pictures.pick(images).some(({ video }) => video)],
  ['links with a preview', 15, ({ linkPreview }) => linkPreview],
  ['posts of somebody who has left', 3, ({ user }) => world.people.get(user)?.isGone],
  ['posts that more than twenty like', 100, ({ likes }) => likes.length > 20],
])('there are %s (at least %i)', (_, least, is) => {
  // These are lower limits, so more posts never break them. They make sure that rare cases are
  // there to be seen at all.
  expect(posts.filter(is).length).toBeGreaterThanOrEqual(least);
});

test('a text in another language has its translation', () => {
  const foreign = posts.filter(({ languages, text }) => languages[0] !== 'en' && text);
  // Translations are found by the complete text. Tags are appended to a text after `Writer` has
  // made it, so the translation has to be stored under the final wording.
  expect(foreign.filter(({ text }) => !world.translations.has(text))).toEqual([]);
});
