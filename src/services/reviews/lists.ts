/*
 * Requests single reviews and the lists for a hashtag, a dish or a product. Each function builds
 * an address and leaves the request to fetchData, with a subtype that tells a new list from a
 * further page.
 */
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { tagListId } from '@/state/reviews/tags';
import type { AppThunk } from '@/state/types';

import { fetchData } from '../fetchData';
import { clientInfo } from './clientInfo';

interface ListRequest {
  /** The id of the dish or product. */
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

export const fetchOne = (_id: string) =>
  fetchData({
    // The path is a function, so it is built within fetchData: an id such as ".." then ends as an
    // error in the store, without a request.
    path: () => `${config.api.reviews}${pathSegment(_id)}?${toQuery(clientInfo)}`,
    type: 'reviews',
    subtype: 'single',
    _id,
  });

/** Posts with a hashtag. */
export const fetchTags = ({ tags, newSearch, skip, sort }: TagRequest) => {
  const query = toQuery({ sortKey: sort, skip: newSearch ? 0 : skip, limit: 20, ...clientInfo });
  return fetchData({
    path: () => `${config.api.reviews}hashtag/${pathSegment(tags)}?${query}`,
    type: 'reviews',
    subtype: newSearch ? 'tagsInitial' : 'tagsMore',
    _id: tagListId(tags, sort),
  });
};

const fetchEntityReviews =
  (entity: 'dish' | 'product', types: string) =>
  ({ _id, skip, limit, newSearch }: ListRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // A new search ignores skip and limit: with skip 5 and limit 5 it still asks for the first 10.
    const query = toQuery({
      types,
      [entity]: _id,
      sort: 'createdAt',
      ascending: false,
      ...(newSearch ? { limit: 10 } : { limit, skip, lean: true }),
      ...clientInfo,
    });
    // Gives "dishInitial" or "productMore", for example.
    const subtype = `${entity}${newSearch ? 'Initial' : 'More'}` as const;
    await dispatch(fetchData({ path: `${config.api.reviews}query/${query}`, type: 'reviews', subtype, _id }));
  };

export const fetchDishReviews = fetchEntityReviews('dish', 'dish');
/**
 * The list of a product asks for posts of type dish as well.
 */
export const fetchProductReviews = fetchEntityReviews('product', 'dish,product');
