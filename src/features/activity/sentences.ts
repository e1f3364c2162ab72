/*
 * Turns an activity notification into the sentence on its card. `sentenceOf` looks up the
 * notification's type in one table and calls the function found there with the notification and
 * the translator. Small helpers first reduce a review to a kind and a name, which choose the
 * translation key and fill its gaps. Records inside a notification may be missing, so the helpers
 * fall back to an empty name or a more general sentence instead of throwing. Nothing is stored
 * here; besides its arguments, the code reads the current language from `i18n`.
 */
import { capitalizeString } from '@/app/utils/text';
import { i18n, type Translate } from '@/i18n/i18n';
import { joinWords, markIn } from '@/i18n/joinWords';
import { dollarsAndCents } from '@/state/exchangeRate/amountText';
import { getEntry } from '@/state/getEntry';
import type { ActivityNotificationRecord, NotificationReview } from '@/state/records/activity';

type ActivityType = ActivityNotificationRecord['type'];
/**
 * One signature for the whole table, so `sentenceOf` can call an entry without knowing its type.
 * An entry picks out the fields it needs by destructuring.
 */
type Sentence = (notification: ActivityNotificationRecord, t: Translate) => string;

/** What a review is about: its dish, product or listing. A general post is about nothing. */
function subjectOf(review: NotificationReview | undefined) {
  // The type doubles as the name of the field with the subject: type 'dish' reads `review.dish`. A
  // new type therefore needs a field of the same name.
  return !review || review.type === 'general' ? undefined : review[review.type];
}

/** A review whose dish or product was deleted is called a post. */
function kindOf(review: NotificationReview | undefined): 'review' | 'sales' | 'general' {
  // Sales is tested before the subject, so a listing whose `sales` record is gone still counts as
  // 'sales', while a dish review without its dish becomes 'general'.
  if (review?.type === 'sales') return 'sales';
  return subjectOf(review) ? 'review' : 'general';
}

function plainNameOf(review: NotificationReview | undefined): string {
  const subject = subjectOf(review);
  // The `in` test lets subjects without a `name` through as an empty string. Listings get their
  // text from `title`, through `titleOf`.
  return subject && 'name' in subject ? subject.name : '';
}

/**
 * A dish name is capitalized, while a product name stays as it is stored.
 */
const nameOf = (review: NotificationReview | undefined): string =>
  review?.type === 'dish' ? capitalizeString(plainNameOf(review)) : plainNameOf(review);

const titleOf = (review: NotificationReview | undefined): string => capitalizeString(review?.sales?.title);

/** Joins two names, of which one may be missing. */
const joined = (first: string | undefined, joint: string, second: string | undefined): string =>
  [first, second].filter(Boolean).join(joint);

/**
 * The language is read at each call, so the mark follows a change of language. Without a comment
 * the sentence ends in the mark.
 */
const withColon = (comment?: string | null) => markIn(i18n.language, ': ') + (comment ?? '');

const commentReview: Sentence = ({ review, comment }, t) => {
  const kind = kindOf(review);
  // The keys match the results of `kindOf`. For 'general' the empty list spreads to nothing, so
  // `joinWords` gets the translated text alone.
  const names = { review: [nameOf(review)], sales: [titleOf(review)], general: [] };
  return joinWords(t(`notificationCard.commentPostSuccess.${kind}`), ...names[kind]) + withColon(comment);
};

const likeReview: Sentence = ({ review }, t) => {
  if (review?.type === 'sales') return joinWords(t('notificationCard.likeListingSuccess'), titleOf(review));
  // This goes by the type and not by `kindOf`: a dish review whose dish was deleted is still
  // called a review here, and so is a missing review.
  return t(review?.type === 'general' ? 'notificationCard.likePostSuccess' : 'notificationCard.likeReviewSuccess');
};

const payment: Sentence = ({ review }, t) => {
  // A missing listing or price gives `Number(undefined)`, which is NaN, and NaN > 0 is false, so
  // the text is that of a donation. An amount of 12.5 gives the payment text, 0 the donation text.
  const isSale = Number(review?.sales?.price?.amount) > 0;
  const product = review?.sales?.title;
  return t(isSale ? 'notificationCard.paymentSuccess' : 'notificationCard.donationSuccess', { product });
};

const repost: Sentence = ({ review }, t) => {
  // The notification's review is the repost itself; the review that was reposted is nested inside
  // it.
  const reposted = review?.review;
  if (reposted?.type === 'sales') return t('notificationCard.repostListingSuccess');
  if (!reposted || reposted.type === 'general') return t('notificationCard.repostPostSuccess');
  const { type, dish, restaurant, product, brand } = reposted;
  // Dish and product reviews share one path from here on. If the restaurant is missing, `joined`
  // drops both it and ' from ', which leaves the dish name alone.
  const [thing, maker] = type === 'dish' ? [dish, restaurant] : [product, brand];
  const names = joined(capitalizeString(thing?.name), ' from ', capitalizeString(maker?.name));
  return joinWords(t('notificationCard.repostReviewSuccess'), names);
};

const groupedDonation: Sentence = (notification, t) => {
  const { totalRedemptionAmount, maxRedemptionPartner, partnersCount = 0 } = notification;
  // The top partner is named in the sentence, so the others are one fewer: with 4 partners this
  // says 3. The text is built for 0 or 1 partners too, but is then left out below.
  const others = ` ${joinWords(t('app.and'), String(partnersCount - 1), t('app.otherFeminine'), t('app.causes'))}`;
  const sentence = t('notificationCard.redeemAnimalSuccessGrouped', {
    totalAmount: totalRedemptionAmount,
    partnerName: maxRedemptionPartner,
    partnerCountText: partnersCount > 1 ? others : '',
  });
  return ` ${sentence}`;
};

const failedDonation: Sentence = ({ review }, t) => {
  const { type, dish, restaurant, product, brand } = review ?? {};
  // Both texts are built and the type then picks one. Another type, or no review, falls back to
  // the restaurant's name. A dish review with both names missing gives an empty string, which `??`
  // keeps, so there is no fallback in that case.
  const texts: Partial<Record<string, string>> = {
    dish: joined(restaurant?.name, "'s ", capitalizeString(dish?.name)),
    product: joined(brand?.name, "'s ", product?.name),
  };
  return ` ${t('notificationCard.redeemFailure', { text: texts[type ?? ''] ?? restaurant?.name })}`;
};

/**
 * An `impactAmount` of 0.25 becomes 1.25 before formatting, and a missing one becomes 1.
 */
const reward: Sentence = ({ review }, t) => {
  // Besides the donation (`impactAmount`), every rewarded review earns one dollar in shares of the community.
  const amount = dollarsAndCents((review?.impactAmount ?? 0) + 1, i18n.language);
  return t('notificationCard.rewardReviewSuccess', { amount, productDishName: plainNameOf(review) });
};

/** What happened. The card shows these sentences after the name of the member who did it. */
const sentences: Record<ActivityType, Sentence> = {
  // The `Record` type makes the compiler ask for an entry for each activity type, so a new type
  // cannot be added without its sentence.
  followSuccess: (_, t) => t('notificationCard.followSuccess'),
  likePhotoSuccess: (_, t) => t('notificationCard.likePhotoSuccess'),
  userReferralSuccess: (_, t) => t('notificationCard.userReferralSuccess'),

  // Despite its name, `collectionID` is read as a record with a `name`, hence the renaming.
  followCollectionSuccess: ({ collectionID: collection }, t) =>
    joinWords(t('notificationCard.followCollectionSuccess'), collection?.name ?? ''),
  likeCollectionSuccess: ({ collectionID: collection }, t) =>
    joinWords(t('notificationCard.likeCollectionSuccess'), collection?.name ?? ''),

  likeReviewSuccess: likeReview,
  likeReviewCommentSuccess: ({ comment }, t) => joinWords(t('notificationCard.likeCommentSuccess'), comment ?? ''),
  commentReviewSuccess: commentReview,
  replyReviewSuccess: ({ review, comment }, t) =>
    joinWords(t(`notificationCard.replyPostSuccess.${kindOf(review)}`), nameOf(review)) + withColon(comment),
  // Testing the subject gives a review whose dish was deleted the wording of a post, without a
  // name.
  commentReviewTag: ({ review }, t) =>
    subjectOf(review)
      ? joinWords(t('notificationCard.commentReviewTag'), nameOf(review))
      : t('notificationCard.commentPostTag'),
  newReviewTag: ({ review }, t) =>
    subjectOf(review)
      ? joinWords(t('notificationCard.newReviewTag'), nameOf(review))
      : t('notificationCard.newPostTag'),
  repostReviewSuccess: repost,
  paymentSuccess: payment,
  rewardReviewSuccess: reward,
  reviewFlagged: ({ review }, t) => t('notificationCard.reviewFlagged', { productDishName: plainNameOf(review) }),

  likeArticleSuccess: ({ article }, t) => joinWords(t('notificationCard.likeArticleSuccess'), article?.title ?? ''),
  commentArticleSuccess: ({ article, comment }, t) =>
    joinWords(t('notificationCard.commentArticleSuccess'), article?.title ?? '') + withColon(comment),
  replyArticleSuccess: ({ article, comment }, t) =>
    joinWords(t('notificationCard.replyArticleSuccess'), article?.title ?? '') + withColon(comment),
  // The empty text in the middle makes a second space.
  commentArticleTag: ({ article }, t) => joinWords(t('notificationCard.commentArticleTag'), '', article?.title ?? ''),

  // The spaces separate the sentence from the label in front of it.
  redeemAnimalSuccess: (_, t) => `  ${t('notificationCard.redeemAnimalSuccess')}`,
  redeemAnimalSuccessGrouped: groupedDonation,
  redeemFailure: failedDonation,
};

/** Empty for a kind of activity that this version of the app does not know. */
export const sentenceOf = (notification: ActivityNotificationRecord, t: Translate): string =>
  getEntry<Sentence>(sentences, notification.type)?.(notification, t) ?? '';

/**
 * Goes by the prefix, so failed and grouped donations count as well, and so will a new type that
 * begins with 'redeem'.
 */
export const isAboutDonation = ({ type }: ActivityNotificationRecord): boolean => type.startsWith('redeem');
