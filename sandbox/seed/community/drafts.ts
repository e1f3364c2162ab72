/*
 * Writes the drafts of generated posts, with one function for each kind. Most kinds choose a
 * subject and an author, then words, then pictures, and pass the same ids to all of them so that
 * the records agree. `createdAt` serves only to find an author who had joined by then; the draft
 * does not carry it. The functions share `chance`, the writer, the latest author and subject and a
 * picture counter, so a draft depends on the calls before it.
 */
import countryToCurrency from 'country-to-currency';

import { FOOD_CATEGORY_ID } from '@/platform/sandboxDefaults';

import type { Chance } from '../../media/chance';
import { videoOf } from '../../media/clip';
import { type Motif, pictureAddress } from '../../media/drawPicture';
import { perDollar } from '../../world/rates';
import type { Person } from '../../world/rows/people';
import type { Picture, Review } from '../../world/rows/posts';
import type { World } from '../../world/World';
import { categoryPath } from '../categories';
import { salesOf } from '../listings';
import { motifOf, ratingOf } from '../reviews';
import { reasons, things } from './listingWords';
import { languages } from './otherLanguages';
import type { Text, Writer } from './Writer';

type Shown = Pick<Picture, 'path' | 'public_id' | 'type'> & Partial<Picture>;
type Needed = 'type' | 'user' | 'countryCode';
/**
 * Replaces the `images` of a review with `pictures`, which describe pictures that still have to
 * become records. The wording comes from `Text`, and the fields in `Needed` are the ones that no
 * kind may leave out.
 */
export type Draft = Text & Pick<Review, Needed> & Partial<Omit<Review, Needed | keyof Text | 'images'>> & { pictures: Shown[] };

const labels = {
  dish: ['locallysourced', 'zerowaste', 'ecotakeout', 'organic', 'minorityowned', 'womenowned', 'lgbtqowned'],
  product: ['fairtrade', 'zerowaste', 'ethicallymade', 'compostable', 'recyclable', 'upcycled', 'reusable', 'ecopackaging', 'womenowned'],
  sales: ['upcycled', 'ethicallymade', 'localeconomy', 'preloved'],
};

/**
 * Unlike `labels`, which fill a field of the post, these words end up in its text. They stand here
 * without the `#`, which `tagged` adds.
 */
const tags = {
  dish: ['vegan', 'datenight', 'brunch', 'veganuary'],
  product: ['vegan', 'veganuary', 'refill'],
  sales: ['preloved', 'zerowaste'],
};

/** Words on the labels of homemade things. */
const onLabels = ['beans', 'oats', 'rice', 'tea', 'lentils', 'plum-jam', 'pickles', 'flour', 'pepper', 'refill'];

/** Ratings to choose from, as in `dishReviews` and `productReviews`. */
const ratings = {
  food: ['55454', '54545', '45554', '55555', '44544', '54455', '45445', '55345', '44454', '54444'].map(ratingOf),
  badFood: ['34223', '32332', '43232', '23322'].map(ratingOf),
  thing: ['5', '4', '5'].map(ratingOf),
  badThing: ['3', '2'].map(ratingOf),
};

/**
 * Turns the table around, from country to language. If two languages named the same country, the
 * later one would win.
 */
const languageIn = new Map(Object.entries(languages).flatMap(([language, { countries }]) => countries.map((code) => [code, language])));
/**
 * Spread into reviews of dishes, products and restaurants, but not into general posts or listings.
 */
const reward = { isCredited: true, impactAmount: 0.5 };

/** False for charities and companies, whose avatar is a logo. They write no generated posts, and comment only as hosts. */
export const isPrivate = ({ avatar }: Person): boolean => !avatar?.includes('/logo/');

/** Functions that write one post of each kind, by a plausible author and about existing records. */
export function draftsOf(world: World, chance: Chance, writer: Writer) {
  // The tables are read once, when `draftsOf` is called. Whatever is added to the world afterwards
  // gets no posts from these functions.
  const dishes = [...world.dishes];
  // Leaves out seedlings: for months, there is nothing to tell about them.
  const [, , seedlings] = categoryPath(world, 'Plants & seeds');
  const products = world.products.filter(({ categories }) => !categories.includes(seedlings ?? ''));
  const restaurants = [...world.restaurants];
  const articles = [...world.articles];

  const writers = world.people.filter((person) => !person.isGone && isPrivate(person));
  // Groups the writers by home country in the order of the people table, an order that `friendOf`
  // relies on too.
  const atHome = new Map<string, Person[]>();
  for (const person of writers) {
    const home = atHome.get(person.homeCountryCode);
    if (home) home.push(person);
    else atHome.set(person.homeCountryCode, [person]);
  }
  const latest: { author?: Person; subject?: object } = {};
  // Goes up with each picture, labelled or not, so that numbered drawings and videos do not share
  // a name.
  let pictureCount = 0;

  /** Half of the posts are about the same few things, but never twice in a row. */
  function popular<Item extends object>(items: Item[]): Item {
    const isKnown = chance.next() < 0.5;
    // Known things are the first 30 of the list, so the order of the table decides what is
    // popular. The other half of the draws covers the whole list, including those 30.
    const index = isKnown ? chance.below(Math.min(items.length, 30), 1.7) : chance.below(items.length);
    const item = items[index] as Item;
    // A repeated subject gives way to its neighbour, and the last one to the first. A list with a
    // single item has no neighbour and returns the same item again.
    latest.subject = item === latest.subject ? (items[(index + 1) % items.length] as Item) : item;
    return latest.subject as Item;
  }

  /** Mostly people who live there, and only those who had joined by then. */
  function authorIn(countryCode: string, createdAt: string): Person {
    // Falls back to all writers in 15% of the cases, and also when nobody lives in that country.
    const hosts = (chance.next() < 0.85 && atHome.get(countryCode)) || writers;
    let author = hosts[chance.below(hosts.length, 1.5)] as Person;
    // Tries up to eight more times to find somebody who did not write the latest post and had
    // already joined. The limit ends the search in a country where nobody fits.
    for (let tries = 0; tries < 8 && (author === latest.author || author.createdAt > createdAt); tries += 1) {
      author = hosts[chance.below(hosts.length)] as Person;
    }
    // The two wishes differ in weight: the same author twice is accepted in the end, but one who
    // had not joined is replaced. The last writer in the table must therefore have joined before
    // any date passed in, since nothing checks that here.
    latest.author = author.createdAt > createdAt ? (writers.at(-1) as Person) : author;
    return latest.author;
  }

  // Picks the country through a writer, so countries with more writers get more posts.
  const anybody = (createdAt: string) => authorIn(chance.pick(writers).homeCountryCode, createdAt);

  /** At home people often write in their own language. */
  function languageOf({ homeCountryCode, username }: Person, countryCode = homeCountryCode): string | undefined {
    const language = countryCode === homeCountryCode ? languageIn.get(countryCode) : undefined;
    const { speakers } = languages[language ?? ''] ?? {};
    // Where a language names its speakers, only they use it, and for a quarter of their posts.
    // Otherwise anybody at home there uses it for half of them.
    const isSpoken = speakers ? speakers.includes(username) && chance.next() < 0.25 : chance.next() < 0.5;
    return isSpoken ? language : undefined;
  }

  const drawing = (motif: Motif, name: string): Shown => ({
    path: `sandbox://media/image/upload/v1/${motif}/${name}.svg`, public_id: `${motif}/${name}`, type: 'image/jpeg',
  });

  function picturesOf(motif: Motif, count: number, about?: Partial<Picture>): Shown[] {
    const shown: Shown[] = [];
    for (let index = 0; index < count; index += 1) {
      pictureCount += 1;
      const isLabelled = motif === 'jar' || motif === 'bottle' || motif === 'tote';
      // Only the first picture of a noodle post can be a video, in one case out of five.
      const isVideo = motif === 'noodles' && index === 0 && chance.next() < 0.2;
      const picture = isVideo ? videoOf(`noodles-${pictureCount}`) : drawing(motif, isLabelled ? chance.pick(onLabels) : `post-${pictureCount}`);
      // `about` carries the ids of the subject into the picture itself, so that the picture can be
      // traced to its dish or product.
      shown.push(about ? { ...picture, ...about } : picture);
    }
    return shown;
  }

  const someOf = (words: readonly string[], likelihood: number) => (chance.next() < likelihood ? chance.some(words, 1 + chance.below(2)) : []);
  // Each tag brings its own space in front, as in ` #vegan #brunch`, so the result can be appended
  // directly and is empty when there are no tags.
  const tagged = (words: readonly string[], likelihood: number) => someOf(words, likelihood).map((tag) => ` #${tag}`).join('');

  function friendOf(author: Person): string {
    const friends = atHome.get(author.homeCountryCode) ?? writers;
    // Takes the next person of the same country, and the first after the last. An author who is
    // not in the list gets the first person, and one who is alone there gets their own name. No
    // draw is involved, so placeholders do not shift later posts.
    return friends[(friends.indexOf(author) + 1) % friends.length]?.username ?? '';
  }

  /** Fills in the names of the place, its quarter and a friend. */
  const filled = (text: string, author: Person, place = '', area = ''): string =>
    text.includes('{') ? text.replaceAll('{place}', place).replaceAll('{area}', area).replaceAll('{friend}', friendOf(author)) : text;

  return {
    dish(createdAt: string, by?: Person): Draft {
      const dish = popular(dishes);
      // Only places that serve the dish come into question, and the post takes its country from
      // there and not from the author.
      const restaurant = world.restaurants.get(dish.restaurants[chance.below(dish.restaurants.length)]);
      const { countryCode = '', name, neighborhood, locality } = restaurant ?? {};
      const author = by ?? authorIn(countryCode, createdAt);
      const { _id: user } = author;
      // One draw decides rating, words, language and tags together, so that a poor rating never
      // comes with praise. The writer gets 5 or 2 stars, one on each side of its limit of 3.5.
      const isGood = chance.next() < 0.9;
      const rating = chance.pick(isGood ? ratings.food : ratings.badFood);
      const motif = motifOf(dish.image);
      const language = isGood ? languageOf(author, countryCode) : undefined;
      const about = { dish: dish._id, restaurant: restaurant?._id };
      // A sentence should not return soon for this author, this dish or this country, as each of
      // them has a list where posts stand side by side.
      const lists = [user, dish._id, countryCode];
      const words = language ? writer.foodReviewIn(language, lists) : writer.dishReview(motif, isGood ? 5 : 2, lists);
      return {
        ...words, text: filled(words.text, author, name, neighborhood ?? locality) + tagged(tags.dish, isGood ? 0.25 : 0), ...reward, ...about,
        type: 'dish', user, countryCode, rating, sustainabilityLabels: someOf(labels.dish, 0.3),
        pictures: picturesOf(motif, chance.pick([1, 1, 1, 1, 2, 2, 3, 5]), about),
      };
    },

    product(createdAt: string): Draft {
      const product = popular(products);
      const author = anybody(createdAt);
      const { _id: user, homeCountryCode: countryCode } = author;
      // Product categories run from top to bottom: the first tells food from other things, and the
      // second has the title by which `productReview` finds its sentences.
      const isFood = product.categories[0] === FOOD_CATEGORY_ID;
      const isGood = chance.next() < 0.9;
      const category = world.categories.get(product.categories[1])?.title ?? '';
      const language = isFood && isGood ? languageOf(author) : undefined;
      const about = { product: product._id, brand: product.brand };
      const lists = [user, product._id, countryCode];
      const words = language ? writer.foodReviewIn(language, lists) : writer.productReview(category, isGood ? 5 : 2, lists);
      // The picture from the shop comes first, and a photo by the author follows in a quarter of
      // the posts.
      const packshot = product.image ? [{ path: product.image, public_id: product.slugId, type: 'image/jpeg', ...about }] : [];
      return {
        ...words, text: filled(words.text, author) + tagged(tags.product, isGood ? 0.25 : 0), ...reward, ...about,
        type: 'product', user, countryCode, sustainabilityLabels: someOf(labels.product, 0.35),
        rating: chance.pick(ratings[isFood ? (isGood ? 'food' : 'badFood') : isGood ? 'thing' : 'badThing']),
        pictures: [...packshot, ...picturesOf(isFood ? 'bowl' : 'plant', chance.next() < 0.25 ? 1 : 0, about)],
      };
    },

    general(createdAt: string): Draft {
      const author = anybody(createdAt);
      const { _id: user, homeCountryCode: countryCode } = author;
      const by = { type: 'general' as const, user, countryCode };
      const language = languageOf(author);
      // Posts in other languages end here, with no more than one picture and without tags or
      // links.
      if (language) return { ...writer.postIn(language, [user, countryCode]), ...by, pictures: picturesOf('market', chance.below(2)) };

      if (chance.next() < 0.14 && articles.length > 0) {
        const { slug, title, image } = chance.pick(articles);
        const url = `sandbox://site/articles/${slug}`;
        const words = writer.aboutArticle([user, countryCode]);
        // The same address stands in the text and in the preview, so the two cannot drift apart.
        return { ...words, text: `${words.text} ${url}`, ...by, linkPreview: { url, title, imageUrl: image }, pictures: [] };
      }
      // Takes `topic` out of the result, as it is no field of a draft and only guides pictures and
      // tags.
      const { topic, ...words } = writer.post([user, countryCode]);
      const photos = topic.motifs.length > 0 ? picturesOf(chance.pick(topic.motifs), chance.pick([0, 1, 1, 1, 2, 3])) : [];
      return { ...words, text: words.text + tagged(topic.tags, 0.4), ...by, pictures: photos };
    },

    story(createdAt: string): Draft {
      const { _id: user, homeCountryCode: countryCode } = anybody(createdAt);
      return { ...writer.story(), type: 'general', user, countryCode, pictures: picturesOf('curry', 1) };
    },

    /** `linkReposts` chooses the post that it shows. */
    repost(createdAt: string): Draft {
      const { _id: user, homeCountryCode: countryCode } = anybody(createdAt);
      return { ...writer.aboutPost([user, countryCode]), type: 'general', user, countryCode, review: '', pictures: [] };
    },

    sales(createdAt: string): Draft {
      const author = anybody(createdAt);
      const { _id: user, homeCountryCode: countryCode } = author;
      const { title, motif, category, price, text } = writer.say(things, [user, countryCode]);
      const currency = countryToCurrency[countryCode as keyof typeof countryToCurrency] ?? 'USD';
      // Prices in the table are in dollars. A price of 20 at a rate of 1.35 and a factor of 1.1
      // gives 29.7, so 30. Cheap things still cost at least 1, and a currency without a rate
      // counts like the dollar.
      const amount = Math.max(1, Math.round(price * (perDollar[currency] ?? 1) * chance.between(0.8, 1.3)));
      const pickup = chance.next() < 0.5 ? 'At my front door' : undefined;
      return {
        text: `${text} ${writer.say(reasons, [user, countryCode])}${tagged(tags.sales, 0.3)}`, languages: ['en'], type: 'sales', user, countryCode,
        sales: salesOf({ title, price: String(amount), currency, category, pickup, isSold: chance.next() < 0.5, hasSeveral: category === 'food' }),
        sustainabilityLabels: someOf(labels.sales, 0.6),
        pictures: [{ path: pictureAddress(motif, title), public_id: `${motif}/${title}`, type: 'image/jpeg' }],
      };
    },

    /** From the time when people reviewed whole restaurants. */
    restaurant(createdAt: string): Draft {
      const { _id: restaurant, countryCode, name, neighborhood, locality, image } = popular(restaurants);
      const author = authorIn(countryCode, createdAt);
      // Reviews of whole places are written in English only, so no language is drawn here.
      const words = writer.placeReview([author._id, restaurant, countryCode]);
      return {
        ...words, text: filled(words.text, author, name, neighborhood ?? locality), ...reward,
        type: 'restaurant', user: author._id, countryCode, restaurant, rating: ratings.thing[1],
        pictures: image ? [{ path: image, public_id: restaurant, type: 'image/jpeg', restaurant }] : [],
      };
    },
  };
}
