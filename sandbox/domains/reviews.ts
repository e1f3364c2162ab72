import { ZORVELA_USER_ID } from '@/platform/sandboxDefaults';
import { getTagsFromText } from '@/app/utils/text';

import { isOn, listOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, type SandboxContext, viewerOf } from '../frame/viewer';
import { reviewRecord } from '../records/reviews';
import type { Person } from '../world/rows/people';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';

/** What this viewer may see at all. */
export const isVisibleTo =
  (viewer: Person | undefined) =>
  ({ status, user }: Review): boolean =>
    status !== 'deleted' && !viewer?.blockedUsers.includes(user);

const age = ({ createdAt }: Review) => Date.parse(createdAt);
const likeInHours = 1.5;

const sortings: Record<string, (review: Review) => number> = {
  createdAt: age,
  likesCount: ({ likes }) => likes.length,
  /** Newest first, and what is liked counts as a little newer. */
  score: (review) => age(review) + review.likes.length * likeInHours * 3_600_000,
};

/** In the order that the parameters "sort" (of hashtags: "sortKey") and "ascending" ask for. */
export function sorted(c: SandboxContext, reviews: readonly Review[]): Review[] {
  const value = sortings[c.req.query('sort') ?? c.req.query('sortKey') ?? ''] ?? age;
  const direction = isOn(c, 'ascending') ? 1 : -1;
  return [...reviews].sort((a, b) => direction * (value(a) - value(b)));
}

export function register(app: SandboxApp, world: World): void {
  const { reviews } = world;
  const reviewAt = (c: SandboxContext) => found(reviews.at(c.req.param('id') ?? ''), 'review');

  /** One page of the posts that fit, of the kinds asked for and without those that were seen already. */
  function pageOfPosts(c: SandboxContext, isWanted: (review: Review) => boolean, usualLimit = 10): Response {
    const viewer = viewerOf(c);
    const types = listOf(c, 'types');
    const omitted = new Set(listOf(c, 'nin'));
    const wanted = reviews.filter(
      (review) =>
        isVisibleTo(viewer)(review) &&
        (types.length === 0 || types.includes(review.type)) &&
        !omitted.has(review._id) &&
        isWanted(review),
    );
    return c.json(
      pageOf(c, sorted(c, wanted), usualLimit).map((review) => reviewRecord(world, review, viewer)),
    );
  }

  app.get('/api/v1/reviews/query', (c) => {
    const { user, dish, product, restaurant, countryCode } = c.req.query();
    const ownAccount = isOn(c, 'addZorvelaPost') ? ZORVELA_USER_ID : undefined;
    return pageOfPosts(
      c,
      (review) =>
        (!user || review.user === user) &&
        (!dish || review.dish === dish) &&
        (!product || review.product === product) &&
        (!restaurant || review.restaurant === restaurant) &&
        (!countryCode || review.countryCode === countryCode || review.user === ownAccount) &&
        (!isOn(c, 'images') || review.images.length > 0),
    );
  });

  app.get('/api/v1/users/feed', (c) => {
    const { _id, followedUsers, followedHashtags } = memberOf(c);
    const authors = new Set([_id, ...followedUsers]);
    return pageOfPosts(
      c,
      ({ user, text }) =>
        authors.has(user) || getTagsFromText(text).some((tag) => followedHashtags.includes(tag)),
    );
  });

  app.get('/api/v2/feeds/personalised', (c) => {
    if (!viewerOf(c) && !c.req.query('uniqueId')) throw new Refusal(400, 'A visitor needs a uniqueId');
    return pageOfPosts(c, () => true);
  });

  app.get('/api/v1/reviews/hashtag/:tag', (c) => {
    const tag = c.req.param('tag').toLowerCase();
    return pageOfPosts(c, ({ text }) => getTagsFromText(text).includes(tag), 20);
  });

  app.get('/api/v1/reviews/:id', (c) => c.json(reviewRecord(world, reviewAt(c), viewerOf(c))));

  app.on(['POST', 'DELETE'], '/api/v1/reviews/:id/likes', (c) => {
    const { _id } = memberOf(c);
    const review = reviewAt(c);
    review.likes = review.likes.filter((id) => id !== _id).concat(c.req.method === 'POST' ? _id : []);
    return c.json({ success: true });
  });

  app.put('/api/v1/reviews/:id/delete', (c) => {
    const review = reviewAt(c);
    ownerOf(c, review.user);
    review.status = 'deleted';
    return c.json({ success: true });
  });
}
