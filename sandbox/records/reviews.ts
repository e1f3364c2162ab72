import type { ImageRecord } from '@/state/records/image';
import type { CommentRecord, ReviewRecord } from '@/state/records/review';
import type { MemberRecord } from '@/state/records/user';

import type { Person } from '../world/rows/people';
import type { Comment, Picture, Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { countryName } from './common';
import { brandRecord, productRecord } from './goods';
import { isBlocked, personCard } from './people';
import { dishRecord, restaurantRecord } from './places';

/** Writes the record of a row, if there is one. */
const recordOf = <Row, Answer>(
  world: World,
  row: Row | undefined,
  write: (world: World, row: Row) => Answer,
): Answer | undefined => row && write(world, row);

export function commentRecord(world: World, row: Comment): CommentRecord {
  const { restaurants, brands } = world;
  const restaurant = restaurants.get(row.restaurant);
  const brand = brands.get(row.brand);
  return {
    ...row,
    user: authorOf(world, row.user),
    restaurant: restaurant && { _id: restaurant._id, name: restaurant.name },
    brand: brand && { _id: brand._id, name: brand.name },
  };
}

/** Leaves out who uploaded it. */
export const imageRecord = ({ user, ...picture }: Picture): ImageRecord => picture;

/** Members who have left lose their name, but their words stay. */
const authorOf = ({ people }: World, id: string): MemberRecord => {
  const person = people.get(id);
  return person && !person.isGone ? personCard(person) : { _id: id, username: '' };
};

/** The post that a repost shows, without a further one inside. Empty if the viewer has blocked its author. */
function repostedRecord(world: World, shown: Review, viewer?: Person): ReviewRecord {
  return isBlocked(viewer, shown.user) ? ({} as ReviewRecord) : reviewRecord(world, shown, viewer, true);
}

/** A post as this viewer sees it, without what blocked members say about it. */
export function reviewRecord(world: World, row: Review, viewer?: Person, isInside = false): ReviewRecord {
  const reposted = isInside ? undefined : world.reviews.get(row.review);
  const { countryCode, likes, ...rest } = row;
  return {
    ...rest,
    country: countryName(countryCode),
    // `partner` marks charities, whose listings look different.
    user: { ...authorOf(world, row.user), partner: world.people.get(row.user)?.partner },
    images: world.pictures.pick(row.images).map(imageRecord),
    overall: row.rating?.overall,
    restaurant: recordOf(world, world.restaurants.get(row.restaurant), restaurantRecord),
    dish: recordOf(world, world.dishes.get(row.dish), dishRecord),
    brand: recordOf(world, world.brands.get(row.brand), brandRecord),
    product: recordOf(world, world.products.get(row.product), productRecord),
    review: reposted && repostedRecord(world, reposted, viewer),
    comments: world.comments
      .filter(({ review, user }) => review === row._id && !isBlocked(viewer, user))
      .map((comment) => commentRecord(world, comment)),
    likesCount: likes.length,
    isLiked: viewer ? likes.includes(viewer._id) : false,
    isFollowed: viewer?.followedUsers.includes(row.user) ?? false,
  };
}
