import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import type { AppThunk } from '@/state/types';

import { fetchData } from '../fetchData';
import { list, type ListKind } from '../list';
import { client } from './client';

interface ListRequest {
  /** Of the dish or product. */
  _id: string;
  skip?: number;
  limit?: number;
  /** Starts the list anew. */
  newSearch?: boolean;
}

interface TagRequest {
  /** One hashtag, without "#". */
  tags: string;
  newSearch?: boolean;
  skip?: number;
  /** "createdAt" or "likesCount". */
  sort: string;
}

/** A name that cannot stand in a path is no different from a record that is not there. */
const readByName =
  (subtype: ListKind<'reviews'>, _id: string, path: (segment: string) => string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(fetchData({ path: path(pathSegment(_id)), type: 'reviews', subtype, _id }));
    } catch {
      dispatch({ type: list.reviews[subtype].error, _id });
    }
  };

export const fetchOne = (_id: string): AppThunk<Promise<void>> =>
  readByName('single', _id, (id) => `${config.api.reviews}${id}?${toQuery(client)}`);

/** Posts with a hashtag. */
export const fetchTags = ({ tags, newSearch, skip, sort }: TagRequest): AppThunk<Promise<void>> => {
  const query = toQuery({ sortKey: sort, skip: newSearch ? 0 : skip, limit: 20, ...client });
  const path = (tag: string) => `${config.api.reviews}hashtag/${tag}?${query}`;
  return readByName(newSearch ? 'tagsInitial' : 'tagsMore', tags, path);
};

const fetchEntityReviews =
  (entity: 'dish' | 'product', types: string) =>
  ({ _id, skip, limit, newSearch }: ListRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const query = toQuery({
      types,
      [entity]: _id,
      sort: 'createdAt',
      ascending: false,
      ...(newSearch ? { limit: 10 } : { limit, skip, lean: true }),
      ...client,
    });
    const subtype = `${entity}${newSearch ? 'Initial' : 'More'}` as const;
    await dispatch(fetchData({ path: `${config.api.reviews}query/${query}`, type: 'reviews', subtype, _id }));
  };

export const fetchDishReviews = fetchEntityReviews('dish', 'dish');
export const fetchProductReviews = fetchEntityReviews('product', 'dish,product');
