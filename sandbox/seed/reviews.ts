/*
 * Turns the seeds of dish reviews, product reviews, posts and listings into reviews with likes,
 * comments and pictures. All four kinds pass through addReview, which fills in what they share and
 * lets the caller's fields win; the pictures are attached afterwards. People, restaurants, dishes
 * and products must exist before, and dish reviews come first because posts can show them.
 */
import { Chance } from '../media/chance';
import { videoOf } from '../media/clip';
import { type Motif, pictureAddress } from '../media/drawPicture';
import { idOf } from '../world/ids';
import type { Picture, Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { annotate } from './annotate';
import { dishReviews } from './dishReviews';
import { listings, salesOf } from './listings';
import { posts } from './posts';
import { productReviews } from './productReviews';
import type { ReviewSeed } from './reviewSeed';

const hour = 3_600_000;
/**
 * The order is that of the digits in a star string.
 */
const foodRatings = ['taste', 'presentation', 'nutrition', 'value', 'originality'];

/**
 * One digit is an overall score; five are one score for each food rating, with their mean as
 * overall. '5' gives overall 5, and '54345' gives taste 5, presentation 4, nutrition 3, value 4,
 * originality 5 and overall 21 / 5 = 4.2.
 */
export const ratingOf = (stars: string): Record<string, number> => {
  const scores = [...stars].map(Number);
  if (scores.length === 1) return { overall: scores[0] ?? 0 };
  const ratings = Object.fromEntries(foodRatings.map((key, index) => [key, scores[index] ?? 0]));
  return { ...ratings, overall: scores.reduce((sum, score) => sum + score) / scores.length };
};

/** The motif of an entity's picture, read from its address. */
export const motifOf = (address = ''): Motif => (address.split('/').at(-2) ?? 'bowl') as Motif;

/**
 * The name must be unique among reviews, as the ids of the review and its comments are built from
 * it. The given fields are spread last, so a dish review has the country of its restaurant and not
 * the author's home.
 */
function addReview(world: World, name: string, seed: ReviewSeed, given: Partial<Review> & Pick<Review, 'type'>): Review {
  const { by, hoursAgo, text, languages = ['en'], labels = [], likes = 0 } = seed;
  const author = world.people.named(by);
  // The author is left out before the choice, so nobody likes their own review.
  const admirers = new Chance(name).some([...world.people].filter(({ _id }) => _id !== author._id), likes);
  if (seed.english) world.translations.set(text, seed.english);
  const review = world.reviews.add({
    _id: idOf(`review/${name}`), status: 'approved', user: author._id, text, ...annotate(world, text), languages, images: [],
    sustainabilityLabels: labels, countryCode: author.homeCountryCode, likes: admirers.map(({ _id }) => _id),
    createdAt: new Date(world.clock.now() - hoursAgo * hour).toISOString(), ...given,
  });
  addComments(world, review, name, seed);
  return review;
}

/**
 * Spreads comments and replies evenly between the review and now. The total counts both, and the 1
 * added to it keeps the last one in the past: 3 hours and two comments give 3 × (1 - 1/3) = 2
 * hours ago, then 1.
 */
function addComments(world: World, review: Review, name: string, { hoursAgo, comments = [] }: ReviewSeed): void {
  let spoken = 0;
  const total = comments.reduce((count, [, , replies = []]) => count + 1 + replies.length, 0);
  const add = (by: string, text: string, receiver: string, responseTo?: string) => {
    spoken += 1;
    return world.comments.add({
      _id: idOf(`comment/${name}/${spoken}`), review: review._id, user: world.people.named(by)._id, text, ...annotate(world, text), receiver, responseTo,
      likes: spoken % 2 ? [review.user] : [], status: 'active', languages: review.languages, platform: 'ios',
      createdAt: new Date(world.clock.now() - hoursAgo * hour * (1 - spoken / (total + 1))).toISOString(),
    });
  };
  for (const [by, text, replies = []] of comments) {
    const comment = add(by, text, review.user);
    for (const [replier, reply] of replies) add(replier, reply, comment.user, comment._id);
  }
}

function addPicture({ pictures }: World, review: Review, motif: Motif, name: string, shown: Partial<Picture> = {}): void {
  const path = pictureAddress(motif, name);
  const { _id } = pictures.add({ _id: idOf(`picture/${review._id}/${name}`), path, public_id: `${motif}/${name}`, type: 'image/jpeg', platform: 'ios', user: review.user, review: review._id, ...shown });
  // The order of these pushes is the order in which the review shows its pictures.
  review.images.push(_id);
}

export function addReviews(world: World): void {
  for (const [dishName, stars, seed] of dishReviews) {
    const dish = world.dishes.named(dishName);
    const restaurant = world.restaurants.get(dish.restaurants[0]);
    const name = `${dishName} ${seed.by} ${seed.hoursAgo}`;
    const review = addReview(world, name, seed, {
      type: 'dish', dish: dish._id, restaurant: restaurant?._id, rating: ratingOf(stars), countryCode: restaurant?.countryCode, impactAmount: 0.5, isCredited: seed.hoursAgo > 24,
    });
    const count = new Chance(name).pick([1, 1, 2, 3]);
    for (let index = 1; index <= count; index += 1) {
      addPicture(world, review, motifOf(dish.image), `${dishName} ${seed.by} ${seed.hoursAgo} ${index}`, { dish: dish._id, restaurant: restaurant?._id });
    }
  }
  for (const [productName, stars, seed] of productReviews) {
    const product = world.products.named(productName);
    const review = addReview(world, `${productName} ${seed.by} ${seed.hoursAgo}`, seed, {
      type: 'product', product: product._id, brand: product.brand, rating: ratingOf(stars), impactAmount: 0.5, isCredited: seed.hoursAgo > 24,
    });
    addPicture(world, review, motifOf(product.image), productName, { product: product._id, brand: product.brand });
  }
  // The copy keeps the shared array unsorted, and the oldest post is added first.
  for (const { pictures = [], video, reposts, link, ...seed } of [...posts].sort((a, b) => b.hoursAgo - a.hoursAgo)) {
    const shown = reposts && world.reviews.find(({ type, user }) => type === 'dish' && user === world.people.named(reposts)._id);
    const review = addReview(world, `${seed.by} ${seed.hoursAgo}`, seed, {
      type: 'general', review: shown ? shown._id : undefined,
      linkPreview: link && { url: `sandbox://site/${link.path}`, title: link.title, imageUrl: pictureAddress(...link.picture) },
    });
    if (video) {
      // The id comes from the video's name alone, so a video can belong to one post.
      const { _id } = world.pictures.add({ ...videoOf(video), _id: idOf(`video/${video}`), platform: 'ios', user: review.user, review: review._id });
      review.images.push(_id);
    }
    for (const [motif, name] of pictures) addPicture(world, review, motif, name);
  }
  for (const listing of listings) {
    const review = addReview(world, listing.title, listing, { type: 'sales', sales: salesOf(listing) });
    for (const [motif, name] of listing.pictures) addPicture(world, review, motif, name);
  }
}
