/*
 * Puts sentences together from several texts, as the app does, and looks for bad joints in them in
 * each language. joinedSentences makes pairs of a subject and a sentence, and faultOf names the
 * first fault it finds in one. The inserted names are in capitals, so regular expressions can tell
 * where a name meets the app's own words. A last test checks the counter words of Japanese and
 * Chinese.
 */
import { languageCodes, type LanguageCode } from '@/app/constants/languageCodes';
import { sentenceOf } from '@/features/activity/sentences';
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { COPY } from '../copy';
import { i18n } from '../i18n';
import { counted, joinWords, markIn } from '../joinWords';

/** Names and other inserted values are in capitals, to tell them from the app's own words. */
const dish = { type: 'dish', dish: { name: 'MISO' }, restaurant: { name: 'FORK' } };
const product = { type: 'product', product: { name: 'OATS' }, brand: { name: 'MILL' } };
/**
 * Inserted names need three capitals or more, as faultOf looks for runs of three. 'TIN' is just
 * long enough.
 */
const listing = { type: 'sales', sales: { title: 'TIN', price: { amount: '1.00' } } };
/**
 * The later sales replaces the whole object, so paymentSuccess is tried at a price of 1.00 and at
 * 0.00.
 */
const gift = { ...listing, sales: { title: 'TIN', price: { amount: '0.00' } } };
const post = { type: 'general' };
const comment = 'YUM';
const article = { title: 'CHEESE' };
const collectionID = { name: 'BRUNCH' };
const donation = { totalRedemptionAmount: 8.5, maxRedemptionPartner: 'REEF', partnersCount: 3 };

const activities: [ActivityNotificationRecord['type'], about: object][] = [
  ['followSuccess', {}],
  ['userReferralSuccess', {}],
  ['likePhotoSuccess', {}],
  ['followCollectionSuccess', { collectionID }],
  ['likeCollectionSuccess', { collectionID }],
  ['likeReviewCommentSuccess', { comment }],
  ...[dish, listing, post].flatMap((review): typeof activities => [
    ['likeReviewSuccess', { review }],
    ['commentReviewSuccess', { review, comment }],
    ['repostReviewSuccess', { review: { ...post, review } }],
  ]),
  ['replyReviewSuccess', { review: dish, comment }],
  ['commentReviewTag', { review: product }],
  ['commentReviewTag', { review: post }],
  ['newReviewTag', { review: product }],
  ['newReviewTag', { review: post }],
  ['likeArticleSuccess', { article }],
  ['commentArticleSuccess', { article, comment }],
  ['replyArticleSuccess', { article, comment }],
  ['commentArticleTag', { article }],
  ['paymentSuccess', { review: listing }],
  ['paymentSuccess', { review: gift }],
  ['rewardReviewSuccess', { review: dish }],
  ['reviewFlagged', { review: dish }],
  ['redeemAnimalSuccess', {}],
  ['redeemAnimalSuccessGrouped', donation],
  ['redeemFailure', { review: dish }],
];

/** All sentences that the app puts together from several texts, each with what it is about. */
function joinedSentences(code: LanguageCode): [what: string, sentence: string][] {
  const { app, challenge, collections, editProfile, post: form, signUp, simpleSignUp } = COPY[code];
  const notifications = activities.map(([type, about]): [string, string] => {
    const sentence = sentenceOf({ _id: '1', createdAt: '', type, ...about } as ActivityNotificationRecord, i18n.t);
    // Trimming leaves exactly one space after the name, whether or not a text starts with its own.
    return [type, `ROBIN ${sentence.trimStart()}`];
  });
  return [
    ...notifications,
    ['saved profile', i18n.t('editProfile.updateSuccess', { field: 'NAME' }) + editProfile.updateSuccess2],
    ['saved to a list', joinWords(collections.savedTo, 'BRUNCH')],
    ['removed from a list', joinWords(collections.removeFrom, 'BRUNCH')],
    ['agreement', joinWords(signUp.acknowledgement, signUp.agreement)],
    ['terms', joinWords(simpleSignUp.labels.terms, simpleSignUp.labels.terms2)],
    ['log in', `${signUp.hasAccount} ${signUp.logIn}`],
    ['guidelines', challenge.howItWorks.subText + challenge.howItWorks.communityGuideline],
    ['dish?', joinWords(form.reviewRate.reviewYour, app.dish.toLowerCase()) + markIn(code, '?')],
    ['product?', joinWords(form.reviewRate.reviewYour, app.product.toLowerCase()) + markIn(code, '?')],
  ];
}

/** Every English sentence has one of these small words, and no sentence in another language does. */
const english = /\b(the|of|from|and|you|your|our|has|have|been)\b|'s/;
/** English words that the code itself puts between texts, in every language. */
const joints = / from (?=FORK)|(?<=FORK)'s /g;
/** These two sentences have two spaces in a row in every language. */
const withTwoSpaces = ['commentArticleTag', 'redeemAnimalSuccessGrouped'];

function faultOf(what: string, sentence: string, code: LanguageCode): string | undefined {
  const hasSpaces = code !== 'ja' && code !== 'zh';
  // A space between two East Asian characters is a fault unless ！ or ？ stands before it, and so is
  // a space after 、 。 ： or ，. A space beside a name passes, since Latin capitals lie outside the
  // range.
  if (/[\u2e80-\uffef](?<![！？]) (?=[\u2e80-\uffef])|[、。：，] /u.test(sentence)) return 'has a stray space';
  if (/[{}<>]|undefined|null|\[object/.test(sentence)) return 'has an unfilled placeholder';
  if (/ {2}/.test(sentence) && !withTwoSpaces.includes(what)) return 'has two spaces in a row';
  // 'fromFORK' and 'BRUNCHto' are caught, while "FORK's" passes because an apostrophe is no
  // lower-case letter.
  if (hasSpaces && /[\p{Ll}.:,!?][A-Z]{3}|[A-Z]{3}\p{Ll}/u.test(sentence)) return 'lacks a space beside a name';
  // This finds texts joined without a space, such as 'account?Log': a small letter, at most one
  // mark, then a capital.
  if (hasSpaces && /\p{Ll}[.:!?]?\p{Lu}/u.test(sentence)) return 'lacks a space between two texts';
  // The code's own ' from ' and "'s " beside FORK are taken out first: 'MISO from FORK' becomes
  // 'MISO FORK' and is no longer taken for English.
  return code !== 'en' && english.test(sentence.replace(joints, ' ')) ? 'contains English' : undefined;
}

afterEach(() => i18n.changeLanguage('en'));

test.each(Object.values(languageCodes))('%s: texts that the app joins read as one sentence', async (code) => {
  // i18n.t follows the current language while COPY is read by code, so the switch must be done
  // before the sentences are joined.
  await i18n.changeLanguage(code);
  // Faults are collected, so a failure lists the bad sentences of a language all at once.
  const faults = joinedSentences(code).flatMap(([what, sentence]) => {
    const fault = faultOf(what, sentence, code);
    return fault ? [`${what} ${fault}: ${sentence}`] : [];
  });
  expect(faults).toEqual([]);
});

test.each(['ja', 'zh'] as const)('%s: a counter word stands between a number and what it counts', (code) => {
  const { app, poked, profile } = COPY[code];
  const { restaurants, brands } = profile.followingSingular;
  const ones = [app.review, app.product, app.like, restaurants, brands];
  const many = [app.reviews, app.products, app.likes, app.followers, ...Object.values(poked.sections)];
  // The pattern needs at least one character between the number and the word, so '3' with just a
  // space or nothing before the word fails.
  for (const word of [...ones, ...many]) expect(counted(3, word)).toMatch(new RegExp(`^3 ?\\S+${word}$`));
});
