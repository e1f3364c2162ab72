import { html } from 'hono/html';

import type { Activity, PushedActivity } from '@/app/constants/activities';

import { demoPerson } from '../seed/people';
import type { World } from '../world/World';
import { choice, form } from './form';
import type { ControlSection } from './section';

const texts: Record<Activity | PushedActivity, string> = {
  commentArticleSuccess: 'A comment on an article',
  commentArticleTag: 'A mention under an article',
  commentReviewSuccess: 'A comment on a post',
  commentReviewTag: 'A mention in a comment',
  followCollectionSuccess: 'A follower of a list',
  followSuccess: 'A new follower',
  likeArticleSuccess: 'A like for an article',
  likeCollectionSuccess: 'A like for a list',
  likePhotoSuccess: 'A like for a photo',
  likeReviewCommentSuccess: 'A like for a comment',
  likeReviewSuccess: 'A like for a post',
  newReviewTag: 'A mention in a post',
  paymentSuccess: 'A payment',
  redeemAnimalSuccess: 'A gift that has arrived',
  redeemAnimalSuccessGrouped: 'Several gifts that have arrived',
  redeemFailure: 'A gift that has failed',
  replyArticleSuccess: 'An answer under an article',
  replyReviewSuccess: 'An answer under a post',
  repostReviewSuccess: 'A repost',
  reviewFlagged: 'A review that was flagged',
  rewardReviewSuccess: 'A reward for a review',
  userReferralSuccess: 'A friend who has joined',
};

const toldBefore = (world: World) => {
  const member = demoPerson(world);
  return world.notifications.filter(({ receiver }) => receiver === member?._id);
};

/** Lets somebody do again what they did before, so that the list has news. */
export const activities: ControlSection = {
  title: 'Activity',
  draw({ world }) {
    const types = new Set(toldBefore(world).map(({ type }) => type));
    return form(html`
      ${choice(
        `News for ${demoPerson(world)?.username}`,
        'type',
        [...types].map((type) => [type, texts[type]]),
      )}
      <button class="quiet" name="command" value="act">Let it happen</button>
    `);
  },
  commands: {
    act({ world }, { type }) {
      const earlier = toldBefore(world).find((row) => row.type === type);
      if (!earlier) return 'Nobody has done this before.';
      world.notifications.add({ ...earlier, _id: world.newId(), createdAt: world.clock.iso() });
      return 'Done. Pull the activity list down to see it.';
    },
  },
};
