/** The kinds of activity that the notification list asks for. */
export const activities = [
  'commentArticleSuccess',
  'commentArticleTag',
  'commentReviewSuccess',
  'commentReviewTag',
  'followCollectionSuccess',
  'followSuccess',
  'likeArticleSuccess',
  'likeCollectionSuccess',
  'likeReviewCommentSuccess',
  'likeReviewSuccess',
  'newReviewTag',
  'redeemAnimalSuccessGrouped',
  'redeemAnimalSuccess',
  'redeemFailure',
  'replyArticleSuccess',
  'replyReviewSuccess',
  'repostReviewSuccess',
  'paymentSuccess',
  'userReferralSuccess',
  'rewardReviewSuccess',
  'reviewFlagged',
] as const;

export type Activity = (typeof activities)[number];
export type PushedActivity = Exclude<Activity, 'reviewFlagged'> | 'likePhotoSuccess';

const isPushed = (name: Activity): name is Exclude<Activity, 'reviewFlagged'> => name !== 'reviewFlagged';
const pushed: PushedActivity[] = [...activities.filter(isPushed), 'likePhotoSuccess'];

/**
 * The kinds of activity that push messages report. Each name is its own key. Unlike the notification list, push
 * messages report likes of photos, but no flagged posts.
 */
export const pushedActivities = Object.fromEntries(pushed.map((name) => [name, name])) as {
  readonly [Name in PushedActivity]: Name;
};
