/*
 * Reads the parts of a post from a request body and refuses those that do not fit together. Each
 * function returns values ready for the post, or undefined or something empty where the post has
 * no such part. Functions that look up records take the tables from the world, and the others
 * judge by the body alone. The type of the post steers both `subjectIn` and `ratingIn`, and the
 * latter also needs the product to know which stars to ask for. None of them changes the world.
 */
import { FOOD_CATEGORY_ID } from '@/platform/sandboxDefaults';
import { getCountryCode } from '@/state/countries';
import type { LinkPreviewRecord, ReviewRating, SalesDetails, TaggedEntity } from '@/state/records/review';

import { type Body, numberIn, recordIn, textIn, textsIn } from '../frame/body';
import { found, Refusal } from '../frame/Refusal';
import { idOf } from '../world/ids';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';

type Subject = Pick<Review, 'restaurant' | 'dish' | 'brand' | 'product'>;

const foodRatings = ['taste', 'presentation', 'nutrition', 'value', 'originality'] as const;

/** What a review is about: a dish at a place that serves it, or a product of its own brand. */
export function subjectIn({ brands, dishes, products, restaurants }: World, type: Review['type'], body: Body): Subject {
  if (type === 'dish') {
    const { _id: restaurant } = found(restaurants.get(textIn(body, 'restaurant')), 'restaurant');
    const dish = found(dishes.get(textIn(body, 'dish')), 'dish');
    if (!dish.restaurants.includes(restaurant)) throw new Refusal(400, 'This restaurant does not serve the dish');
    return { restaurant, dish: dish._id };
  }
  if (type === 'product') {
    const { _id: brand } = found(brands.get(textIn(body, 'brand')), 'brand');
    const product = found(products.get(textIn(body, 'product')), 'product');
    if (product.brand !== brand) throw new Refusal(400, 'The product is of another brand');
    return { brand, product: product._id };
  }
  // Other types, such as "sales", have no subject, and ids sent along with them are ignored.
  return {};
}

/** Food is rated in five categories, anything else in one. */
export function ratingIn(
  { products }: World,
  { type, product }: Pick<Review, 'type' | 'product'>,
  body: Body,
): ReviewRating | undefined {
  const rating = recordIn(body, 'rating');
  if (type !== 'dish' && type !== 'product') return undefined;
  // The first category of a product is the top of its path down the category tree, so it alone
  // tells food from the rest.
  const isFood = type === 'dish' || products.get(product)?.categories[0] === FOOD_CATEGORY_ID;
  const stars = (isFood ? foodRatings : (['overall'] as const)).map((key) => {
    // A missing rating is not skipped: it fails at the first key, because dishes and products need
    // their stars.
    const given = rating && numberIn(rating, key);
    if (!given || !Number.isInteger(given) || given < 1 || given > 5)
      throw new Refusal(400, `There are 1 to 5 stars for "${key}"`);
    return [key, given] as const;
  });
  // The mean is not rounded: stars of 5, 4, 4, 4 and 4 add up to 21 and give 4.2. Where "overall"
  // is the only key, the mean equals the stars given. It is spread last and so sets the final
  // value.
  const overall = stars.reduce((sum, [, given]) => sum + given, 0) / stars.length;
  return { ...Object.fromEntries(stars), overall };
}

/** The members, brands and hashtags that a text mentions. Each has to exist, and to be marked in the annotated text. */
export function mentionsIn(
  { brands, hashtags, people }: World,
  body: Body,
): Pick<Review, 'annotatedText' | 'taggedEntities'> {
  const exists: Record<string, (id: string, name: string) => boolean> = {
    user: (id) => people.get(id) !== undefined,
    brand: (id) => brands.get(id) !== undefined,
    // A hashtag may be new. If no record has the id, it is compared with the one derived from the
    // name, so an unknown tag passes only if its id and its name belong together.
    hashtag: (id, name) => (hashtags.get(id)?._id ?? idOf(`hashtag/${name}`)) === id,
  };
  const annotatedText = textIn(body, 'annotatedText') || undefined;
  const given = body.taggedEntities ?? [];
  if (!Array.isArray(given)) throw new Refusal(400, 'The tagged entities are no list');
  const taggedEntities = given.map((entity: unknown): TaggedEntity => {
    // `Object(null)` is an empty object, so a null in the list ends in the refusal below and not
    // in a TypeError.
    const { id = '', type, name } = Object(entity) as TaggedEntity;
    // `hasOwn` keeps inherited names such as "constructor" from passing as a type.
    if (!Object.hasOwn(exists, type) || !exists[type]?.(id, name))
      throw new Refusal(400, `Nobody knows the ${type} "${name}"`);
    // The member "nora" with the id 7 has to appear as "@[nora](user-7)", and the hashtag "vegan"
    // with the id 8 as "#[vegan](hashtag-8)".
    const markup = `${type === 'hashtag' ? '#' : '@'}[${name}](${type}-${id})`;
    if (!annotatedText?.includes(markup)) throw new Refusal(400, `The text does not mention "${name}"`);
    return { id, type, name };
  });
  return { annotatedText, taggedEntities };
}

/** An empty record removes the preview. */
export function linkPreviewIn(body: Body): LinkPreviewRecord | undefined {
  const preview = recordIn(body, 'linkPreview');
  const url = preview && textIn(preview, 'url');
  if (!url) return undefined;
  if (!/^(https?|sandbox):\/\//.test(url)) throw new Refusal(400, 'The link leads nowhere');
  return { url, title: textIn(preview, 'title') ?? '', imageUrl: textIn(preview, 'imageUrl') ?? '' };
}

export function salesIn(body: Body): SalesDetails | undefined {
  const sales = recordIn(body, 'sales');
  if (!sales) return undefined;
  if (!textIn(sales, 'title')?.trim()) throw new Refusal(400, 'The listing has no title');
  // A missing price becomes an empty record and is refused below like one without an amount. "12"
  // and "3.50" are amounts, while ".5", "-1" and "1,50" are not.
  const price = recordIn(sales, 'price') ?? {};
  // Amounts are sent as text, so that none is rounded.
  if (!/^\d+(\.\d+)?$/.test(textIn(price, 'amount') ?? '')) throw new Refusal(400, 'The price is no amount of money');
  if (!/^[A-Z]{3}$/.test(textIn(price, 'currency') ?? '')) throw new Refusal(400, 'The price has no currency');
  // The status is a default. The record is spread after it, so a status that was sent takes its
  // place.
  return { status: 'on sale', ...sales } as unknown as SalesDetails;
}

/** The app sends the name of the country. Without one, a post belongs to its author's home country. */
export function countryCodeIn(body: Body, home: string): string {
  const name = textIn(body, 'country');
  // A name without a country code is refused; the home country steps in only when no name was
  // sent.
  return name ? found(getCountryCode(name), 'country') : home;
}

/**
 * A post without labels gets an empty list.
 */
export const labelsIn = (body: Body): string[] => {
  const labels = textsIn(body, 'sustainabilityLabels') ?? [];
  if (labels.length > 3) throw new Refusal(400, 'A post has three labels at most');
  return labels;
};
