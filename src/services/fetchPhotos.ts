import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import * as types from '@/state/images/actionTypes';
import type { ImageRecord } from '@/state/records/image';

import { actionTypes } from './actionTypes';
import { fetchList } from './fetchList';

export interface PhotoPage {
  /** Of the dish or product. */
  _id: string;
  skip: number;
  limit: number;
  /** Starts the list anew. */
  newSearch: boolean;
}

interface Answer {
  data: ImageRecord[];
  totalCount: number;
}

const nextPage = {
  dish: {
    fetching: types.FETCHING_IMAGES_DISH_MORE,
    received: types.RECEIVED_IMAGES_DISH_MORE,
    error: types.ERROR_FETCHING_IMAGES_DISH_MORE,
  },
  product: {
    fetching: types.FETCHING_IMAGES_PRODUCT_MORE,
    received: types.RECEIVED_IMAGES_PRODUCT_MORE,
    error: types.ERROR_FETCHING_IMAGES_PRODUCT_MORE,
  },
} as const;

/** The photos that members took of a dish or a product, the most liked ones first. */
export const fetchPhotos = (entity: 'dish' | 'product', { _id, skip, limit, newSearch }: PhotoPage) => {
  const order = { sort: 'likes', ascending: false };
  const query = toQuery({ [entity]: _id, ...order, skip, limit, totalCount: true, platform: device.os });
  const steps = (newSearch ? actionTypes.images : nextPage)[entity];
  return fetchList<Answer>({
    path: `${config.api.images}query/${query}`,
    list: `images.${entity}.${_id}`,
    fetching: { type: steps.fetching, _id },
    received: ({ data, totalCount }) => ({ type: steps.received, _id, data, ...(newSearch && { totalCount }) }),
    failed: { type: steps.error, _id },
  });
};

export const firstPhotos = (_id: string): PhotoPage => ({
  _id,
  skip: 0,
  limit: config.imageFetchLimit,
  newSearch: true,
});
