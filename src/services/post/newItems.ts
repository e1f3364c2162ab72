import { isRefused, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { untilLogOut } from '@/api/session/session';
import { config } from '@/app/config';
import { ReviewType } from '@/app/constants/reviewType';
import { normalizeSearchString } from '@/app/utils/text';
import { device } from '@/platform/device';
import { findHits } from '@/platform/hostedSearch';
import type { BrandRecord } from '@/state/records/brand';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';

import type { Run } from './draft';
import { atStep } from './failure';
import type { OutgoingPost } from './outgoingPost';
import { subjectOf } from './subject';
import { unsent } from './unsent';

interface NewItem {
  path: string;
  body: { name: string };
  /** Looks for what an earlier try may have made. */
  find: () => Promise<{ _id: string; name: string }[]>;
}

/** Asks the server for something new, once: a further try takes what the one before has made. */
async function make({ owner, key }: Run, { path, body, find }: NewItem): Promise<string> {
  const name = `${path} ${JSON.stringify(body)}`;
  const remember = (made: Record<string, string | undefined>) =>
    unsent.change(owner, key, { made: { ...unsent.get(owner, key)?.made, ...made } as Record<string, string> });

  const earlier = unsent.get(owner, key)?.made?.[name];
  if (earlier) return earlier;
  if (earlier === '') {
    const wanted = normalizeSearchString(body.name);
    const found = (await find()).find((item) => normalizeSearchString(item.name) === wanted);
    if (found) {
      remember({ [name]: found._id });
      return found._id;
    }
  }
  remember({ [name]: '' });
  try {
    const { data } = await http.post<{ success?: boolean; _id?: string }>(path, body);
    if (data?.success !== true || !data._id) throw new Refusal('The server made nothing');
    remember({ [name]: data._id });
    return data._id;
  } catch (error) {
    if (isRefused(error)) remember({ [name]: undefined });
    throw error;
  }
}

async function listed<Row>(address: string): Promise<Row[]> {
  const { data } = await http.get<Row[]>(address);
  if (!Array.isArray(data)) throw new Error('The answer is no list');
  return data;
}

const client = { platform: device.os, skip: 0, limit: 20 };

export async function createNewDish(run: Run, { dish, restaurant }: OutgoingPost) {
  const { _id: place = '', country } = restaurant ?? {};
  const body = {
    restaurants: [place],
    name: dish?.name?.trim() ?? '',
    vegType: dish?.vegType || 'vegan',
    countries: country ? [country] : [],
    platform: device.os,
  };
  const query = { type: 'redux', restaurant: place, ...client, sort: 'name', ascending: true, dishNames: body.name };
  const find = () => listed<DishRecord>(`${config.api.dishes}query/${toQuery(query)}`);
  const _id = await atStep('dish', make(run, { path: config.api.dishes, body, find }));
  return { ...body, _id, restaurants: [restaurant], isActive: true } as DishRecord;
}

/** The API has no list of brands, but the hosted search knows them. */
async function findBrands(name: string) {
  const hits = await untilLogOut(findHits<BrandRecord>({ index: 'prod_BRANDS', query: name, hitsPerPage: 20 }));
  return hits.map((hit) => ({ _id: hit.objectID, name: hit.name }));
}

export async function createNewBrand(run: Run, { brand }: OutgoingPost) {
  const body = { name: brand?.name?.trim() ?? '', categories: brand?.categories, platform: device.os };
  const find = () => findBrands(body.name);
  const _id = await atStep('brand', make(run, { path: config.api.brands, body, find }));
  return { ...body, _id } as BrandRecord;
}

export async function createNewProduct(run: Run, { product, brand }: OutgoingPost) {
  const { categories } = product ?? {};
  const body = {
    name: product?.name?.trim() ?? '',
    categories,
    brand: brand?._id,
    ...(categories?.[0] === config.foodL1CategoryId && { vegType: 'vegan' }),
    platform: device.os,
  };
  const query = { type: 'redux', brand: body.brand, ...client, sort: 'alphabetical', text: body.name };
  const find = () => listed<ProductRecord>(`${config.api.products}?${toQuery(query)}`);
  const _id = await atStep('product', make(run, { path: config.api.products, body, find }));
  return { ...body, _id, brand } as ProductRecord;
}

/** The post with all that it is about on the server, and nothing else. Whatever is there already is never made again. */
export async function withItems(run: Run, post: OutgoingPost): Promise<OutgoingPost> {
  const { source, item, ...subject } = subjectOf(post);
  const own = { ...post, ...subject };
  if (item?._id) return own;
  if (post.type === ReviewType.Dish) return { ...own, dish: await createNewDish(run, own) };
  if (post.type !== ReviewType.Product) return own;
  const brand = own.brand?._id ? own.brand : await createNewBrand(run, own);
  return { ...own, brand, product: await createNewProduct(run, { ...own, brand }) };
}
