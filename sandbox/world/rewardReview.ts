import { ZORVELA_USER_ID } from '@/platform/sandboxDefaults';

import { addShare } from './money';
import type { Person } from './rows/people';
import type { Review } from './rows/posts';
import { tell } from './tell';
import type { World } from './World';

const reward = 0.5;

/** How long the moderators look at a review of something that nobody has verified yet. */
export const moderationTime = 60_000;

/**
 * Rewards a new review. If its dish or product is verified, the author is paid at once, otherwise after the moderators
 * have looked at the review. A member's second review of the same thing earns nothing.
 */
export function rewardReview(world: World, author: Person, review: Review): void {
  const { clock, dishes, products, reviews } = world;
  const subject = dishes.get(review.dish) ?? products.get(review.product);
  if (!subject) return;

  const pay = () => {
    Object.assign(review, { status: 'approved', isCredited: true, impactAmount: reward });
    author.impactCredits += reward;
    addShare(world, author._id, review._id);
  };
  const isAboutIt = ({ dish, product }: Review) => (dish ?? product) === subject._id;
  const earlier = reviews.find(
    (one) => one !== review && one.user === author._id && one.status !== 'deleted' && isAboutIt(one),
  );
  if (earlier) review.status = 'ineligible';
  else if (subject.isVerified) pay();
  else {
    review.status = 'pending';
    clock.after(moderationTime, () => {
      if (review.status === 'deleted') return;
      pay();
      tell(world, { type: 'rewardReviewSuccess', sender: ZORVELA_USER_ID, receiver: author._id, review: review._id });
    });
  }
}

/** Takes back what a deleted review has earned. */
export function takeRewardBack({ people, redemptions }: World, review: Review): void {
  const { _id, user, isCredited, impactAmount = 0 } = review;
  const author = people.get(user);
  if (author && isCredited) author.impactCredits = Math.max(0, author.impactCredits - impactAmount);
  const share = redemptions.find((row) => row.review === _id);
  if (share) redemptions.remove(share._id);
}
