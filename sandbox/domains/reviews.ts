import { ZORVELA_USER_ID } from '@/platform/sandboxDefaults';

import { isOn, listOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp, type SandboxContext, viewerOf } from '../frame/viewer';
import { tagsOf } from '../records/hashtags';
import { followablePerson, isBlocked } from '../records/people';
import { reviewRecord } from '../records/reviews';
import type { Person } from '../world/rows/people';
import type { Review } from '../world/rows/posts';
import { tell } from '../world/tell';
import type { World } from '../world/World';

export const isVisibleTo =
  (viewer: Person | undefined) =>
  ({ status, user }: Review): boolean =>
    status !== 'deleted' && !isBlocked(viewer, user);

const timeOf = ({ createdAt }: Review) => Date.parse(createdAt);
const hoursPerLike = 1.5;

const sortings: Record<string, (review: Review) => number> = {
  createdAt: timeOf,
  likesCount: ({ likes }) => likes.length,
  /** By time, but each like makes a post count as newer. */
  score: (review) => timeOf(review) + review.likes.length * hoursPerLike * 3_600_000,
};

/** Sorts by the parameters "sort" ("sortKey" for hashtags) and "ascending". */
export function sorted(c: SandboxContext, reviews: readonly Review[]): Review[] {
  const valueOf = sortings[c.req.query('sort') ?? c.req.query('sortKey') ?? ''] ?? timeOf;
  const direction = isOn(c, 'ascending') ? 1 : -1;
  return reviews
    .map((review) => ({ review, value: valueOf(review) }))
    .sort((a, b) => direction * (a.value - b.value))
    .map(({ review }) => review);
}

/** Posts of all types, one by one and in lists. */
export function register(app: SandboxApp, world: World): void {
  const { reviews } = world;
  const reviewAt = (c: SandboxContext) => found(reviews.at(c.req.param('id') ?? ''), 'review');

  /** The visible posts that fit, of the requested types, without those that the app excludes. */
  function wanted(c: SandboxContext, isWanted: (review: Review) => boolean): Review[] {
    const isVisible = isVisibleTo(viewerOf(c));
    const types = listOf(c, 'types');
    const omitted = new Set(listOf(c, 'nin'));
    return reviews.filter(
      (review) =>
        isVisible(review) &&
        (types.length === 0 || types.includes(review.type)) &&
        !omitted.has(review._id) &&
        isWanted(review),
    );
  }

  /** One page of the wanted posts, with ten posts unless the request says otherwise. */
  const pageOfWanted = (c: SandboxContext, isWanted: (review: Review) => boolean) =>
    pageOf(c, sorted(c, wanted(c, isWanted)), 10);

  const answer = (c: SandboxContext, page: Review[]) =>
    c.json(page.map((review) => reviewRecord(world, review, viewerOf(c))));

  app.get('/api/v1/reviews/query', (c) => {
    const { user, dish, product, restaurant, countryCode } = c.req.query();
    const page = pageOfWanted(
      c,
      (review) =>
        (!user || review.user === user) &&
        (!dish || review.dish === dish) &&
        (!product || review.product === product) &&
        (!restaurant || review.restaurant === restaurant) &&
        (!countryCode || review.countryCode === countryCode) &&
        (!isOn(c, 'images') || review.images.length > 0),
    );
    // Adds one post of the product's own account to the page.
    const isOwn = (review: Review) => review.user === ZORVELA_USER_ID && !page.includes(review);
    return answer(c, isOn(c, 'addZorvelaPost') ? [...page, ...wanted(c, isOwn).slice(0, 1)] : page);
  });

  app.get('/api/v1/users/feed', (c) => {
    const { _id, followedUsers, followedHashtags } = memberOf(c);
    const authors = new Set([_id, ...followedUsers]);
    const isFollowed = (review: Review) =>
      authors.has(review.user) || tagsOf(review).some((tag) => followedHashtags.includes(tag));
    return answer(c, pageOfWanted(c, isFollowed));
  });

  /** On each page, posts by members or with hashtags that the viewer follows come first. */
  app.get('/api/v2/feeds/personalised', (c) => {
    const viewer = viewerOf(c);
    const { page = '', uniqueId } = c.req.query();
    if (!viewer && !uniqueId) throw new Refusal(400, 'A visitor needs a uniqueId');
    if (!/^[1-9]\d*$/.test(page)) throw new Refusal(400, 'The pages are counted from 1');
    const relevance = (review: Review) =>
      Number(viewer?.followedUsers.includes(review.user)) +
      Number(tagsOf(review).some((tag) => viewer?.followedHashtags.includes(tag)));
    const posts = pageOfWanted(c, () => true);
    return answer(c, viewer ? posts.sort((a, b) => relevance(b) - relevance(a)) : posts);
  });

  /** Deleted posts are sent, too, with their status and, if moderators removed them, the reasons. */
  app.get('/api/v1/reviews/:id', (c) => c.json(reviewRecord(world, reviewAt(c), viewerOf(c))));

  app.on(['POST', 'DELETE'], '/api/v1/reviews/:id/likes', (c) => {
    const viewer = memberOf(c);
    const review = reviewAt(c);
    if (!isVisibleTo(viewer)(review)) throw new Refusal(404, 'The post is not there any more');
    const isLiked = c.req.method === 'POST';
    review.likes = review.likes.filter((id) => id !== viewer._id).concat(isLiked ? viewer._id : []);
    if (isLiked) {
      tell(world, { type: 'likeReviewSuccess', sender: viewer._id, receiver: review.user, review: review._id });
    }
    return c.json({ success: true });
  });

  const members = (c: SandboxContext, ids: readonly string[]) => {
    const viewer = viewerOf(c);
    return world.people
      .pick(ids)
      .filter(({ _id, isGone }) => !isGone && !isBlocked(viewer, _id))
      .map((person) => followablePerson(person, viewer));
  };

  app.get('/api/v1/reviews/:id/likes/users', (c) => c.json(pageOf(c, members(c, reviewAt(c).likes))));

  /** The posts that the viewer has liked, the newest first. */
  app.get('/api/v1/users/liked-reviews', (c) => {
    const { _id } = memberOf(c);
    return answer(
      c,
      pageOfWanted(c, ({ likes }) => likes.includes(_id)),
    );
  });

  /** Members by their ids, twenty at most, such as those who like a comment or follow a list. */
  app.get('/api/v1/users/likedReview', (c) => {
    const ids = listOf(c, 'users');
    if (ids.length === 0) throw new Refusal(400, 'It is missing which members are meant');
    return c.json(members(c, ids.slice(0, 20)));
  });
}
