/*
 * Gives the demo member an activity list about content that is already in the world. It looks up
 * the reviews, articles and other rows to be mentioned, adds one notification per row of a table,
 * and at the end sets when the member last looked. So it has to run after the seeds of all those
 * rows.
 */
import { idOf } from '../world/ids';
import type { Notification } from '../world/rows/people';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';

/**
 * In milliseconds. Ages in the table may be fractions: 0.4 hours are 24 minutes.
 */
const hour = 3_600_000;

/** Notifications of every type for the demo member. The first few came after they last opened the activity list. */
export function addNotifications(world: World): void {
  const { people, reviews, comments, collections, articles, partners } = world;
  const robin = people.named('robin');
  // Finds a member's first review of a dish by comparing ids. The result is undefined if there is
  // none, and the notification would then be added without a review.
  const ofDish = (name: string, by: string): Review | undefined => {
    const dish = world.dishes.named(name)._id;
    const user = people.named(by)._id;
    return reviews.find((review) => review.dish === dish && review.user === user);
  };
  const schnitzel = ofDish('Oyster mushroom schnitzel', 'robin')?._id;
  const rendang = ofDish('Tempeh rendang', 'robin')?._id;
  const ramen = ofDish('Midnight shiitake ramen', 'mayalim')?._id;
  const listing = (title: string) => reviews.find(({ sales }) => sales?.title === title)?._id;
  // The first product review by robin, whichever product it is about.
  const oatDrink = reviews.find(({ user, type }) => user === robin._id && type === 'product')?._id;
  // A post that points to another review is a repost; the last test leaves those out.
  const tomato = reviews.find(({ user, type, review }) => user === robin._id && type === 'general' && !review);
  // Needs schnitzel to be found: if that were undefined, this would match the first post that
  // points to no review.
  const repost = reviews.find(({ review }) => review === schnitzel)?._id;
  const ranked = collections.named('Tempeh, ranked')._id;
  const cheese = articles.named('a-cheese-board-without-a-cow')._id;
  const city = articles.named('forty-eight-hours-in-singapore')._id;
  const { _id: commentID, text: comment } = comments.named('Trust the process.');
  const photo = reviews.get(rendang)?.images[0];

  // Newest first. Amounts and partner counts are typed in, not added up from the redemptions. The
  // 8.5 for two partners equals robin's gifts of 6 and 2.5, so a change to those has to be
  // repeated here.
  const received: [type: Notification['type'], sender: string, hoursAgo: number, about?: Partial<Notification>][] = [
    ['likeReviewSuccess', 'kenji', 0.4, { review: schnitzel }],
    ['commentReviewSuccess', 'jonas_b', 1.5, { review: schnitzel, comment: 'As a German I am legally obliged to check this.' }],
    ['commentReviewSuccess', 'weichen', 1.8, { review: schnitzel, comment: 'That would be me. I will forward your message to myself.', restaurant: world.restaurants.named('Green Fork')._id }],
    ['followSuccess', 'amelie', 3],
    ['replyReviewSuccess', 'mayalim', 4, { review: ramen, comment: 'Only before seven! After that you queue with the rest of us 🍜' }],
    ['rewardReviewSuccess', 'zorvela', 9, { review: rendang }],
    ['repostReviewSuccess', 'jonas_b', 26, { review: repost }],
    ['likeCollectionSuccess', 'priya', 30, { collection: ranked }],
    ['followCollectionSuccess', 'priya', 30.1, { collection: ranked }],
    ['newReviewTag', 'mayalim', 34, { review: ramen }],
    ['commentReviewTag', 'reefwatch', 38, { review: reviews.find(({ user }) => user === people.named('zorvela')._id)?._id }],
    ['likeReviewCommentSuccess', 'danacohen', 47, { review: ofDish('Carrot cake, black', 'robin')?._id, commentID, comment }],
    ['likeReviewSuccess', 'tomgreens', 52, { review: tomato?._id }],
    ['likeReviewSuccess', 'mayalim', 55, { review: listing('Monstera cutting with roots') }],
    ['paymentSuccess', 'mayalim', 70, { review: listing('Noodle soups, volume one') }],
    ['paymentSuccess', 'reefwatch', 80, { review: listing('Plant a coral with us') }],
    ['redeemAnimalSuccessGrouped', 'zorvela', 95, { totalRedemptionAmount: 8.5, maxRedemptionPartner: partners.named('Reef Watch').name, partnersCount: 2 }],
    ['redeemAnimalSuccess', 'zorvela', 120, { totalRedemptionAmount: 4, maxRedemptionPartner: partners.named('Hilltop Hens').name, partnersCount: 1 }],
    ['redeemFailure', 'zorvela', 130, { review: ofDish('Moon dumplings', 'robin')?._id }],
    ['userReferralSuccess', 'danacohen', 150],
    ['reviewFlagged', 'zorvela', 160, { review: oatDrink }],
    ['replyArticleSuccess', 'mayalim', 170, { article: city, comment: 'Send the cousins, I will save them a seat.' }],
    ['commentArticleTag', 'amelie', 180, { article: cheese }],
    ['commentArticleSuccess', 'lucia', 200, { article: cheese, comment: 'E il vino?' }],
    ['likeArticleSuccess', 'lucia', 201, { article: cheese }],
    ['likePhotoSuccess', 'biasouza', 230, { image: photo }],
  ];
  received.forEach(([type, sender, hoursAgo, about], index) => {
    // The id comes from the position in the table, so a row inserted in the middle shifts the ids
    // of all after it. The spread comes last and would replace any field set before it.
    world.notifications.add({
      _id: idOf(`notification/${index}`), type, sender: people.named(sender)._id, receiver: robin._id,
      createdAt: new Date(world.clock.now() - hoursAgo * hour).toISOString(), ...about,
    });
  });
  // Two hours ago lies between the third row, at 1.8 hours, and the fourth, at 3, which leaves
  // three notifications newer than the last visit.
  robin.checkedNotification = new Date(world.clock.now() - 2 * hour).toISOString();
}
