/*
 * Expands the ids in an activity entry into the small pieces of each record that its card shows.
 * `notificationRecord` looks up the records and cuts them down with `pick`, `business` and
 * `followablePerson`; a post goes through `notificationReview`, which can include the post it
 * refers to. A record that isn't found leaves its field undefined.
 */
import type { ActivityNotificationRecord, NotificationReview } from '@/state/records/activity';

import type { Notification, Person } from '../world/rows/people';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { pick, pictureOf } from './common';
import { followablePerson } from './people';

const named = <Row extends { _id: string; name: string }>(row: Row | undefined) => row && pick(row, ['_id', 'name']);

const business = (row: { _id: string; name: string; image?: string } | undefined) =>
  row && { _id: row._id, name: row.name, image: pictureOf(row.image) };

/** A post with only the fields that the cards need. */
function notificationReview(world: World, row: Review, isInside = false): NotificationReview {
  const user = world.people.get(row.user);
  // One level deep: for the post inside, `isInside` is true and its own `review` stays undefined.
  // That also ends the recursion if posts refer to each other in a circle.
  const reposted = isInside ? undefined : world.reviews.get(row.review);
  return {
    ...pick(row, ['_id', 'type', 'impactAmount']),
    user: user && pick(user, ['_id', 'username']),
    images: world.pictures.pick(row.images).map((picture) => pick(picture, ['_id', 'path'])),
    dish: named(world.dishes.get(row.dish)),
    restaurant: named(world.restaurants.get(row.restaurant)),
    product: named(world.products.get(row.product)),
    brand: named(world.brands.get(row.brand)),
    sales: row.sales && { title: row.sales.title, price: { amount: row.sales.price.amount } },
    review: reposted && notificationReview(world, reposted, true),
  };
}

/** One entry of the activity list, with what its card shows of each record. */
export function notificationRecord(world: World, row: Notification, viewer: Person): ActivityNotificationRecord {
  // Taken out because the record has the collection as `collectionID`; spreading it would leave
  // the bare id under `collection`.
  const { collection: collectionId, ...rest } = row;
  const sender = world.people.get(row.sender);
  const receiver = world.people.get(row.receiver);
  const review = world.reviews.get(row.review);
  const article = world.articles.get(row.article);
  const collection = world.collections.get(collectionId);
  const picture = world.pictures.get(row.image);
  // `rest` goes first, so that the looked-up records replace the ids of the same name.
  return {
    ...rest,
    sender: sender && { ...followablePerson(sender, viewer), identity: sender.identity },
    receiver: receiver && pick(receiver, ['_id', 'username']),
    restaurant: business(world.restaurants.get(row.restaurant)),
    brand: business(world.brands.get(row.brand)),
    review: review && notificationReview(world, review),
    article: article && pick(article, ['_id', 'slug', 'title', 'image', 'categories']),
    collectionID: collection && { _id: collection._id, name: collection.name, image: pictureOf(collection.image) },
    image: picture && { ...pick(picture, ['_id', 'path']), review: picture.review },
  };
}
