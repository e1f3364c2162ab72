/*
 * Builds a sample payload for each kind of push message the control page offers. The ids and names
 * come from records in the world, so that a tapped message can lead to something that exists;
 * where a table is empty, the field is `undefined`. Chat messages and campaigns depend on the
 * operating system, while the others look the same on both.
 */
import type { OperatingSystem } from '@/platform/device.types';

import { pushData } from '../chat/tell';
import type { Person } from '../world/rows/people';
import type { World } from '../world/World';

type Data = Record<string, unknown>;

/** One push message of every kind, about existing records, by its name on the control page. */
export function samplePushes(
  world: World,
  { _id, streamId, username }: Person,
  os: OperatingSystem,
): Record<string, Data> {
  // Takes any iterable table and gives `undefined` if it is empty.
  const first = (table: Iterable<{ _id: string }>) => [...table][0]?._id;
  const articleID = first(world.articles);
  const brandID = first(world.brands);
  const collectionID = first(world.collections);
  // A like concerns the receiver's own post, so one of those is preferred. A member without posts
  // gets the first post of all.
  const reviewID = first(world.reviews.filter(({ user }) => user === _id)) ?? first(world.reviews);
  // Somebody else's listing, because the receiver is not the seller in the purchase messages.
  const listing = world.reviews.find(({ type, user }) => type === 'sales' && user !== _id);
  const seller = world.people.get(listing?.user);
  const friend = world.people.find((person) => person._id !== _id)?.username;
  // For example `action('followSuccess', { username: 'robin' })` gives type "action", actionType
  // "followSuccess" and username "robin".
  const action = (actionType: string, about: Data = {}) => ({ type: 'action', actionType, ...about });
  // Channels list their members by `streamId`, not by the `_id` used elsewhere here.
  const conversation = world.chat.channels.find(({ members }) => members.includes(streamId));
  const message = { _id: 'any', channel: conversation?._id ?? '' };
  /** A push message of the marketing platform, with the key-value pairs of a campaign. */
  const campaign = (pairs: Data): Data =>
    os === 'ios'
      ? { moengage: { cid: 'green-week' }, app_extra: { screenData: pairs } }
      : { push_from: 'moengage', gcm_title: 'Green week', gcm_alert: 'Seven days of plants', ...pairs };
  // Shared by both purchase messages, which add only the way of delivery. Without a suitable
  // listing, its fields are `undefined`.
  const purchase = {
    type: 'impactCreditReceived',
    listingId: listing?._id,
    itemName: listing?.sales?.title,
    sellerId: seller?._id,
    sellerUsername: seller?.username,
  };

  // Each key is both the text in the menu and the value that the `push` command looks up, so
  // renaming one also changes what programs must send.
  return {
    'Somebody likes a post': action('likeReviewSuccess', { reviewID }),
    'Somebody likes an article': action('likeArticleSuccess', { articleID }),
    'Somebody follows you': action('followSuccess', { username: friend }),
    'Somebody follows a list': action('followCollectionSuccess', { collectionID }),
    'Credits were given': action('redeemAnimalSuccess'),
    'A chat message': pushData(os === 'ios' ? 'apn' : 'firebase', message),
    'A purchase to pick up': { ...purchase, deliveryTitle: 'delivery.pickup' },
    'A purchase by post': { ...purchase, deliveryTitle: 'delivery.standard' },
    'A diary reminder': { type: 'diaryEntry' },
    'An article': { type: 'article', articleID },
    'A brand': { type: 'brand', brandID },
    'A list': { type: 'collection', collectionID },
    'A dish': { type: 'dish', dishID: first(world.dishes) },
    'A product': { type: 'product', productID: first(world.products) },
    'A restaurant': { type: 'restaurant', restaurantID: first(world.restaurants) },
    'A post': { type: 'review', reviewID },
    'A tag': { type: 'hashtag', tag: [...world.hashtags][0]?.name },
    'A profile': { type: 'profile', username: friend },
    'Your lists': { type: 'userCollections', username },
    'The marketplace': { type: 'marketplace', category: 'fashion' },
    'The explore tab': { type: 'explore' },
    'The impact tab': { type: 'challenge' },
    'The feed': { type: 'feed' },
    'A new post': { type: 'post' },
    'Signing up': { type: 'signup' },
    'A web page': { type: 'redirect', url: 'sandbox://site/policies/terms' },
    'A campaign for a brand': campaign({ type: 'brand', brandID }),
    'A campaign with a web page': campaign({ type: 'redirect', url: 'sandbox://site/policies/terms' }),
  };
}
