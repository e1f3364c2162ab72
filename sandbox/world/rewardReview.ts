import type { Person } from './rows/people';
import type { Review } from './rows/posts';
import type { World } from './World';

const reward = 0.5;

/** How long the moderators look at a review of something that nobody has verified yet. */
export const moderationTime = 60_000;

/**
 * Decides what a new review earns. One of something verified pays at once; one of anything else as soon as the
 * moderators have looked at it; a second one of the same thing by the same member never does.
 */
export function rewardReview(world: World, author: Person, review: Review): void {
  const { clock, dishes, newId, notifications, products, reviews } = world;
  const subject = dishes.get(review.dish) ?? products.get(review.product);
  if (!subject) return;

  const pay = () => {
    if (review.status === 'deleted') return;
    Object.assign(review, { status: 'approved', isCredited: true, impactAmount: reward });
    author.impactCredits += reward;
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
      pay();
      const about = {
        type: 'rewardReviewSuccess' as const,
        sender: author._id,
        receiver: author._id,
        review: review._id,
      };
      notifications.add({ _id: newId(), ...about, createdAt: clock.iso() });
    });
  }
}

/** What a review has earned goes back with it. */
export function takeRewardBack({ people }: World, { user, isCredited, impactAmount = 0 }: Review): void {
  const author = people.get(user);
  if (author && isCredited) author.impactCredits = Math.max(0, author.impactCredits - impactAmount);
}
