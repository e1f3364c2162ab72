import type { ActivityNotificationRecord } from '@/state/records/activity';

import type { Notification, Person } from '../world/rows/people';
import type { World } from '../world/World';
import { pictureOf } from './common';
import { personCard } from './people';
import { imageRecord, reviewRecord } from './reviews';

/** One entry of the activity list, with the records that its card shows. */
export function notificationRecord(world: World, row: Notification, viewer: Person): ActivityNotificationRecord {
  const { collection: collectionId, ...rest } = row;
  const sender = world.people.get(row.sender);
  const receiver = world.people.get(row.receiver);
  const restaurant = world.restaurants.get(row.restaurant);
  const brand = world.brands.get(row.brand);
  const review = world.reviews.get(row.review);
  const article = world.articles.get(row.article);
  const collection = world.collections.get(collectionId);
  const picture = world.pictures.get(row.image);
  const pictured = world.reviews.get(picture?.review);
  return {
    ...rest,
    sender: sender && { ...personCard(sender), isFollowed: viewer.followedUsers.includes(sender._id) },
    receiver: receiver && { _id: receiver._id, username: receiver.username },
    restaurant: restaurant && {
      _id: restaurant._id,
      name: restaurant.name,
      image: pictureOf(restaurant.image),
    },
    brand: brand && { _id: brand._id, name: brand.name, image: pictureOf(brand.image) },
    review: review && reviewRecord(world, review, viewer),
    article: article && {
      _id: article._id,
      slug: article.slug,
      title: article.title,
      image: article.image,
      categories: article.categories,
    },
    collectionID: collection && {
      _id: collection._id,
      name: collection.name,
      image: pictureOf(collection.image),
    },
    image: picture && { ...imageRecord(picture), review: pictured && reviewRecord(world, pictured, viewer) },
  };
}
