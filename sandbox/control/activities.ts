/*
 * Draws a form that sends a member a notification, and carries it out by copying a row the demo
 * member already has. The form offers only types of which there is such a row, and `act` looks the
 * row up again when the form comes back. The copy is added to `world.notifications`, where the
 * demo member's own copies serve as samples from then on.
 */
import { html } from 'hono/html';

import type { Activity, PushedActivity } from '@/app/constants/activities';

import { demoPerson } from '../seed/people';
import type { Notification } from '../world/rows/people';
import type { World } from '../world/World';
import { choice, form } from './form';
import { receiverChoice, receiverNamed } from './receivers';
import type { ControlSection } from './section';

/**
 * The `Record` type demands a text for every activity, so a new one does not pass the type check
 * until it is named here.
 */
const texts: Record<Activity | PushedActivity, string> = {
  commentArticleSuccess: 'A comment on an article',
  commentArticleTag: 'A mention under an article',
  commentReviewSuccess: 'A comment on a post',
  commentReviewTag: 'A mention in a comment',
  followCollectionSuccess: 'A new follower of a list',
  followSuccess: 'A new follower',
  likeArticleSuccess: 'A like on an article',
  likeCollectionSuccess: 'A like on a list',
  likePhotoSuccess: 'A like on a photo',
  likeReviewCommentSuccess: 'A like on a comment',
  likeReviewSuccess: 'A like on a post',
  newReviewTag: 'A mention in a post',
  paymentSuccess: 'A payment',
  redeemAnimalSuccess: 'A gift that has arrived',
  redeemAnimalSuccessGrouped: 'Several gifts that have arrived',
  redeemFailure: 'A gift that has failed',
  replyArticleSuccess: 'A reply under an article',
  replyReviewSuccess: 'A reply under a post',
  repostReviewSuccess: 'A repost',
  reviewFlagged: 'A review that was flagged',
  rewardReviewSuccess: 'A reward for a review',
  userReferralSuccess: 'A friend who has joined',
};

/** The demo member's notifications: the seed has one of every type. */
const samples = (world: World) => world.notifications.filter(({ receiver }) => receiver === demoPerson(world)?._id);

/**
 * The post in a notification. If it is the demo member's, another receiver gets one of their own posts instead, provided
 * that they have one of the same type.
 */
function postFor({ reviews }: World, sample: Notification, receiver: string): string | undefined {
  // The post stays the same if the receiver is the demo member, if the post belongs to somebody
  // else, or if it no longer exists. Past the next line it is therefore certain to be there.
  const post = reviews.get(sample.review);
  if (receiver === sample.receiver || post?.user !== sample.receiver) return sample.review;
  return (reviews.find(({ user, type }) => user === receiver && type === post.type) ?? post)._id;
}

/** Repeats one of the demo member's notifications for any member, as if somebody had just acted. */
export const activities: ControlSection = {
  title: 'Activity',
  draw({ world }) {
    // The set names each type once, however many samples it has.
    const types = new Set(samples(world).map(({ type }) => type));
    return form(html`
      ${receiverChoice(world)}
      ${choice(
        'Notification',
        'type',
        [...types].map((type) => [type, texts[type]]),
      )}
      <button class="quiet" name="command" value="act">Send</button>
    `);
  },
  commands: {
    act({ world }, { to, type }) {
      const { _id: receiver, username } = receiverNamed(world, to);
      const sample = samples(world).find((row) => row.type === type);
      if (!sample) return 'There is no example of this notification.';
      const review = postFor(world, sample, receiver);
      // The order matters: the fields after the spread replace those of the sample. The copy needs
      // its own id and the present time, while whatever is not named here stays as it was in the
      // sample.
      world.notifications.add({ ...sample, _id: world.newId(), receiver, review, createdAt: world.clock.iso() });
      return `Sent. Pull down the activity list of ${username} to see it.`;
    },
  },
};
