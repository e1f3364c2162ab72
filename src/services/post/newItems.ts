/*
 * Before a review goes out, its dish, or its brand and product, must exist on the server, and the
 * code here posts the ones that have no id yet. `withItems` picks what is missing by review type
 * and runs one creation after the other, merging each result into a growing copy of the post. Each
 * builder prepares a request body and a matching search, and `create` turns the two into a deed:
 * the search can recognise the item by its name when no answer came back.
 */
import { Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { untilLogOut } from '@/api/session/session';
import { config } from '@/app/config';
import { ReviewType } from '@/app/constants/reviewType';
import { normalizeSearchString } from '@/app/utils/text';
import { device } from '@/platform/device';
import { findHits } from '@/platform/hostedSearch';
import type { BrandRecord } from '@/state/records/brand';
import type { AppThunk } from '@/state/types';

import { make } from '../deed';
import { nameFailedStep } from './createNewError';
import type { OutgoingPost } from './outgoingPost';
import { subjectOf } from './subject';

interface Named {
  _id: string;
  name: string;
}

/** A dish, brand or product that a member adds on the way to their review. */
interface NewItem {
  /**
   * Also the field of the post under which the created item is returned.
   */
  kind: 'dish' | 'brand' | 'product';
  path: string;
  body: { name: string };
  /** Further fields of the record. */
  more?: object;
  /** Fetches existing items with a similar name. */
  find: () => Promise<Named[]>;
}

/** Creates an item, once. If the answer gets lost, any item of the same name is used, whoever has added it. */
const create =
  ({ kind, path, body, more, find }: NewItem): AppThunk<Promise<Partial<OutgoingPost>>> =>
  async (dispatch) => {
    const item = make({
      about: `${path} ${JSON.stringify(body)}`,
      what: normalizeSearchString(body.name),
      async send() {
        const { data } = await http.post<{ success?: boolean; _id?: string }>(path, body);
        if (data?.success !== true || !data._id) throw new Refusal('The server made nothing');
        return data._id;
      },
      // Both names are normalized before they are compared, so the search may return merely
      // similar items without one of them being taken.
      look: async (wanted) => (await find()).find(({ name }) => normalizeSearchString(name) === wanted)?._id,
    });
    const { result: _id } = await nameFailedStep(kind, dispatch(item));
    // `more` is never sent. It comes after `body`, so it replaces equal fields: a dish is posted
    // with `restaurants: [id]`, but the post gets the whole restaurant record there.
    return { [kind]: { ...body, ...more, _id } };
  };

async function fetchMatches(address: string): Promise<Named[]> {
  const { data } = await http.get<Named[]>(address);
  // An empty list would mean that no such item exists, so an unusable answer has to fail instead.
  if (!Array.isArray(data)) throw new Error('The answer is no list');
  return data;
}

const firstHits = { platform: device.os, skip: 0, limit: 20 };

function createNewDish({ dish, restaurant }: OutgoingPost) {
  const { _id: restaurantId = '', country } = restaurant ?? {};
  const body = {
    restaurants: [restaurantId],
    name: dish?.name?.trim() ?? '',
    vegType: dish?.vegType || 'vegan',
    countries: country ? [country] : [],
    platform: device.os,
  };
  const query = {
    type: 'redux',
    restaurant: restaurantId,
    ...firstHits,
    sort: 'name',
    ascending: true,
    dishNames: body.name,
  };
  const find = () => fetchMatches(`${config.api.dishes}query/${toQuery(query)}`);
  return create({
    kind: 'dish',
    path: config.api.dishes,
    body,
    more: { restaurants: [restaurant], isActive: true },
    find,
  });
}

/** The API has no list of brands, but the hosted search knows them. */
async function findBrands(name: string): Promise<Named[]> {
  const hits = await untilLogOut(findHits<BrandRecord>({ index: 'prod_BRANDS', query: name, hitsPerPage: 20 }));
  return hits.map((hit) => ({ _id: hit.objectID, name: hit.name }));
}

function createNewBrand({ brand }: OutgoingPost) {
  const body = { name: brand?.name?.trim() ?? '', categories: brand?.categories, platform: device.os };
  return create({ kind: 'brand', path: config.api.brands, body, find: () => findBrands(body.name) });
}

function createNewProduct({ product, brand }: OutgoingPost) {
  const { categories } = product ?? {};
  // The brand needs its id by now, as both this body and the search below use it.
  const body = {
    name: product?.name?.trim() ?? '',
    categories,
    brand: brand?._id,
    ...(categories?.[0] === config.foodL1CategoryId && { vegType: 'vegan' }),
    platform: device.os,
  };
  const query = { type: 'redux', brand: body.brand, ...firstHits, sort: 'alphabetical', text: body.name };
  const find = () => fetchMatches(`${config.api.products}?${toQuery(query)}`);
  return create({ kind: 'product', path: config.api.products, body, more: { brand }, find });
}

/** Creates the dish, brand or product of a review if it is new, and adds its id. Calls `onMade` after each of them. */
export const withItems =
  (post: OutgoingPost, onMade: (made: Partial<OutgoingPost>) => void): AppThunk<Promise<OutgoingPost>> =>
  async (dispatch) => {
    const { restaurant, dish, brand, product, item } = subjectOf(post);
    let whole: OutgoingPost = { ...post, restaurant, dish, brand, product };
    // `onMade` runs after each item, so if the brand is created and the product then fails, the
    // caller already has the brand with its id.
    const add = async (missing: ReturnType<typeof create>) => {
      const made = await dispatch(missing);
      onMade(made);
      whole = { ...whole, ...made };
    };
    if (item?._id) return whole;
    if (post.type === ReviewType.Dish) await add(createNewDish(whole));
    if (post.type !== ReviewType.Product) return whole;
    // The brand goes first. `add` puts its new id into `whole`, from which the next line builds
    // the product: a brand created as `b1` gives a product body with `brand: 'b1'`.
    if (!whole.brand?._id) await add(createNewBrand(whole));
    await add(createNewProduct(whole));
    return whole;
  };
