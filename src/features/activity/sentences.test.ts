/*
 * Checks the sentence that `sentenceOf` forms for each type of activity and for different kinds of
 * posts. The real `i18n.t` is passed in, so the expected strings hold for the English translations
 * and change with them. The constants below are partial records, which the rows combine into
 * notifications.
 */
import { i18n } from '@/i18n/i18n';
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { sentenceOf } from './sentences';

/**
 * The names are in lower case to show where capitals are added: a comment is about 'Miso Ramen',
 * while a reward is for 'miso ramen'.
 */
const dish = { type: 'dish', dish: { name: 'miso ramen' }, restaurant: { name: 'the fork' } };
/**
 * Comments leave the product as 'oat drink', but a repost turns it and its brand into 'Oat Drink
 * from Mossy Mill'.
 */
const product = { type: 'product', product: { name: 'oat drink' }, brand: { name: 'mossy mill' } };
/**
 * The price is a string, as is the zero price in `free`.
 */
const listing = { type: 'sales', sales: { title: 'cake tin', price: { amount: '0.50' } } };
/**
 * Names no dish, product or listing, so the sentences speak of a 'post' instead.
 */
const post = { type: 'general' };
const comment = 'Yum!';
const article = { title: 'On Cheese' };
/**
 * Holds the record of the list, not an id, just as the field of that name in a notification does.
 */
const collectionID = { name: 'Brunch' };
/**
 * With a `partnersCount` of 1, only the partner named here is mentioned; with 3, the sentence adds
 * 3 - 1 = 2 other causes. The amount appears as 8.5, without a second decimal.
 */
const gift = { totalRedemptionAmount: 8.5, maxRedemptionPartner: 'Reef Watch' };
/**
 * Differs from `listing` only in its price. At '0.00', a payment counts as a donation, so the
 * sentence says 'received your donation through cake tin' rather than 'sold you cake tin'.
 */
const free = { ...listing, sales: { title: 'cake tin', price: { amount: '0.00' } } };

// Strings are compared whole, spaces included. In the reward rows, an `impactAmount` of 0.5 gives
// US$1.50, and a review without one US$1.00. In the rows for deleted records, a review that has
// lost its dish is called a post although its type is still 'dish', and a repost that has lost its
// restaurant leaves out the part with 'from'. The last row needs a cast because its type is not in
// the union; such an unknown type must give an empty string, not an error.
test.each<[ActivityNotificationRecord['type'], about: object, expected: string]>([
  ['followSuccess', {}, 'started following you'],
  ['userReferralSuccess', {}, 'has accepted your invite'],
  ['followCollectionSuccess', { collectionID }, 'started following your list: Brunch'],
  ['likeCollectionSuccess', { collectionID }, 'applauded your list: Brunch'],
  ['likePhotoSuccess', {}, 'applauded a photo you posted'],
  ['likeReviewCommentSuccess', { comment }, 'applauded your comment: Yum!'],
  ['likeReviewSuccess', { review: dish }, 'applauds you for choosing vegan 🥑'],
  ['likeReviewSuccess', { review: post }, 'applauded your post'],
  ['likeReviewSuccess', { review: listing }, 'applauded you for selling Cake Tin'],

  ['commentReviewSuccess', { review: dish, comment }, 'commented on your review of Miso Ramen: Yum!'],
  ['commentReviewSuccess', { review: product, comment }, 'commented on your review of oat drink: Yum!'],
  ['commentReviewSuccess', { review: listing, comment }, 'commented on your listing Cake Tin: Yum!'],
  ['commentReviewSuccess', { review: post, comment }, 'commented on your post: Yum!'],
  ['replyReviewSuccess', { review: dish, comment }, 'replied to your comment on the review of Miso Ramen: Yum!'],
  ['replyReviewSuccess', { review: post, comment }, 'replied to your comment on the post : Yum!'],
  ['commentReviewTag', { review: product }, 'tagged you in a comment of a review of oat drink'],
  ['commentReviewTag', { review: listing }, 'tagged you in a comment of a review of '],
  ['commentReviewTag', { review: post }, 'tagged you in a comment of a post'],
  ['newReviewTag', { review: dish }, 'tagged you in a review of Miso Ramen'],
  ['newReviewTag', { review: post }, 'tagged you in a post'],

  ['repostReviewSuccess', { review: { ...post, review: dish } }, 'reposted your review of Miso Ramen from The Fork'],
  [
    'repostReviewSuccess',
    { review: { ...post, review: product } },
    'reposted your review of Oat Drink from Mossy Mill',
  ],
  ['repostReviewSuccess', { review: { ...post, review: listing } }, 'reposted your listing'],
  ['repostReviewSuccess', { review: { ...post, review: post } }, 'reposted your post'],

  ['likeArticleSuccess', { article }, 'applauded your article On Cheese'],
  ['commentArticleSuccess', { article, comment }, 'commented on your article On Cheese: Yum!'],
  ['replyArticleSuccess', { article, comment }, 'replied to your comment on the article On Cheese: Yum!'],
  ['commentArticleTag', { article }, 'tagged you in a comment on the article  On Cheese'],

  ['paymentSuccess', { review: listing }, 'sold you cake tin'],
  ['paymentSuccess', { review: free }, 'received your donation through cake tin'],
  [
    'rewardReviewSuccess',
    { review: { ...dish, impactAmount: 0.5 } },
    'You got a reward of US$1.50 for your review of miso ramen',
  ],
  ['rewardReviewSuccess', { review: product }, 'You got a reward of US$1.00 for your review of oat drink'],
  [
    'reviewFlagged',
    { review: dish },
    'You review of miso ramen is being moderated, you will be notified soon. Stay tuned!',
  ],
  ['redeemAnimalSuccess', {}, '  You successfully donated to an impactful cause!'],
  ['redeemAnimalSuccessGrouped', { ...gift, partnersCount: 1 }, ' $8.5 donated to Reef Watch '],
  ['redeemAnimalSuccessGrouped', { ...gift, partnersCount: 3 }, ' $8.5 donated to Reef Watch  and 2 other causes'],
  ['redeemFailure', { review: dish }, expect.stringContaining("Your review of the fork's Miso Ramen was flagged")],
  ['redeemFailure', { review: product }, expect.stringContaining("Your review of mossy mill's oat drink was flagged")],

  // Records that have been deleted arrive as null.
  ['commentReviewSuccess', { review: null, comment: null }, 'commented on your post: '],
  ['commentReviewSuccess', { review: { ...dish, dish: null }, comment }, 'commented on your post: Yum!'],
  [
    'repostReviewSuccess',
    { review: { ...post, review: { ...dish, restaurant: null } } },
    'reposted your review of Miso Ramen',
  ],
  ['likeCollectionSuccess', { collectionID: null }, 'applauded your list: '],
  ['somethingNew' as 'followSuccess', {}, ''],
])('the notification %s with %j says "%s"', (type, about, expected) => {
  // `about` is partial and sometimes null, hence the cast below.
  const notification = { _id: '1', createdAt: '2024-05-01T10:00:00.000Z', type, ...about };
  // `toBe` would not do here: the rows for `redeemFailure` expect a `stringContaining` matcher,
  // which `toEqual` applies, while `toBe` would compare the string with the matcher object itself.
  expect(sentenceOf(notification as ActivityNotificationRecord, i18n.t)).toEqual(expected);
});
