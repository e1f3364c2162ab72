import { getTagsFromText } from '@/app/utils/text';
import type { ImageRecord } from '@/state/records/image';
import type { CommentRecord, ReviewRecord } from '@/state/records/review';

import type { Person } from '../world/rows/people';
import type { Comment, Picture, Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { countryName } from './common';
import { brandRecord, productRecord } from './goods';
import { personCard } from './people';
import { dishRecord, restaurantRecord } from './places';

/** The record of a row that another one names, if both are there. */
const shown = <Row, Answer>(
  world: World,
  row: Row | undefined,
  write: (world: World, row: Row) => Answer,
): Answer | undefined => row && write(world, row);

export function commentRecord({ people, restaurants, brands }: World, row: Comment): CommentRecord {
  const author = people.get(row.user);
  const restaurant = restaurants.get(row.restaurant);
  const brand = brands.get(row.brand);
  return {
    ...row,
    user: author && personCard(author),
    restaurant: restaurant && { _id: restaurant._id, name: restaurant.name },
    brand: brand && { _id: brand._id, name: brand.name },
  };
}

/** Who uploaded it is nobody's business. */
export const imageRecord = ({ user, ...picture }: Picture): ImageRecord => picture;

/** A post as this viewer sees it: with the reposted one inside, but nothing inside that. */
export function reviewRecord(world: World, row: Review, viewer?: Person, isInside = false): ReviewRecord {
  const author = world.people.get(row.user);
  const reposted = isInside ? undefined : world.reviews.get(row.review);
  const { countryCode, likes, ...rest } = row;
  return {
    ...rest,
    country: countryName(countryCode),
    user: author ? personCard(author) : { _id: row.user, username: '' },
    images: world.pictures.pick(row.images).map(imageRecord),
    hashtags: getTagsFromText(row.text),
    overall: row.rating?.overall,
    restaurant: shown(world, world.restaurants.get(row.restaurant), restaurantRecord),
    dish: shown(world, world.dishes.get(row.dish), dishRecord),
    brand: shown(world, world.brands.get(row.brand), brandRecord),
    product: shown(world, world.products.get(row.product), productRecord),
    review: reposted && reviewRecord(world, reposted, viewer, true),
    comments: world.comments
      .filter(({ review }) => review === row._id)
      .map((comment) => commentRecord(world, comment)),
    likesCount: likes.length,
    isLiked: viewer ? likes.includes(viewer._id) : false,
    isFollowed: viewer?.followedUsers.includes(row.user) ?? false,
  };
}
